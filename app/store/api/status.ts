import { actionsSettings } from '../../actions/actions';
import type { ApiActionSettings, ApiDone, ApiSuccess } from '../../actions/actionTypes';
import {
  generateRequestedFieldsSymbol,
  generateStatusKey,
  type RequestStatusEntry,
  type RequestStatusMap,
} from '../../actions/requests/status';
import { isFinalRejection } from '../../actions/requests/statusCodes';
import type { StoreAction, StoreReducer } from '../slice';

interface StatusAction
  extends StoreAction,
    Omit<ApiSuccess, 'type'>,
    Partial<Pick<ApiDone, 'status' | 'supersededBy'>> {
  order?: number;
}

export const initialState: RequestStatusMap = {};

const { account, owner, sitter } = actionsSettings.api;
const { logout, forgetMember } = actionsSettings.app;

type Listed = readonly { id: unknown }[];
/** The reply's records, whichever of its forms the load has: a list, a page, or sits by phase. */
const recordsOf = (reply: unknown): Listed => {
  if (Array.isArray(reply)) return reply;
  const { results, current, upcoming, past } = (reply ?? {}) as Record<string, Listed | undefined>;
  return [results, current, upcoming, past].flatMap((list) => list ?? []);
};

/** The load of each listed record counts as done, with the same optional fields as the list. */
const keysOfRecords =
  ({ module }: ApiActionSettings) =>
  ({ data, action }: StatusAction) =>
    recordsOf(data).map(({ id }) =>
      generateStatusKey(module, id, generateRequestedFieldsSymbol(action ?? {})),
    );

/** Successful requests that bring more than they were asked for → the keys of the loads that they stand for. */
const derivedKeys: Readonly<Record<string, (action: StatusAction) => string[]>> = {
  [account.load.SUCCESS]: () =>
    [account.loadDetails, account.loadSettings].map(({ module }) => generateStatusKey(module)),
  [owner.loadListings.SUCCESS]: keysOfRecords(owner.loadListing),
  [owner.loadConfirmedAssignments.SUCCESS]: keysOfRecords(owner.loadAssignment),
  [owner.loadCurrentAssignments.SUCCESS]: keysOfRecords(owner.loadAssignment),
  [owner.loadListingOpenAssignments.SUCCESS]: keysOfRecords(owner.loadAssignment),
  [owner.loadOpenAssignments.SUCCESS]: keysOfRecords(owner.loadAssignment),
  [owner.loadUpcomingAssignments.SUCCESS]: keysOfRecords(owner.loadAssignment),
  [owner.loadPastAssignments.SUCCESS]: keysOfRecords(owner.loadAssignment),
  [sitter.loadApplications.SUCCESS]: keysOfRecords(sitter.loadApplication),
  [sitter.loadSitterOwnerApplications.SUCCESS]: keysOfRecords(sitter.loadApplication),
  [sitter.loadConfirmedAssignments.SUCCESS]: keysOfRecords(sitter.loadAssignment),
  [sitter.loadUpcomingAssignments.SUCCESS]: keysOfRecords(sitter.loadAssignment),
  [sitter.loadPastAssignments.SUCCESS]: keysOfRecords(sitter.loadAssignment),
  [sitter.loadInvitations.SUCCESS]: keysOfRecords(sitter.loadInvitation),
  [owner.createConversation.SUCCESS]: ({ requestData }) => [
    generateStatusKey(owner.createConversation.module, requestData?.contactId),
  ],
};

const STORED_STATUSES = ['REQUESTED', 'SUCCESS', 'FAILURE', 'ERROR'] as const;

/** The entry of before, where a request's end isn't the last word about what it was for. */
function findLastingEntry(
  previous: RequestStatusEntry | undefined,
  action: StatusAction,
  statusName: RequestStatusEntry['status'],
) {
  const { action: request, apiAction, order = 0 } = action;
  const isInFlight = previous?.status === 'REQUESTED';
  const hasNewerRequest = isInFlight && previous.order > order;
  // Changes go in turn: a later one waits.
  if (apiAction?.verb !== 'GET') return hasNewerRequest ? previous : undefined;
  // What is on show stays, unless the server has said that it is gone.
  if (!request?.shadowUpdate || statusName === 'SUCCESS' || isFinalRejection(action)) return undefined;
  if (previous?.status === 'SUCCESS') return { ...previous, staleSince: Date.now() };
  // Where its answer was to fill a list, nobody else tells of an earlier request for that: it is outdated.
  return hasNewerRequest || (isInFlight && !apiAction.fillsList) ? previous : undefined;
}

/** The last status of every request of this run, from which later requests learn whether they are needed. */
export const status: StoreReducer<RequestStatusMap> = (state = initialState, action: StatusAction) => {
  if (action.type === logout.REQUEST || action.type === forgetMember.REQUEST) return initialState;
  const { actionKey, apiAction, supersededBy, order = 0 } = action;
  if (!actionKey || !apiAction) return state;
  // An outdated request ends with its DONE alone, unless a later one has taken its key over.
  const reached = supersededBy && !supersededBy.includes(actionKey) ? action.status : action.type;
  const statusName = STORED_STATUSES.find((name) => reached === apiAction[name]);
  if (!statusName || (statusName === 'REQUESTED' && action.action?.shadowUpdate)) return state;

  const previous = state[actionKey]?.[apiAction.action];
  const entry = {
    status: statusName,
    timestamp: Date.now(),
    statusCode: action.statusCode || null,
    isLoaded: statusName === 'SUCCESS' || Boolean(previous?.isLoaded),
    hasEnded: statusName !== 'REQUESTED' || Boolean(previous?.hasEnded),
    order,
    ...(statusName === 'SUCCESS' && action.data === null && { isRecordMissing: true as const }),
  };
  const latest = findLastingEntry(previous, action, statusName) ?? entry;
  const next = { ...state, [actionKey]: { ...state[actionKey], [apiAction.action]: latest } };
  for (const key of derivedKeys[action.type]?.(action) ?? []) next[key] = { ...next[key], LOAD: entry };
  return next;
};
