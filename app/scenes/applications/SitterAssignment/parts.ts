import { actions } from '../../../actions/actions';
import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';

/** What the parts of the page are given. */
export type PartProps = { ids: SitParams; sit: Assignment };

export const requestReview = ({ assignmentId }: SitParams) =>
  actions.api.sitter.createPastAssignmentReviewRequest({ id: assignmentId, data: { assignmentId } });

export const writeFeedback = (ids: SitParams) =>
  actions.app.navigation.modal({ scene: 'ProvideFeedbackRating', params: ids });
