/*
 * Holds the params of the scenes for a sitter's applications and sits. Except for PastAssignments,
 * each requires at least one id and so can't be opened by name alone.
 */
import type { Id } from '../../records/common';
import type { NoParams, PairParams, SitParams } from './common';

export interface ApplicationsParams {
  SitterSitConfirmed: { assignmentId: Id };
  PastAssignments: NoParams;
  ApplicationGuidance: {
    listingId: Id;
    /** True unless given. */
    showContinueButton?: boolean;
  };
  ApplicationMessage: { listingId: Id };
  ApplicationPreview: { listingId: Id; callerScene: string };
  ApplicationEdit: { listingId: Id; ownerId: Id };
  SitterAssignment: SitParams;
  AssignmentMyDates: PairParams;
}
