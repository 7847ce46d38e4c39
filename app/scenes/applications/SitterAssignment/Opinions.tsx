import { actions } from '../../../actions/actions';
import { openFeedbackForm, requestReview, sendFeedback } from '../../../actions/opinions';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useProgress } from '../../../hooks/useProgress';
import { useSend } from '../../../hooks/useSend';
import { reviewScore } from '../../../model/reviews';
import { texts } from '../../../texts/texts';
import { NextStep, OpinionStars } from '../../../widgets/SitPage';
import type { PartProps } from './parts';

/**
 * After the sit: the sitter's feedback and the owner's review, or buttons to write or request them. There are no buttons
 * if the owner has left the marketplace.
 */
export function Opinions({ ids, sit }: PartProps) {
  const dispatch = useAppDispatch();
  const { feedback, review, reviewRequest, ownerIsRedacted } = sit;
  const requestButton = useSend(requestReview(ids));
  const { isRunning: isGivingFeedback } = useProgress(sendFeedback(ids));
  const { modal } = actions.app.navigation;

  return (
    <Spacer vertical={Size.Padding[1.5]}>
      {feedback && (
        <OpinionStars
          kind="feedback"
          rating={feedback.recommended}
          caption={texts.text.yourFeedback}
          onPress={() => dispatch(modal({ scene: 'SitterAssignmentFeedback', params: ids }))}
        />
      )}
      {!feedback && !ownerIsRedacted && (
        <NextStep
          isLoading={isGivingFeedback}
          text={texts.button.leaveFeedback}
          onPress={() => dispatch(openFeedbackForm(ids))}
        />
      )}
      {review && (
        <OpinionStars
          kind="review"
          rating={reviewScore(review)}
          caption={texts.text.reviewReceived}
          onPress={() => dispatch(modal({ scene: 'SitterAssignmentReview', params: ids }))}
        />
      )}
      {!review && !reviewRequest && !ownerIsRedacted && (
        <NextStep text={texts.button.requestAReview} {...requestButton} />
      )}
    </Spacer>
  );
}
