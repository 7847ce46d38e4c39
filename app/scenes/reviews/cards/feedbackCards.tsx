/*
 * Renders the body of a timeline page about the feedback for one sit, as seen by the owner who got
 * it, by the sitter who gives it, or by a sitter who looks at the listing. Each card chooses its
 * parts from the sit's record: the feedback, an earlier request, the reply, and whether a member
 * has left. The cards keep no state of their own. Their buttons open a form or a reply page, or
 * send a request whose progress the button shows.
 */
import { actions } from '../../../actions/actions';
import { openFeedbackForm, requestFeedback, sendFeedback } from '../../../actions/opinions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useProgress } from '../../../hooks/useProgress';
import { useSend } from '../../../hooks/useSend';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';
import { sitParamsOf } from '../../dashboard/shared/sitCard';
import { Action, Bubble, Divider, Note, WrittenText } from './blocks';

const { modal } = actions.app.navigation;

type CardProps = { item: Assignment };

/** The text is hidden if the sitter has left the marketplace. */
const ReceivedFeedback = ({ item: sit }: CardProps) =>
  sit.sitterIsRedacted ? (
    <Note text={texts.title.memberFeedbackNoLongerAvailable} />
  ) : (
    <WrittenText text={sit.feedback?.description} />
  );

/**
 * The owner is the "contact" because both cards that use this bubble are read by a sitter. Without
 * a text there is no bubble.
 */
const OwnersBubble = ({ item: sit, text }: CardProps & { text?: string }) => (
  <Bubble text={text} sentBy="contact" avatarPhoto={sit.ownerAvatarPhoto} />
);

/** A sitter's feedback about the owner's home, with a button to reply to it or to request it. */
export function OwnerFeedback({ item: sit }: CardProps) {
  const dispatch = useAppDispatch();
  const { feedback } = sit;
  if (!feedback) return <FeedbackRequest item={sit} />;

  const { assignmentId: id, listingId } = sitParamsOf(sit);
  // The time of sending decides, not the text: once it is set, the respond button is gone.
  const hasReply = Boolean(feedback.replySentAt);
  // If the sitter left before a reply was sent, both flags are false, and the divider goes
  // together with the button.
  const mayRespond = !hasReply && !sit.sitterIsRedacted;
  return (
    <>
      <ReceivedFeedback item={sit} />
      {(hasReply || mayRespond) && <Divider />}
      {hasReply && <Bubble text={feedback.reply} sentBy="me" />}
      {mayRespond && (
        <Action
          text={texts.button.respondToFeedback}
          onPress={() => dispatch(modal({ scene: 'FeedbackReplyMessage', params: { id, listingId } }))}
        />
      )}
    </>
  );
}

/**
 * A component of its own, because `OwnerFeedback` returns early and a hook may not be called on
 * only some of its paths.
 */
function FeedbackRequest({ item: sit }: CardProps) {
  const asking = useSend(requestFeedback(sitParamsOf(sit)));
  // This check comes before the one for a sitter who left, so an earlier request keeps its note.
  // Without a request, that sitter's card stays empty.
  if (sit.feedbackRequest) return <Note text={texts.text.feedbackRequested} />;
  if (sit.sitterIsRedacted) return null;
  return <Action text={texts.button.requestFeedback} {...asking} />;
}

/** The feedback that the sitter gave, or a button to write it. */
export function SitterFeedback({ item: sit }: CardProps) {
  const dispatch = useAppDispatch();
  const { feedback, feedbackRequest, ownerIsRedacted: hasLeft } = sit;
  // The action is not dispatched here. It tells `useProgress` which sending to follow, so its
  // parameters must match those of the real one.
  const { isRunning } = useProgress(sendFeedback(sitParamsOf(sit)));

  // The owner's request is shown even if the owner has left; only the button depends on that.
  if (!feedback) {
    return (
      <>
        {feedbackRequest ? <OwnersBubble item={sit} text={feedbackRequest.message} /> : null}
        {!hasLeft && (
          <Action
            isLoading={isRunning}
            text={texts.button.leaveFeedback}
            onPress={() => dispatch(openFeedbackForm(sitParamsOf(sit)))}
          />
        )}
      </>
    );
  }
  // A sent reply gives the note if the owner has left, and otherwise the bubble. A sent reply with
  // an empty text adds nothing while the owner is still a member, not even the divider.
  return (
    <>
      <WrittenText text={feedback.description} />
      {feedback.replySentAt && (hasLeft || feedback.reply) ? (
        <>
          <Divider />
          {hasLeft ? (
            <Note text={texts.title.memberResponseNoLongerAvailable} />
          ) : (
            <OwnersBubble item={sit} text={feedback.reply} />
          )}
        </>
      ) : null}
    </>
  );
}

/** A past sitter's feedback about a home, for a sitter who looks at the listing. */
export function ListingFeedback({ item: sit }: CardProps) {
  // An early return is fine here, as this card calls no hooks.
  if (!sit.feedback) return null;
  const { reply } = sit.feedback;
  return (
    <>
      <ReceivedFeedback item={sit} />
      {reply ? <Divider /> : null}
      <OwnersBubble item={sit} text={reply} />
    </>
  );
}
