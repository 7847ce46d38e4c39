import { today } from '../../model/dates';
import type { Assignment } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { getOwnerSitterApplicationsInvitations } from '../api/ownerApplications';
import { getOwnerListingOpenAssignments } from '../api/ownerListings';
import { createSelector, memoised } from '../memoised';
import { categorise } from './applicationCategories';

const getCategories = createSelector(
  [getOwnerSitterApplicationsInvitations, (_state: RootState, _profileId: Id, moment: number) => moment],
  categorise,
);
export type OwnerApplicationCategories = ReturnType<typeof getCategories>;

/**
 * The current time, but at most 1 ms after the last midnight. The categories only change at midnight, so their cached result
 * can be used for the whole day.
 */
const now = () => Math.min(Date.now(), today().getTime() + 1);

/** The applications and invitations between the owner and the profile's sitter, by category as of now. */
export const getOwnerSitterApplicationsByCategories = (
  state: RootState,
  profileId: Id,
): OwnerApplicationCategories => getCategories(state, profileId, now());

/** Category of a sit's application → its `applicationType`. If a sit is in several categories, the first counts. */
const TYPES = [
  ['applications', 'application'],
  ['invitations', 'invitation'],
  ['awaitingConfirmationApplications', 'application'],
  ['dateChangeConfirmations', 'application'],
  ['upcomingApplications', 'confirmed'],
  ['pastApplications', 'confirmed'],
] as const;
type ApplicationType = (typeof TYPES)[number][1];

const getApplicationTypes = memoised((categories: OwnerApplicationCategories) => {
  const types = new Map<string | undefined, ApplicationType>();
  for (const [name, type] of TYPES) {
    for (const { assignmentId } of categories[name]) {
      if (!types.has(assignmentId)) types.set(assignmentId, type);
    }
  }
  return types;
});

const keepWithApplication = memoised((sits: readonly Assignment[], categories: OwnerApplicationCategories) =>
  sits.flatMap((sit) => {
    const applicationType = getApplicationTypes(categories).get(sit.id);
    return applicationType ? { ...sit, applicationType } : [];
  }),
);
/** The listing's open sits that the sitter has applied for, was invited to or agreed to. */
export const getOwnerListingAvailableSitterOpenAssignments = (
  state: RootState,
  listingId: Id,
  profileId: Id,
) =>
  keepWithApplication(
    getOwnerListingOpenAssignments(state, listingId),
    getOwnerSitterApplicationsByCategories(state, profileId),
  );

const keepWithoutApplication = memoised(
  (sits: readonly Assignment[], categories: OwnerApplicationCategories) =>
    sits.filter(({ id }) => !getApplicationTypes(categories).has(id)),
);
/**
 * The listing's open sits that the sitter has neither applied for nor been invited to.
 * @public
 */
export const getOwnerListingOpenAssignmentsForSitter = (state: RootState, listingId: Id, profileId: Id) =>
  keepWithoutApplication(
    getOwnerListingOpenAssignments(state, listingId),
    getOwnerSitterApplicationsByCategories(state, profileId),
  );
