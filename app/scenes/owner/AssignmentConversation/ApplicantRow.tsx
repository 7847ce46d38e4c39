import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { openConversation } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Icon } from '../../../design/Icon';
import { Row } from '../../../design/Row';
import { Touchable } from '../../../design/Touchable';
import { Palette, Size } from '../../../design/tokens';
import { UnreadDot } from '../../../design/UnreadDot';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useRenderOnReturn } from '../../../hooks/useDay';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { useProgress } from '../../../hooks/useProgress';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { SideAvatarCardListItem } from '../../../widgets/SideAvatarCardListItem';
import { describeContact } from '../../conversations/shared/describeContact';
import { canArchive, type DatesState, shortenTime, showsShortlistPin, statusOf } from './applicants';

const { Primary, Accent, Utility } = Palette;

const STATUS_COLORS = {
  declined: Utility.Grey.color(),
  cancelled: Utility.Grey.color(),
  confirmed: Primary.color(),
  invited: Primary.color(700),
  applied: Accent.color(),
};

type Props = DatesState & { id: string; onArchive: (sitterId: Id) => void };

/**
 * Makes the row's card update whenever `ApplicantRow` re-renders. The card needn't compare anything, because `ApplicantRow`
 * itself is memoised.
 */
const always = () => true;

/** A sitter who has applied or was invited, with the latest message of the conversation. */
export const ApplicantRow = memo(function ApplicantRow({ id, onArchive, ...datesState }: Props) {
  useRenderOnReturn();
  const dispatch = useAppDispatch();
  const application = useAppSelector(selectors.getOwnerApplication, id);
  const { sitterId, sitterIsActive: isActive } = application;
  const { name, photo, preview, time, isUnread } = describeContact(
    {
      name: application.profileName,
      photo: application.sitterAvatarPhoto,
      isActive,
      isRedacted: application.sitterIsRedacted,
    },
    application.lastMessage,
  );
  const status = statusOf(application, datesState);
  const archiveAction = actions.api.owner.archiveConversations({
    data: { contactId: sitterId ?? '' },
  });
  const isBeingRemoved = useProgress(archiveAction).isRunning;
  const open = useGuardedPress(() => dispatch(openConversation('sitter', application)));

  const title = (
    <Row middle style={styles.title}>
      <Row middle style={styles.who}>
        {showsShortlistPin(application, datesState) && (
          <View role="img" aria-label={texts.label.shortlisted} collapsable={false}>
            <Icon name="shortlist" size={Size.Icon.Small} color={Primary.color()} />
          </View>
        )}
        <Body bold accentColor={isUnread} darkGrey lines={1} style={styles.name}>
          {name}
        </Body>
        {isUnread && <UnreadDot label={texts.button.unread} />}
      </Row>
      <Body small grey lines={1}>
        {AppConfig.isNarrow ? shortenTime(time) : time}
      </Body>
    </Row>
  );

  return (
    <>
      <Touchable
        accessibilityRole="button"
        aria-busy={isBeingRemoved}
        activeOpacity={uiConstants.OPACITY}
        disabled={!isActive}
        onPress={open}
        onLongPress={() => sitterId && canArchive(application) && onArchive(sitterId)}
      >
        <View style={(!isActive || isBeingRemoved) && styles.inactive}>
          <SideAvatarCardListItem
            id={id}
            shouldItemUpdate={always}
            avatarPhoto={photo}
            title={title}
            body={preview}
            footer={
              status && (
                <Body small color={STATUS_COLORS[status]}>
                  {texts.label[status]}
                </Body>
              )
            }
            withFooterSeparator={false}
          />
        </View>
      </Touchable>
      <Border lightestGrey />
    </>
  );
});

const styles = StyleSheet.create({
  inactive: { opacity: uiConstants.OPACITY },
  /** In a narrow row, a long time moves to a line of its own, so that the name stays readable. */
  title: { flexWrap: 'wrap', columnGap: Size.Padding[0.5] },
  who: { flexGrow: 1, flexShrink: 1, flexBasis: 88, gap: Size.Padding[0.5] },
  name: { flexShrink: 1 },
});
