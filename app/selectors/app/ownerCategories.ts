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

/** Sits end at a midnight: behind the first instant of a day nothing changes until the next one. */
const now = () => Math.min(Date.now(), today().getTime() + 1);

/** The applications and invitations between the owner and the sitter of one profile, by where they stand now. */
export const getOwnerSitterApplicationsByCategories = (
  state: RootState,
  profileId: Id,
): OwnerApplicationCategories => getCategories(state, profileId, now());

/** The first category that names a sit decides what the sitter is to it. */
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

const keepTaken = memoised((sits: readonly Assignment[], categories: OwnerApplicationCategories) =>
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
  keepTaken(
    getOwnerListingOpenAssignments(state, listingId),
    getOwnerSitterApplicationsByCategories(state, profileId),
  );

const keepFree = memoised((sits: readonly Assignment[], categories: OwnerApplicationCategories) =>
  sits.filter(({ id }) => !getApplicationTypes(categories).has(id)),
);
/**
 * The listing's other open sits.
 * @public
 */
export const getOwnerListingOpenAssignmentsForSitter = (state: RootState, listingId: Id, profileId: Id) =>
  keepFree(
    getOwnerListingOpenAssignments(state, listingId),
    getOwnerSitterApplicationsByCategories(state, profileId),
  );
