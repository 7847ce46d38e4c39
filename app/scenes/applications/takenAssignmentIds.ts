import { isConfirmedByBoth, isPendingInvitation } from '../../selectors/app/applicationCategories';
import type { SitterApplicationCategories } from '../../selectors/app/sitterCategories';
import { texts } from '../../texts/texts';

type Categories = Pick<SitterApplicationCategories, 'activeApplications'>;

/** The dates for which the sitter can't apply, because an application or invitation for them exists and isn't closed. */
export const takenAssignmentIds = ({ activeApplications }: Categories) =>
  activeApplications.flatMap(({ assignmentId }) => assignmentId ?? []);

/** Why the sitter can't apply for these dates. Undefined if `takenAssignmentIds` doesn't contain them. */
export function getTakenReason(id: string, { activeApplications }: Categories) {
  const application = activeApplications.find(({ assignmentId }) => assignmentId === id);
  if (!application) return undefined;
  if (isConfirmedByBoth(application)) return texts.text.alreadyConfirmed;
  return isPendingInvitation(application) ? texts.text.alreadyInvited : texts.text.alreadyApplied;
}
