import { settings } from '../../../actions/actions';
import { createdDataReducer, loadedResultsReducer } from '../../helpers';
import { createSlice } from '../../slice';
import { noFeedbacks, noReviews, whenPastSitsLoad } from '../sides/opinions';
import { sideRequests } from '../sides/sides';

const { sitter } = settings;

/** The sitter's feedback on past sits. */
export const feedbacks = createSlice(noFeedbacks, {
  [sitter.loadFeedbacks.SUCCESS]: loadedResultsReducer,
  [sitter.createPastAssignmentFeedback.SUCCESS]: createdDataReducer,
  ...whenPastSitsLoad(sideRequests.sitter, 'feedback'),
});

/** Owners' reviews of the sitter, and the sitter's requests for reviews. */
export const reviews = createSlice(noReviews, {
  [sitter.loadReviews.SUCCESS]: loadedResultsReducer,
  [sitter.createPastAssignmentReviewRequest.SUCCESS]: createdDataReducer,
  ...whenPastSitsLoad(sideRequests.sitter, 'review'),
});
