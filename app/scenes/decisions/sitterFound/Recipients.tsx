/*
 * Shows who will get the notice: a strip of overlapping avatars and, below it, the first names or
 * profile names as the records hold them. The sorted applications are filtered to the groups that
 * weren't chosen, then each application is kept once. The strip is limited to a few avatars, but
 * the names cover every recipient.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { groupOf } from '../../../model/applicationGroups';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';

/**
 * A constant outside the component, so the selector gets the same array on each render.
 */
const GROUPS = ['shortlisted', 'invitations', 'applications'] as const;
/**
 * Compared with an application's own group, not with the list it was selected from. `shortlisted`
 * is left out for that reason.
 */
const NOT_CHOSEN = ['invitations', 'applications'];
const MAX_AVATARS = 5;
/** The visible width of each avatar that lies beneath the one before. */
const AVATAR_STEP = 10;

/** The sitters who are to be notified that they weren't chosen. */
export function Recipients({ assignmentId }: { assignmentId: Id }) {
  const applications = useAppSelector(
    selectors.getOwnerOpenAssignmentSortedApplications,
    assignmentId,
    GROUPS,
  );
  // The shortlist repeats applications from all other groups, even that of the chosen sitter.
  const candidates = applications.filter((one) => one.profileName && NOT_CHOSEN.includes(groupOf(one)));
  // A Map keeps the place of the first entry with an id but the value of the last. Ids 7, 9, 7
  // become 7, 9, with the record of the second 7.
  const recipients = [...new Map(candidates.map((one) => [one.id, one])).values()];
  // With seven recipients the strip shows the last five, with `zIndex` 5, 4, 3, 2, 1, so each
  // avatar covers part of the next one. All seven names are still listed. Without recipients, both
  // the strip and the names are empty.
  return (
    <View style={styles.area}>
      <Title center darkGrey>
        {texts.title.notificationMessageFor}
      </Title>
      <View style={styles.strip}>
        {recipients.slice(-MAX_AVATARS).map(({ id, sitterAvatarPhoto }, position) => (
          <View key={id} style={[position > 0 && styles.beneath, { zIndex: MAX_AVATARS - position }]}>
            <AvatarPhoto small border photo={sitterAvatarPhoto} />
          </View>
        ))}
      </View>
      <Body small bold center darkGrey>
        {recipients.map(({ profileName }) => profileName).join(', ')}
      </Body>
    </View>
  );
}

/**
 * `beneath` pulls an avatar left by its own width less `AVATAR_STEP`, which leaves 10 of it
 * visible. The first avatar has no margin.
 */
const styles = StyleSheet.create({
  area: {
    paddingVertical: Size.Padding.Big,
    paddingHorizontal: Size.Padding.Base,
    backgroundColor: Palette.Utility.Grey.color(100),
  },
  strip: {
    height: Size.Avatar.Small + 2 * Size.Padding.Small,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
  },
  beneath: { marginLeft: AVATAR_STEP - Size.Avatar.Small },
});
