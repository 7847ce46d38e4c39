import { groupOf, isClosedOrDeleted } from '../../../../model/applicationGroups';
import type { Application } from '../../../../model/records/assignments';
import { isPendingInvitation } from '../../../../selectors/app/applicationCategories';

export type Stage =
  /** Declined or cancelled by either side, or the sit's dates were deleted. */
  | 'closed'
  | 'confirmed'
  /** The dates passed without an agreement. */
  | 'lapsed'
  | 'invited'
  | 'datesChanged'
  /** The owner has chosen this sitter, who has yet to agree. */
  | 'requested'
  | 'pending';

/**
 * The state of an application, for the cards of both sides. The caller decides whether the sit is over, because the two
 * sides have different rules for that.
 */
export function stageOf(application: Partial<Application>, isOver: boolean): Stage {
  const group = groupOf(application);
  if (isClosedOrDeleted(application)) return 'closed';
  if (group === 'confirmed') return 'confirmed';
  if (isOver && !application.isConfirmed) return 'lapsed';
  if (isPendingInvitation(application)) return 'invited';
  if (application.hasAssignmentDatesChanged) return 'datesChanged';
  return group === 'pendingApplication' ? 'requested' : 'pending';
}
