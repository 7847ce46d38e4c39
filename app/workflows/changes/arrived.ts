import { put } from 'typed-redux-saga';
import { actions, settings } from '../../actions/actions';
import type { ApiActionSettings, ApiDone } from '../../actions/actionTypes';
import type { ApplicationAddress, SitAddress } from '../../actions/app/marketplaceData';
import { isRefusal, isSuccess, request } from '../../actions/requests/request';
import { isSameText } from '../../model/conversations';
import type { Assignment } from '../../model/records/assignments';
import type { Id, Side } from '../../model/records/common';
import { findApplication } from '../marketplace/loads/applications';
import { sides } from '../marketplace/sides';

const DECISION = /\/(owner|sitter)\/.*(?:applications|invitations)\/:id:\/$/;

/** The record, if it stands as the change wanted it. */
function ifChanged(found: object | null | undefined, { forcedData = {} }: ApiActionSettings) {
  const wanted = Object.entries(forcedData);
  const now = new Map(Object.entries(found ?? {}));
  return wanted.length && wanted.every(([field, value]) => (now.get(field) ?? null) === value)
    ? found
    : undefined;
}

/** The sit as the server has it now, without a word when that can't be told. */
function* findSit(side: Side, data: { id: Id; listingId: Id }) {
  const load = sides[side].api.loadAssignment({ data, forceReload: true });
  const sit = yield* request<Assignment>({ ...load, shadowUpdate: true, suppressError: true });
  return isSuccess(sit) ? sit.data : undefined;
}

const DATES = /\/owner\/.*\/(?:open|upcoming)\/:id:\/$/;

/** Dates that were deleted, paused or lost their sitter. */
function* findDates({ apiAction, requestData }: ApiDone) {
  const sit = yield* findSit('owner', requestData as { id: Id; listingId: Id });
  return apiAction.verb === 'DELETE' ? sit?.isDeleted && sit : ifChanged(sit, apiAction);
}

const OPINION = /\/(owner|sitter)\/.*\/past\/:assignmentId:\/([\w-]+)\/$/;
const FIELDS = {
  review: 'review',
  feedback: 'feedback',
  'review-request': 'reviewRequest',
  'feedback-request': 'feedbackRequest',
} as const;

/** What a past sit holds of the kind that was to be created. Other words than these come from another phone. */
function* findOpinion(side: Side, kind: keyof typeof FIELDS, { requestData }: ApiDone) {
  const { assignmentId: id, listingId, description } = requestData as SitAddress & { description?: string };
  const found = (yield* findSit(side, { id, listingId }))?.[FIELDS[kind]];
  const words = found && 'description' in found ? found.description : undefined;
  return isSameText(words, description) ? found : undefined;
}

const { account } = actions.api;
/** Of what the member sets for the account. */
const settingLoads = new Map([
  [settings.account.updateSettings.endpoint, account.loadSettings],
  [settings.account.updatePushNotificationSubscriptions.endpoint, account.loadPushNotificationSubscriptions],
]);

/**
 * A change whose answer was lost may have arrived, and one that was refused may have come too late: either way the member
 * sees the record as it is now. If it stands as it was to, the change counts as a success.
 */
export function* lookAgain(answer: ApiDone) {
  const { endpoint, verb, SUCCESS } = answer.apiAction;
  const [, decider] = DECISION.exec(endpoint) ?? [];
  const [, writer, kind] = (verb === 'POST' && OPINION.exec(endpoint)) || [];
  let data: unknown;
  if (decider) {
    const address = answer.requestData as ApplicationAddress;
    data = ifChanged(yield* findApplication(decider as Side, address), answer.apiAction);
  } else if (writer) data = yield* findOpinion(writer as Side, kind as keyof typeof FIELDS, answer);
  else if (DATES.test(endpoint)) data = yield* findDates(answer);
  else if (!isRefusal(answer)) {
    const load = settingLoads.get(endpoint);
    if (load) yield* request(load({ forceReload: true, suppressError: true }));
  }
  if (!data) return answer;
  const arrived: ApiDone = { ...answer, data, status: SUCCESS, statusCode: 200 };
  yield* put({ ...arrived, type: SUCCESS });
  return arrived;
}
