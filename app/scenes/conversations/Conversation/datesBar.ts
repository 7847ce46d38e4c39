import type { OwnerApplicationCategories } from '../../../selectors/app/ownerCategories';
import type { SitterApplicationCategories } from '../../../selectors/app/sitterCategories';

/**
 * The button below the contact's name that opens the dates: highlighted for active dates, grey if all are past. With
 * 'blank' there is no button, but its room stays.
 */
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
