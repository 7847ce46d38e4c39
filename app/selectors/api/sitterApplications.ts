/*
 * Selects the sitter's applications and invitations from the store: one record, the sitter's own
 * lists, or those for one owner. Both kinds are resolved through the same records,
 * `applications.data`, so an id means the same record whichever list it comes from.
 */
import { lookUp } from '../../model/lookUp';
import type { Application } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { noFields, noItems } from '../empty';
import { createSelector } from '../memoised';
import { createRecordSelectors } from '../sides';

const applications = createRecordSelectors(
  (state) => state.api.sitter.applications.data,
  (state) => state.api.sitter.owner.messages,
  'ownerId',
);

const noApplication: Partial<Application> = noFields;

/**
 * Gives the empty `noApplication` if there is no record, so callers should check `id` rather than
 * test for null. Also finds invitations, hence the alias below.
 */
export const getSitterApplication = (state: RootState, applicationId: Id) =>
  applications.getOne(state, applicationId) ?? noApplication;
/** @alias */
export const getSitterProfileInvitation = getSitterApplication;

/**
 * Covers only what is loaded; `getSitterProfileApplicationsCount` may be higher.
 */
export const getSitterProfileApplications = applications.createListSelector(
  (state) => state.api.sitter.applications.results,
);
/** @public */
export const getSitterProfileInvitations = applications.createListSelector(
  (state) => state.api.sitter.invitations.results,
);
/** The cursor for the next page. Undefined until the first page was loaded in this run of the app. */
export const getSitterApplicationsCursor = (state: RootState) => state.api.sitter.applications.pages?.cursor;
/**
 * Invitations are paged separately, so this cursor must not be used to load more applications.
 */
export const getSitterInvitationsCursor = (state: RootState) => state.api.sitter.invitations.pages?.cursor;
/** @public */
export const getHasMoreSitterProfileApplications = (state: RootState) =>
  state.api.sitter.applications.hasMore;
/** The server's count, including applications that aren't loaded. */
export const getSitterProfileApplicationsCount = (state: RootState) => state.api.sitter.applications.count;
/** @alias */
export const getSitterApplicationsCount = getSitterProfileApplicationsCount;

/**
 * The owner's id is passed on to the inner function, which picks that owner's list. An owner
 * without an entry gets the shared empty list.
 */
export const getSitterOwnerApplications = applications.createListSelector(
  (state: RootState, ownerId: Id) => lookUp(state.api.sitter.owner.applications, ownerId) ?? noItems,
);
export const getSitterOwnerInvitations = applications.createListSelector(
  (state: RootState, ownerId: Id) => lookUp(state.api.sitter.owner.invitations, ownerId) ?? noItems,
);
/** An accepted invitation may be in the list twice. */
export const getSitterOwnerApplicationsInvitations = createSelector(
  [getSitterOwnerApplications, getSitterOwnerInvitations],
  (ownerApplications, invitations) => [...ownerApplications, ...invitations],
);
