import type { SitterApplicationCategories } from '../../selectors/app/sitterCategories';
import { texts } from '../../texts/texts';

type Categories = Pick<
  SitterApplicationCategories,
  | 'activeApplications'
  | 'assignmentInvitations'
  | 'assignmentUpcomingApplications'
  | 'assignmentPastApplications'
>;

/** The dates that the sitter can't apply for, since an application or an invitation for them stands. */
export const takenAssignmentIds = ({ activeApplications }: Categories) =>
  activeApplications.flatMap(({ assignmentId }) => assignmentId ?? []);

export function whyTaken(id: string, categories: Categories) {
  const confirmed = [...categories.assignmentUpcomingApplications, ...categories.assignmentPastApplications];
  if (categories.assignmentInvitations.includes(id)) return texts.text.alreadyInvited;
  return confirmed.includes(id) ? texts.text.alreadyConfirmed : texts.text.alreadyApplied;
}
