/**
 * Answers come in any order, and a list must show the one to the question asked last. So where a row names the list
 * that its answer fills, a later request for that list outdates all earlier ones. Further pages go with them, unless the
 * list keeps those.
 */
import { take } from 'typed-redux-saga';
import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { ApiAction, ApiDone } from '../actionTypes';
import { comparisonKey } from './comparisonKey';

type RequestIdentity = Pick<ApiDone, 'action' | 'apiAction' | 'actionKey'>;

const listOf = ({ action, apiAction }: RequestIdentity) =>
  `${apiAction.fillsList}:${action.data.searchType ?? action.data.contactId ?? DEFAULT_SEARCH_TYPE}`;

const isFurtherPage = ({ action: { data } }: RequestIdentity) =>
  Boolean(data.startingAfter) || Number(data.page) > 1;

const hasStatus =
  (...words: readonly ('REQUESTED' | 'SUCCESS')[]) =>
  (action: { type: unknown }): action is RequestIdentity & { type: string } =>
    words.some((word) => action.type === (action as Partial<RequestIdentity>).apiAction?.[word]);

const queryKeyOf = ({ action }: RequestIdentity) => comparisonKey(action.data, action.filters);

/** Whatever fills no list is outdated once a later request for the same has brought it. */
function* collectNewerReplies(request: RequestIdentity, keys: string[]) {
  const later = new Set<ApiAction>();
  while (true) {
    const { type, ...other } = yield* take(hasStatus('REQUESTED', 'SUCCESS'));
    if (other.actionKey !== request.actionKey || queryKeyOf(other) !== queryKeyOf(request)) continue;
    if (type === request.apiAction.REQUESTED) later.add(other.action);
    else if (later.has(other.action)) keys.push(other.actionKey);
  }
}

/** Until it is cancelled, adds the status key of every request that outdates this one. */
export function* collectSupersedingRequests(request: RequestIdentity, keys: string[]) {
  const { fillsList, keepsPages, verb } = request.apiAction;
  if (!fillsList) return verb === 'GET' ? yield* collectNewerReplies(request, keys) : undefined;
  if (keepsPages && isFurtherPage(request)) return;
  while (true) {
    const later = yield* take(hasStatus('REQUESTED'));
    if (listOf(later) === listOf(request) && !isFurtherPage(later)) keys.push(later.actionKey);
  }
}

/** Its task should build nothing on such an answer: the task of the later request does. */
export const isReplySuperseded = (done: ApiDone<unknown> | null) => done?.supersededBy !== undefined;
