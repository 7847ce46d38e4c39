/*
 * Shows the stored review draft of one assignment and sends it once the owner has confirmed. The
 * draft is read from the store and merged with the ids of the route into one create request. The
 * submit button doesn't send: it calls `ask` to open the popup, and `useConfirmation` holds the
 * `send` function that carries the request out.
 */
import { actions } from '../../../actions/actions';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import type { SceneProps } from '../../../model/navigation/params';
import { reviewScore } from '../../../model/reviews';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';
import { Score } from '../../../widgets/StarRating';
import { ScoreRows } from '../ScoreRows';
import { NoDraft, PreviewPage } from './PreviewPage';

const SubmitReviewPopup = confirmationPopup('submitReview', 'plain');

/** Lets an owner check the review and send it. The pages on which it was written close when the server has accepted it. */
export function ProvideReviewPreview({ params }: SceneProps<'ProvideReviewPreview'>) {
  const { assignmentId, listingId } = params;
  const testID = useScene('OwnerProvideReviewPreview');
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  const draft = useAppSelector(selectors.app.getReview, assignmentId);

  // The scores become fields beside the ids, so a draft with `organised: 4` sends `organised: 4`
  // at the top level, and an unrated question adds no field. This runs before the check for a
  // draft, so `draft` may be undefined here; spreading undefined adds nothing.
  const submit = actions.api.owner.createPastAssignmentReview({
    data: { assignmentId, listingId, description: draft?.message, ...draft?.review },
  });
  const { onPress: send, isLoading } = useSend(submit);
  const { ask, popup } = useConfirmation(send);

  // This return must stay below the hooks, which have to run in the same order on each render.
  if (!draft) return <NoDraft />;
  return (
    <>
      <PreviewPage
        sit={sit}
        name={sit.profileName}
        photo={sit.sitterAvatarPhoto}
        score={<Score kind="review" rating={reviewScore(draft.review)} />}
        details={<ScoreRows scores={draft.review} starSize={Size.Icon.Smaller} />}
        message={draft.message}
        submitButton={{ darkPrimaryColor: true, isLoading, text: texts.button.submitReview, onPress: ask }}
        testID={testID()}
      />
      <SubmitReviewPopup {...popup} values={[sit.profileName]} />
    </>
  );
}
