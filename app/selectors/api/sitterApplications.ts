import { lookUp } from '../../model/lookUp';
import type { Application } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { noFields, noItems } from '../empty';
import { createSelector } from '../memoised';
import { createReader } from '../sides';

const applications = createReader(
  (state) => state.api.sitter.applications.data,
  (state) => state.api.sitter.owner.messages,
  'ownerId',
);

const noApplication: Partial<Application> = noFields;

export const getSitterApplication = (state: RootState, applicationId: Id) =>
  applications.getOne(state, applicationId) ?? noApplication;
/** @alias */
export const getSitterProfileInvitation = getSitterApplication;

export const getSitterProfileApplications = applications.createListSelector(
  (state) => state.api.sitter.applications.results,
);
/** @public */
export const getSitterProfileInvitations = applications.createListSelector(
  (state) => state.api.sitter.invitations.results,
);
/** Where the next page goes on; absent until this run has loaded the first. */
export const getSitterApplicationsCursor = (state: RootState) => state.api.sitter.applications.pages?.cursor;
export const getSitterInvitationsCursor = (state: RootState) => state.api.sitter.invitations.pages?.cursor;
/** @public */
export const getHasMoreSitterProfileApplications = (state: RootState) =>
  state.api.sitter.applications.hasMore;
/** What the server counts, loaded or not. */
export const getSitterProfileApplicationsCount = (state: RootState) => state.api.sitter.applications.count;
/** @alias */
export const getSitterApplicationsCount = getSitterProfileApplicationsCount;

export const getSitterOwnerApplications = applications.createListSelector(
  (state: RootState, ownerId: Id) => lookUp(state.api.sitter.owner.applications, ownerId) ?? noItems,
);
export const getSitterOwnerInvitations = applications.createListSelector(
  (state: RootState, ownerId: Id) => lookUp(state.api.sitter.owner.invitations, ownerId) ?? noItems,
);
/** An accepted invitation may stand in both lists. */
export const getSitterOwnerApplicationsInvitations = createSelector(
  [getSitterOwnerApplications, getSitterOwnerInvitations],
  (ownerApplications, invitations) => [...ownerApplications, ...invitations],
);
