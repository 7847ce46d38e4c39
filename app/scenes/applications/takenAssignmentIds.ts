import type { SitterApplicationCategories } from '../../selectors/app/sitterCategories';
import { texts } from '../../texts/texts';

type Categories = Pick<
  SitterApplicationCategories,
  | 'activeApplications'
  | 'assignmentInvitations'
  | 'assignmentUpcomingApplications'
  | 'assignmentPastApplications'
>;

/** The dates for which the sitter can't apply, because an application or invitation for them exists and isn't closed. */
export const takenAssignmentIds = ({ activeApplications }: Categories) =>
  activeApplications.flatMap(({ assignmentId }) => assignmentId ?? []);

export function getTakenReason(id: string, categories: Categories) {
  const confirmed = [...categories.assignmentUpcomingApplications, ...categories.assignmentPastApplications];
  if (categories.assignmentInvitations.includes(id)) return texts.text.alreadyInvited;
  return confirmed.includes(id) ? texts.text.alreadyConfirmed : texts.text.alreadyApplied;
}
