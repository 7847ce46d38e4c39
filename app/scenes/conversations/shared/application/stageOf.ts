import { groupOf, isClosedOrDeleted } from '../../../../model/applicationGroups';
import type { Application } from '../../../../model/records/assignments';
import { isPendingInvitation } from '../../../../selectors/app/applicationCategories';

export type Stage =
  /** Declined or cancelled by either side, or without its dates. */
  | 'closed'
  | 'confirmed'
  /** Its dates went by without an agreement. */
  | 'lapsed'
  | 'invited'
  | 'datesChanged'
  /** The owner has chosen this sitter, who has yet to agree. */
  | 'requested'
  | 'pending';

/** Where an application stands, for the cards of both sides. They differ in when they take a sit to be over. */
export function stageOf(application: Partial<Application>, isOver: boolean): Stage {
  const group = groupOf(application);
  if (isClosedOrDeleted(application)) return 'closed';
  if (group === 'confirmed') return 'confirmed';
  if (isOver && !application.isConfirmed) return 'lapsed';
  if (isPendingInvitation(application)) return 'invited';
  if (application.hasAssignmentDatesChanged) return 'datesChanged';
  return group === 'pendingApplication' ? 'requested' : 'pending';
}
