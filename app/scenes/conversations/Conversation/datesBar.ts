import type { OwnerApplicationCategories } from '../../../selectors/app/ownerCategories';
import type { SitterApplicationCategories } from '../../../selectors/app/sitterCategories';

/** What the bar under the contact leads to. With `'blank'` its room is kept, and nothing is drawn in it. */
export type DatesBar = 'active' | 'past' | 'blank' | 'none';

function barOf(categories: OwnerApplicationCategories, isActive: boolean): DatesBar {
  if (!categories.hasNotifications) return 'none';
  if (isActive) return 'active';
  return categories.hasPastApplications ? 'past' : 'blank';
}

export const ownersDatesBar = (categories: OwnerApplicationCategories) =>
  barOf(
    categories,
    categories.hasApplications ||
      categories.hasInvitations ||
      categories.hasUpcomingApplications ||
      categories.hasAwaitingConfirmationApplications ||
      categories.hasDateChangeConfirmations,
  );

export const sittersDatesBar = (categories: SitterApplicationCategories) =>
  barOf(categories, categories.hasActiveApplications);
