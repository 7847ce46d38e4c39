/*
 * Shows the two opinions about a finished sit, each either as stars or as the next step towards
 * it. The review depends on the owner alone: it exists or can be written. The feedback has a third
 * state, requested but not yet received, in which neither stars nor button appear. Stars open the
 * full opinion in a modal scene.
 */
import { actions } from '../../../actions/actions';
import { openReviewForm, requestFeedback } from '../../../actions/opinions';
import { Border } from '../../../design/Border';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useSend } from '../../../hooks/useSend';
import { reviewScore } from '../../../model/reviews';
import { texts } from '../../../texts/texts';
import { NextStep, OpinionStars } from '../../../widgets/SitPage';
import type { PartProps } from './parts';

/** After the sit: the owner's review and the sitter's feedback, or buttons to write or request them. */
export function Opinions({ ids, sit, testID }: PartProps) {
  const dispatch = useAppDispatch();
  const { review, feedback, feedbackRequest } = sit;
  // Prepared on each render, even if the button isn't shown, because hooks can't be called
  // conditionally. Its result is spread into `NextStep` and brings the press handler with it.
  const requestButton = useSend(requestFeedback(ids));
  const { modal } = actions.app.navigation;

  // The closing border appears when there is a review and feedback was received or requested,
  // which is exactly when no `NextStep` is left. With a review but no request the button for
  // feedback remains and the border is absent.
  return (
    <>
      <Border lightestGrey />
      <Spacer vertical={Size.Padding[1.5]}>
        {review ? (
          <OpinionStars
            kind="review"
            rating={reviewScore(review)}
            caption={texts.text.reviewYouveGivenToSitter}
            onPress={() => dispatch(modal({ scene: 'OwnerAssignmentReview', params: ids }))}
            testID={testID('AssignmentReview', 'TouchableOpacity')}
          />
        ) : (
          <NextStep
            text={texts.button.leaveAReview}
            onPress={() => dispatch(openReviewForm(ids, sit))}
            testID={testID('LeaveAReview')}
          />
        )}
        {feedback && (
          <OpinionStars
            kind="feedback"
            rating={feedback.recommended}
            caption={texts.text.feedbackYouReceived}
            onPress={() => dispatch(modal({ scene: 'OwnerAssignmentFeedback', params: ids }))}
            testID={testID('AssignmentFeedback', 'TouchableOpacity')}
          />
        )}
        {!feedback && !feedbackRequest && (
          <NextStep text={texts.button.askForFeedback} testID={testID('AskForFeedback')} {...requestButton} />
        )}
      </Spacer>
      {review && (feedback || feedbackRequest) && <Border lightestGrey />}
    </>
  );
}
