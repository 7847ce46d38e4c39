import type { SitParams } from '../model/navigation/params/common';
import type { Assignment } from '../model/records/assignments';
import { actions } from './actions';

// After a sit the owner reviews the sitter, the sitter gives feedback on the home, and each may ask for the other's.

export const openReviewForm = (ids: SitParams, { profileId }: Partial<Assignment>) =>
  actions.app.navigation.modal({ scene: 'ProvideReviewRating', params: { ...ids, profileId } });

export const openFeedbackForm = (ids: SitParams) =>
  actions.app.navigation.modal({ scene: 'ProvideFeedbackRating', params: ids });

export const sendFeedback = (ids: SitParams, feedback: { description?: string; recommended?: number } = {}) =>
  actions.api.sitter.createPastAssignmentFeedback({ data: { ...ids, ...feedback } });

export const requestReview = ({ assignmentId }: SitParams) =>
  actions.api.sitter.createPastAssignmentReviewRequest({ data: { assignmentId } });

export const requestFeedback = (ids: SitParams) =>
  actions.api.owner.createPastAssignmentFeedbackRequest({ data: ids });
