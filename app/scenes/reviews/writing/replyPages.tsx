/*
 * Lets a member write or change a reply to a review or feedback. The two exported scenes supply
 * the action to load, the stored draft, the popup and the request, and `ReplyPage` runs the shared
 * sequence. Once the sit has loaded, the editor opens; its text goes through the confirmation
 * popup to `send`, which uses `update` to build the request.
 */
import { actions } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import { type Sendable, useSend } from '../../../hooks/useSend';
import type { StoredDraft } from '../../../hooks/useStoredDraft';
import type { SceneProps } from '../../../model/navigation/params';
import type { Feedback, Review } from '../../../model/records/reviews';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { MessageEditor } from '../../../widgets/MessageEditor';

/**
 * The popups are created once, outside the components. A component type created during rendering
 * would be new each time, and React would unmount the old popup and lose its state.
 */
const RespondToAFeedbackPopup = confirmationPopup('respondToAFeedback', 'small');
const RespondToAReviewPopup = confirmationPopup('respondToAReview', 'small');

type ReplyPageProps = {
  screenName: string;
  /** Loads the review or feedback to which the member replies. */
  load: ApiAction;
  /**
   * Undefined as long as the store has no such review or feedback for the sit.
   */
  repliedTo?: Review | Feedback;
  draft: StoredDraft;
  placeholder: string;
  Popup: typeof RespondToAReviewPopup;
  /**
   * A function and not a finished request, because the text is known only when the member submits
   * it.
   */
  update: (reply: string) => Sendable;
};

/** The page closes when the server has accepted the reply. If sending fails, it stays open with the text. */
function ReplyPage({ screenName, load, repliedTo, draft, placeholder, Popup, update }: ReplyPageProps) {
  const testID = useScene(screenName);
  const loadState = useLoad(load, repliedTo);
  const { onPress: send, isLoading } = useSend(update);
  const { ask, popup } = useConfirmation(send);

  // Loading can succeed for a sit that has no review or feedback, so both conditions are needed.
  // Below this line `repliedTo` is defined, and its existing `reply` can serve as the initial
  // text. The hooks stand above the return so that they run on each render.
  if (loadState !== 'ready' || !repliedTo) return <InventoryLoadingState loadState={loadState} />;
  return (
    <>
      <MessageEditor
        hideBorder
        draft={draft}
        initialMessage={repliedTo.reply}
        placeholder={placeholder}
        buttonText={texts.button.send}
        isLoading={isLoading}
        onSubmit={ask}
        testID={testID()}
      />
      <Popup {...popup} />
    </>
  );
}

/** Lets an owner reply to a sitter's feedback. */
export function FeedbackReplyMessage({ params: { id, listingId } }: SceneProps<'FeedbackReplyMessage'>) {
  // The selector hook among the props is allowed because it is called unconditionally, exactly
  // once for each render.
  return (
    <ReplyPage
      screenName="OwnerFeedbackReplyMessage"
      load={actions.api.owner.loadAssignment({ data: { id, listingId } })}
      repliedTo={useAppSelector(selectors.getOwnerAssignment, id).feedback}
      draft={{
        // Drafts are looked up by the id of the assignment, so replies to different sits don't
        // mix.
        read: (state) => selectors.app.getFeedbackReply(state, id)?.reply,
        save: (reply) => actions.app.owner.updateFeedbackReply({ data: { assignmentId: id, reply } }),
      }}
      placeholder={texts.placeholder.writeFeedbackReplyMessagePlaceholder}
      Popup={RespondToAFeedbackPopup}
      update={(reply) =>
        actions.api.owner.updatePastAssignmentFeedback({ data: { listingId, assignmentId: id, reply } })
      }
    />
  );
}

/** Lets a sitter reply to an owner's review. */
export function ReviewReplyMessage({ params: { id } }: SceneProps<'ReviewReplyMessage'>) {
  // Unlike the owner's requests, the sitter's carry no listing id. The sit itself may also be
  // missing from the store before it has loaded, hence the optional access to its review.
  return (
    <ReplyPage
      screenName="ReviewReplyMessage"
      load={actions.api.sitter.loadAssignment({ data: { id } })}
      repliedTo={useAppSelector(selectors.getSitterAssignment, id)?.review}
      draft={{
        read: (state) => selectors.app.getReviewReply(state, id)?.reply,
        save: (reply) => actions.app.sitter.updateReviewReply({ data: { assignmentId: id, reply } }),
      }}
      placeholder={texts.placeholder.writeReviewReplyMessagePlaceholder}
      Popup={RespondToAReviewPopup}
      update={(reply) => actions.api.sitter.updatePastAssignmentReview({ data: { assignmentId: id, reply } })}
    />
  );
}
