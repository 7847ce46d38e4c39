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
import type { ConfirmedSits } from './sides/sides';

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
/** The records in a reply, which may be a list, a page, or sits by phase. */
const recordsOf = (reply: unknown): Listed => {
  if (Array.isArray(reply)) return reply;
  const { results, current, upcoming, past } = (reply ?? {}) as Record<string, Listed | undefined>;
  return [results, current, upcoming, past].flatMap((list) => list ?? []);
};

/** The status keys of the loads of all listed records, with the same optional fields as the list. */
const keysOfRecords =
  ({ module }: ApiActionSettings) =>
  ({ data, action }: StatusAction) =>
    recordsOf(data).map(({ id }) =>
      generateStatusKey(module, id, generateRequestedFieldsSymbol(action ?? {})),
    );

/**
 * SUCCESS type → the status keys of other loads that count as done too, because the reply contains their records. Of the sitter's
 * past sits, the reply with the confirmed sits may contain only the latest.
 */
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
  [sitter.loadConfirmedAssignments.SUCCESS]: (action) => {
    const { past } = (action.data ?? {}) as Partial<ConfirmedSits>;
    const pastSits = past?.length ? [generateStatusKey(sitter.loadPastAssignments.module)] : [];
    return [...keysOfRecords(sitter.loadAssignment)(action), ...pastSits];
  },
  [sitter.loadUpcomingAssignments.SUCCESS]: keysOfRecords(sitter.loadAssignment),
  [sitter.loadPastAssignments.SUCCESS]: keysOfRecords(sitter.loadAssignment),
  [sitter.loadInvitations.SUCCESS]: keysOfRecords(sitter.loadInvitation),
  // Has no effect, because no load has this key.
  [owner.createConversation.SUCCESS]: ({ requestData }) => [
    generateStatusKey(owner.createConversation.module, requestData?.contactId),
  ],
};

const STORED_STATUSES = ['REQUESTED', 'SUCCESS', 'FAILURE', 'ERROR'] as const;

/** Returns the previous entry if the end of a request must not replace it. */
function findEntryToKeep(
  previous: RequestStatusEntry | undefined,
  action: StatusAction,
  statusName: RequestStatusEntry['status'],
) {
  const { action: request, apiAction, order = 0 } = action;
  const isInFlight = previous?.status === 'REQUESTED';
  const hasNewerRequest = isInFlight && previous.order > order;
  // Changes of the same record are sent one after another, so a newer one may be waiting already.
  if (apiAction?.verb !== 'GET') return hasNewerRequest ? previous : undefined;
  // A failed load without progress keeps the previous entry, so that scenes don't change. After a final rejection the record
  // isn't available, which scenes must show.
  if (!request?.shadowUpdate || statusName === 'SUCCESS' || isFinalRejection(action)) return undefined;
  if (previous?.status === 'SUCCESS') {
    const { reloadingSince: _ended, ...entry } = previous;
    return { ...entry, staleSince: Date.now() };
  }
  // An earlier load that is still in flight will report its own end. But if it was to fill the same list, this load has
  // superseded it, and its end won't be stored.
  return hasNewerRequest || (isInFlight && !apiAction.fillsList) ? previous : undefined;
}

/** The last status of every request since the start of the app. It decides whether a later load is sent. */
export const status: StoreReducer<RequestStatusMap> = (state = initialState, action: StatusAction) => {
  if (action.type === logout.REQUEST || action.type === forgetMember.REQUEST) return initialState;
  const { actionKey, apiAction, supersededBy, order = 0 } = action;
  if (!actionKey || !apiAction) return state;
  // A superseded request dispatches only DONE, with its result in `status`. That result is stored, unless the later request has
  // the same status key. The key then has the status of the later request.
  const statusType = supersededBy && !supersededBy.includes(actionKey) ? action.status : action.type;
  const statusName = STORED_STATUSES.find((name) => statusType === apiAction[name]);
  if (!statusName) return state;

  const previous = state[actionKey]?.[apiAction.action];
  const withEntry = (latest: RequestStatusEntry) => ({
    ...state,
    [actionKey]: { ...state[actionKey], [apiAction.action]: latest },
  });
  if (statusName === 'REQUESTED' && action.action?.shadowUpdate)
    return previous ? withEntry({ ...previous, reloadingSince: Date.now() }) : state;
  const entry = {
    status: statusName,
    timestamp: Date.now(),
    requestedAt: action.requestedAt ?? Date.now(),
    statusCode: action.statusCode || null,
    isLoaded: statusName === 'SUCCESS' || Boolean(previous?.isLoaded),
    hasEnded: statusName !== 'REQUESTED' || Boolean(previous?.hasEnded),
    order,
    ...(statusName === 'SUCCESS' && action.data === null && { isRecordMissing: true as const }),
  };
  const latest = findEntryToKeep(previous, action, statusName) ?? entry;
  const next: Record<string, RequestStatusMap[string]> = withEntry(latest);
  for (const key of derivedKeys[action.type]?.(action) ?? []) next[key] = { ...next[key], LOAD: entry };
  return next;
};
