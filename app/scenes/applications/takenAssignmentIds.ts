import type { SitterApplicationCategories } from '../../selectors/app/sitterCategories';
import { texts } from '../../texts/texts';

type Categories = Pick<
  SitterApplicationCategories,
  | 'activeApplications'
  | 'assignmentInvitations'
  | 'assignmentUpcomingApplications'
  | 'assignmentPastApplications'
>;

/** The dates for which the sitter can't apply, because there is already an open application or invitation for them. */
export const takenAssignmentIds = ({ activeApplications }: Categories) =>
  activeApplications.flatMap(({ assignmentId }) => assignmentId ?? []);

export function getTakenReason(id: string, categories: Categories) {
  const confirmed = [...categories.assignmentUpcomingApplications, ...categories.assignmentPastApplications];
  if (categories.assignmentInvitations.includes(id)) return texts.text.alreadyInvited;
  return confirmed.includes(id) ? texts.text.alreadyConfirmed : texts.text.alreadyApplied;
}
