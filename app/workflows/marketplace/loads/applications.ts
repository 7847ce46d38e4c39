import { select } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { ApiAction, AppAction } from '../../../actions/actionTypes';
import type { ApplicationIds, SitIds } from '../../../actions/app/marketplaceData';
import { isReplyValid } from '../../../actions/requests/cachedOrInFlight';
import { isSuccess, request } from '../../../actions/requests/request';
import { generateStatusKey } from '../../../actions/requests/status';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { loadWithLock } from './lock';
import { loadPages } from './pages';

const { owner, sitter } = actions.api;

type ById = AppAction<{ id: Id }>;

/**
 * The id alone doesn't show whether the record is an application or an invitation, so the less likely one is tried
 * second.
 */
function* loadEither(likely: ApiAction, other: ApiAction) {
  return isSuccess(yield* request({ ...likely, suppressError: true })) || isSuccess(yield* request(other));
}

function ownerRequests({ id, assignmentId, listingId }: ApplicationIds, shadowUpdate?: boolean) {
  const load = { forceReload: true, shadowUpdate, data: { id, assignmentId, listingId } };
  return {
    application: owner.loadOpenAssignmentApplication(load),
    invitation: owner.loadOpenAssignmentInvitation(load),
  };
}

function sitterRequests({ id }: { id: Id }, shadowUpdate?: boolean) {
  const load = { forceReload: true, shadowUpdate, data: { id } };
  return { application: sitter.loadApplication(load), invitation: sitter.loadInvitation(load) };
}

export function loadOwnerApplication(action: AppAction<ApplicationIds>) {
  const { application, invitation } = ownerRequests(action.data, action.shadowUpdate);
  return loadWithLock(action, action.data.id, loadEither(application, invitation));
}

export function loadOwnerInvitation(action: AppAction<ApplicationIds>) {
  const { application, invitation } = ownerRequests(action.data, action.shadowUpdate);
  return loadWithLock(action, action.data.id, loadEither(invitation, application));
}

export function loadSitterApplication(action: ById) {
  const { application, invitation } = sitterRequests(action.data, action.shadowUpdate);
  return loadWithLock(action, action.data.id, loadEither(application, invitation));
}

/**
 * Loads all applications or invitations of a sit. Always starts at the first page, because the status of any of them
 * may have changed.
 */
const createSitListTask =
  (list: typeof owner.loadOpenAssignmentApplications) => (action: AppAction<SitIds>) => {
    const { data, shadowUpdate } = action;
    const { assignmentId, listingId } = data;
    const pages = loadPages(list({ data: { assignmentId, listingId }, shadowUpdate }));
    return loadWithLock(action, assignmentId, pages);
  };

export const loadAssignmentApplications = createSitListTask(owner.loadOpenAssignmentApplications);
export const loadAssignmentInvitations = createSitListTask(owner.loadOpenAssignmentInvitations);

/**
 * Loads all applications or invitations between the member and one owner. Always starts at the first page, because the
 * status of any of them may have changed.
 */
const createOwnerListTask = (list: typeof sitter.loadSitterOwnerApplications) => (action: ById) => {
  const { data, shadowUpdate } = action;
  return loadWithLock(action, data.id, loadPages(list({ data: { id: data.id }, shadowUpdate })));
};

export const loadSitterOwnerApplications = createOwnerListTask(sitter.loadSitterOwnerApplications);
export const loadSitterOwnerInvitations = createOwnerListTask(sitter.loadSitterOwnerInvitations);

function* loadRemainingPages(
  list: ApiAction,
  getCursor: (state: RootState) => Id | undefined,
  limit?: number,
) {
  return yield* loadPages(list, { after: yield* select(getCursor), limit });
}

export function loadInvitations(action: AppAction) {
  const list = sitter.loadInvitations({ shadowUpdate: action.shadowUpdate });
  return loadWithLock(action, undefined, loadRemainingPages(list, selectors.getSitterInvitationsCursor));
}

const APPLICATIONS_WITH_MESSAGES_PAGE = 25;

/** The cursor after which to continue, or undefined if the loaded pages are out of date. */
function getFreshCursor(state: RootState) {
  const row = settings.sitter.loadApplicationsWithMessages;
  const lastLoad = selectors.getStatus(state, generateStatusKey(row.module), row.action);
  return lastLoad && isReplyValid(lastLoad, row) ? selectors.getSitterApplicationsCursor(state) : undefined;
}

export function loadApplicationsWithMessages(action: AppAction) {
  const list = sitter.loadApplicationsWithMessages({ shadowUpdate: action.shadowUpdate });
  return loadWithLock(
    action,
    undefined,
    loadRemainingPages(list, getFreshCursor, APPLICATIONS_WITH_MESSAGES_PAGE),
  );
}
