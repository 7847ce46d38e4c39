/*
 * Shows dates that still need a sitter, with the applicants' avatars and a caption beneath. A
 * press on the card or its dates opens the assignment's conversation in a modal. The caption and
 * the pictures both come from `openDates`, which works them out from the sit's counts. While the
 * listing is unpublished, a fixed label replaces the caption and the avatars are left out.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Row } from '../../../design/Row';
import { Size } from '../../../design/tokens';
import { UnreadDot } from '../../../design/UnreadDot';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { PAUSE_APPLICATIONS_LIMIT } from '../../../model/applicationGroups';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';
import { CardDates } from '../CardDates';
import { CardFrame } from '../CardFrame';
import { CARD_WIDTH } from '../shared/cardGeometry';
import { sitParamsOf } from '../shared/sitCard';
import { AvatarPhotoStack } from './AvatarPhotoStack';
import { applicantsCaption, getAvatarPhotosStack } from './openDates';

/** Reduces the caption's size, because the longest one must fit beside five avatars. */
const HAS_SMALL_CAPTION = CARD_WIDTH < 290;
/**
 * Stands in for the pictures when there are no photo ids. Each null is drawn as an empty circle,
 * one for every place up to the limit.
 */
const EMPTY_AVATARS = Array.from({ length: PAUSE_APPLICATIONS_LIMIT }, () => null);

type Props = { sit: Assignment; isPending: boolean };

/**
 * Dates without a sitter, and the sitters who have applied for them. `isPending` means that their listing isn't
 * published.
 */
export const OpenAssignmentCard = memo(function OpenAssignmentCard({ sit, isPending }: Props) {
  const dispatch = useAppDispatch();
  // The frame and the dates share this one handler, so a press on either goes through the same
  // guard.
  const open = useGuardedPress(() =>
    dispatch(actions.app.navigation.modal({ scene: 'AssignmentConversation', params: sitParamsOf(sit) })),
  );
  return (
    <CardFrame onPress={open} pressedOpacity={uiConstants.OPACITY} style={styles.card}>
      <CardDates sit={sit} onPress={open} />
      <Row bottom right style={styles.applicants}>
        {!isPending && <Applicants sit={sit} />}
        <Body small xSmall={HAS_SMALL_CAPTION} darkGrey>
          {isPending ? texts.label.pending : applicantsCaption(sit)}
        </Body>
      </Row>
    </CardFrame>
  );
});

/**
 * The dot depends on the sit's new messages alone, so it can appear beside empty circles as well
 * as beside pictures.
 */
function Applicants({ sit }: { sit: Assignment }) {
  // An empty list counts as no photos, just like a missing one. With photos, the plus appears once
  // more sitters have applied than can be pictured: with a limit of 5, a count of 5 gives five
  // avatars and no plus, and 7 gives five and a plus.
  const hasPhotos = Boolean(sit.applicantAvatarPhotoIds?.length);
  return (
    <>
      {sit.newMessagesCount ? <UnreadDot accessible label={texts.button.unread} style={styles.dot} /> : null}
      <AvatarPhotoStack
        media={hasPhotos ? getAvatarPhotosStack(sit) : EMPTY_AVATARS}
        showPlus={hasPhotos && (sit.pendingApplicationsCount ?? 0) > PAUSE_APPLICATIONS_LIMIT}
      />
    </>
  );
}

/**
 * The row is as tall as a small avatar, which matches the stack inside it. The dot is positioned
 * absolutely, so its coming and going doesn't shift the avatars or the caption.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: Size.Padding.Base, paddingHorizontal: Size.Padding.Small },
  applicants: { height: Size.Avatar.Small, marginTop: Size.Padding.Base },
  dot: { position: 'absolute', top: 0, right: 0 },
});
