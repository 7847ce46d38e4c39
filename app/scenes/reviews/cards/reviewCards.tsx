/*
 * Renders the body of a timeline page about a review of a sitter, or about a reference. The
 * owner's card takes a sit only; the other two take a mixed list, so they first split off the
 * references, which have neither a reply nor a button. For a sit, the record decides between the
 * review with its reply, a button to act, and nothing. Members who left lose their texts, and the
 * buttons meant for them disappear.
 */
import { actions } from '../../../actions/actions';
import { openReviewForm, requestReview } from '../../../actions/opinions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useSend } from '../../../hooks/useSend';
import type { Assignment } from '../../../model/records/assignments';
import type { Reference } from '../../../model/records/reviews';
import { texts } from '../../../texts/texts';
import { RequestReviewModal } from '../../../widgets/RequestReviewModal';
import { sitParamsOf } from '../../dashboard/shared/sitCard';
import { isReference, type SitOrReference } from '../timeline/headers';
import { Action, Bubble, Divider, Note, Scores, WrittenText } from './blocks';

const { modal } = actions.app.navigation;

/** The review that the owner gave, or a button to write it. */
export function OwnerReview({ item: sit }: { item: Assignment }) {
  const dispatch = useAppDispatch();
  const { review, reviewRequest, sitterIsRedacted: hasLeft } = sit;
  // `as const` keeps `sentBy` the literal "contact"; as a plain string it would not fit the props
  // of `Bubble`.
  const fromSitter = { sentBy: 'contact', avatarPhoto: sit.sitterAvatarPhoto } as const;

  // A reply needs only its text here. If the sitter has left, a note takes its place, while the
  // owner's own text and scores stay.
  if (review) {
    return (
      <>
        <WrittenText text={review.description} />
        <Scores ratings={review} />
        {review.reply ? (
          <>
            <Divider />
            {hasLeft ? (
              <Note text={texts.title.memberResponseNoLongerAvailable} />
            ) : (
              <Bubble text={review.reply} {...fromSitter} />
            )}
          </>
        ) : null}
      </>
    );
  }
  // Without a review there is nobody left to write about, so the sitter's request is hidden as
  // well as the button.
  if (hasLeft) return null;
  return (
    <>
      {reviewRequest ? <Bubble text={reviewRequest.message} {...fromSitter} /> : null}
      <Action
        text={texts.button.leaveAReview}
        onPress={() => dispatch(openReviewForm(sitParamsOf(sit), sit))}
      />
    </>
  );
}

/**
 * Shared by the owner's view of a profile and the sitter's own list. The scores wait for `sentAt`,
 * but the text does not.
 */
const ReferenceCard = ({ reference }: { reference: Reference }) => (
  <>
    <WrittenText text={reference.reference} />
    <Scores ratings={reference} kind="reference" />
  </>
);

/** If the owner has left the marketplace, the text is hidden but the scores stay. */
const ReceivedReview = ({ sit: { review = {}, ownerIsRedacted } }: { sit: Assignment }) => (
  <>
    {!ownerIsRedacted && <WrittenText text={review.description} />}
    <Scores ratings={review} />
  </>
);

/** A review or a reference about a sitter, for an owner who looks at the profile. */
export function ProfileReview({ item }: { item: SitOrReference }) {
  if (isReference(item)) return <ReferenceCard reference={item} />;
  // The sit may have no review yet. `ReceivedReview` then falls back to an empty one, and the page
  // shows no text, scores or reply.
  const reply = item.review?.reply;
  return (
    <>
      <ReceivedReview sit={item} />
      {reply ? <Divider /> : null}
      <Bubble text={reply} sentBy="contact" avatarPhoto={item.sitterAvatarPhoto} />
    </>
  );
}

/** A review or a reference about the signed-in sitter, with a button to reply to the review or to request it. */
export function SitterReview({ item }: { item: SitOrReference }) {
  const dispatch = useAppDispatch();
  // The hook above must stay before this return, so that it runs for references and sits alike.
  if (isReference(item)) return <ReferenceCard reference={item} />;

  const { id, review, ownerIsRedacted: hasLeft } = item;
  // The key ties the state of the request, such as its open popup, to one sit: another sit in the
  // same place starts afresh.
  if (!review) return hasLeft ? null : <ReviewRequest key={id} sit={item} />;
  // A reply or an owner who left takes the button away. With neither a reply nor a button, the
  // divider goes too.
  const mayRespond = !review.reply && !hasLeft;
  return (
    <>
      <ReceivedReview sit={item} />
      {review.reply || mayRespond ? <Divider /> : null}
      <Bubble text={review.reply} sentBy="me" />
      {mayRespond && (
        <Action
          text={texts.button.respondToReview}
          onPress={() => dispatch(modal({ scene: 'ReviewReplyMessage', params: { id } }))}
        />
      )}
    </>
  );
}

function ReviewRequest({ sit }: { sit: Assignment }) {
  const { reviewRequest, ownerName } = sit;
  // `send` is not given to the button. A press calls `ask`, and the request goes out by way of the
  // confirmation.
  const { onPress: send, isLoading } = useSend(requestReview(sitParamsOf(sit)));
  const { ask, popup } = useConfirmation(send);
  // The modal stands outside the choice between note and button, so it stays mounted when the note
  // replaces the button.
  return (
    <>
      {reviewRequest ? (
        <Note text={texts.text.reviewRequested} />
      ) : (
        <Action text={texts.button.requestAReview} isLoading={isLoading} onPress={ask} />
      )}
      <RequestReviewModal {...popup} name={ownerName} />
    </>
  );
}
