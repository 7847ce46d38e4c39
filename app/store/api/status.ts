import { actionsSettings } from '../../actions/actions';
import type { ApiActionSettings, ApiDone, ApiSuccess } from '../../actions/actionTypes';
import {
  generateRequestedFieldsSymbol,
  generateStatusKey,
  type RequestStatusEntry,
  type RequestStatusMap,
} from '../../actions/requests/status';
import { isAboutContent } from '../../actions/requests/verdict';
import type { StoreAction, StoreReducer } from '../slice';

interface StatusAction
  extends StoreAction,
    Omit<ApiSuccess, 'type'>,
    Partial<Pick<ApiDone, 'status' | 'outdatedBy'>> {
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
const eachRecord =
  ({ module }: ApiActionSettings) =>
  ({ data, action }: StatusAction) =>
    recordsOf(data).map(({ id }) =>
      generateStatusKey(module, id, generateRequestedFieldsSymbol(action ?? {})),
    );

/** Successful requests that bring more than they were asked for → the keys of the loads that they stand for. */
const derivedKeys: Readonly<Record<string, (action: StatusAction) => string[]>> = {
  [account.load.SUCCESS]: () =>
    [account.loadDetails, account.loadSettings].map(({ module }) => generateStatusKey(module)),
  [owner.loadListings.SUCCESS]: eachRecord(owner.loadListing),
  [owner.loadConfirmedAssignments.SUCCESS]: eachRecord(owner.loadAssignment),
  [owner.loadCurrentAssignments.SUCCESS]: eachRecord(owner.loadAssignment),
  [owner.loadListingOpenAssignments.SUCCESS]: eachRecord(owner.loadAssignment),
  [owner.loadOpenAssignments.SUCCESS]: eachRecord(owner.loadAssignment),
  [owner.loadUpcomingAssignments.SUCCESS]: eachRecord(owner.loadAssignment),
  [owner.loadPastAssignments.SUCCESS]: eachRecord(owner.loadAssignment),
  [sitter.loadApplications.SUCCESS]: eachRecord(sitter.loadApplication),
  [sitter.loadSitterOwnerApplications.SUCCESS]: eachRecord(sitter.loadApplication),
  [sitter.loadConfirmedAssignments.SUCCESS]: eachRecord(sitter.loadAssignment),
  [sitter.loadUpcomingAssignments.SUCCESS]: eachRecord(sitter.loadAssignment),
  [sitter.loadPastAssignments.SUCCESS]: eachRecord(sitter.loadAssignment),
  [sitter.loadInvitations.SUCCESS]: eachRecord(sitter.loadInvitation),
  [owner.createConversation.SUCCESS]: ({ requestData }) => [
    generateStatusKey(owner.createConversation.module, requestData?.contactId),
  ],
};

const recorded = ['REQUESTED', 'SUCCESS', 'FAILURE', 'ERROR'] as const;

/** The entry of before, where a request's end isn't the last word about what it was for. */
function lasting(
  before: RequestStatusEntry | undefined,
  action: StatusAction,
  word: RequestStatusEntry['status'],
) {
  const { action: request, apiAction, order = 0 } = action;
  const isAwaited = before?.status === 'REQUESTED';
  const isFollowed = isAwaited && before.order > order;
  // Changes go in turn: a later one waits.
  if (apiAction?.verb !== 'GET') return isFollowed ? before : undefined;
  // What is on show stays, unless the server has said that it is gone.
  if (!request?.shadowUpdate || word === 'SUCCESS' || isAboutContent(action)) return undefined;
  if (before?.status === 'SUCCESS') return { ...before, staleSince: Date.now() };
  // Where its answer was to fill a list, nobody else tells of an earlier request for that: it is outdated.
  return isFollowed || (isAwaited && !apiAction.answerFills) ? before : undefined;
}

/** The last status of every request of this run, from which later requests learn whether they are needed. */
export const status: StoreReducer<RequestStatusMap> = (state = initialState, action: StatusAction) => {
  if (action.type === logout.REQUEST || action.type === forgetMember.REQUEST) return initialState;
  const { actionKey, apiAction, outdatedBy, order = 0 } = action;
  if (!actionKey || !apiAction) return state;
  // An outdated request ends with its DONE alone, unless a later one has taken its key over.
  const reached = outdatedBy && !outdatedBy.includes(actionKey) ? action.status : action.type;
  const word = recorded.find((name) => reached === apiAction[name]);
  if (!word || (word === 'REQUESTED' && action.action?.shadowUpdate)) return state;

  const before = state[actionKey]?.[apiAction.action];
  const entry = {
    status: word,
    timestamp: Date.now(),
    statusCode: action.statusCode || null,
    isLoaded: word === 'SUCCESS' || Boolean(before?.isLoaded),
    hasEnded: word !== 'REQUESTED' || Boolean(before?.hasEnded),
    order,
    ...(word === 'SUCCESS' && action.data === null && { isNone: true as const }),
  };
  const latest = lasting(before, action, word) ?? entry;
  const next = { ...state, [actionKey]: { ...state[actionKey], [apiAction.action]: latest } };
  for (const key of derivedKeys[action.type]?.(action) ?? []) next[key] = { ...next[key], LOAD: entry };
  return next;
};
