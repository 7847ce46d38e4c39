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

/** What sitters wrote about their sits, and the owner's requests for it. */
export const feedbacks = createSlice(noFeedbacks, {
  [owner.loadFeedbacks.SUCCESS]: loadedResultsReducer,
  [owner.loadPastAssignmentFeedback.SUCCESS]: loadedResultsItemReducer,
  [owner.updatePastAssignmentFeedback.SUCCESS]: updatedDataReducer,
  [owner.createPastAssignmentFeedbackRequest.SUCCESS]: createdDataReducer,
  ...whenPastSitsLoad(sideRequests.owner, 'feedback'),
});

/** What the owner wrote about sitters. */
export const reviews = createSlice(noReviews, {
  [owner.loadReviews.SUCCESS]: loadedResultsReducer,
  [owner.loadPastAssignmentReview.SUCCESS]: loadedResultsItemReducer,
  [owner.createPastAssignmentReview.SUCCESS]: loadedResultsItemReducer,
  ...whenPastSitsLoad(sideRequests.owner, 'review'),
});
