import { settings } from '../../../actions/actions';
import {
  createdDataReducer,
  loadedResultsItemReducer,
  loadedResultsReducer,
  updatedDataReducer,
} from '../../helpers';
import { createSlice } from '../../slice';
import { noFeedbacks, noReviews, whenPastSitsLoad } from '../sides/opinions';
import { sideRequests } from '../sides/sides';

const { owner } = settings;

/** Sitters' feedback on their sits, and the owner's requests for feedback. */
export const feedbacks = createSlice(noFeedbacks, {
  [owner.loadFeedbacks.SUCCESS]: loadedResultsReducer,
  [owner.loadPastAssignmentFeedback.SUCCESS]: loadedResultsItemReducer,
  [owner.updatePastAssignmentFeedback.SUCCESS]: updatedDataReducer,
  [owner.createPastAssignmentFeedbackRequest.SUCCESS]: createdDataReducer,
  ...whenPastSitsLoad(sideRequests.owner, 'feedback'),
});

/** The owner's reviews of sitters. */
export const reviews = createSlice(noReviews, {
  [owner.loadReviews.SUCCESS]: loadedResultsReducer,
  [owner.loadPastAssignmentReview.SUCCESS]: loadedResultsItemReducer,
  [owner.createPastAssignmentReview.SUCCESS]: loadedResultsItemReducer,
  ...whenPastSitsLoad(sideRequests.owner, 'review'),
});
