/**
 * Replies may arrive in any order, but a list must show the reply to the latest request. `fillsList` in a row names that list.
 * A request for its first page supersedes all earlier requests for the same list, whose replies are then not stored. With
 * `keepsPages`, requests for further pages stay valid.
 */
import { take } from 'typed-redux-saga';
import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { ApiAction, ApiDone } from '../actionTypes';
import { comparisonKey } from './comparisonKey';

type RequestIdentity = Pick<ApiDone, 'action' | 'apiAction' | 'actionKey'>;

const listOf = ({ action, apiAction: settings }: RequestIdentity) =>
  `${settings.fillsList}:${action.data.searchType ?? DEFAULT_SEARCH_TYPE}`;

const isFurtherPage = ({ action: { data } }: RequestIdentity) =>
  Boolean(data.startingAfter) || Number(data.page) > 1;

const hasStatus =
  (...statuses: readonly ('REQUESTED' | 'SUCCESS' | 'DONE')[]) =>
  (action: { type: unknown }): action is RequestIdentity & { type: string } =>
    statuses.some((status) => action.type === (action as Partial<RequestIdentity>).apiAction?.[status]);

const queryKeyOf = ({ action }: RequestIdentity) => comparisonKey(action.data, action.filters);

/** For loads without `fillsList`, which are superseded once a later identical request has succeeded. */
function* collectNewerReplies(request: RequestIdentity, supersededBy: string[], repeatedBy: Set<ApiAction>) {
  while (true) {
    const { type, ...other } = yield* take(hasStatus('REQUESTED', 'SUCCESS', 'DONE'));
    if (other.actionKey !== request.actionKey || queryKeyOf(other) !== queryKeyOf(request)) continue;
    if (type === request.apiAction.REQUESTED) repeatedBy.add(other.action);
    else if (type === request.apiAction.DONE) repeatedBy.delete(other.action);
    else if (repeatedBy.has(other.action)) supersededBy.push(other.actionKey);
  }
}

/**
 * Runs until it is cancelled, and adds the status key of every request that supersedes this one to `supersededBy`. For loads without
 * `fillsList`, `repeatedBy` contains the later identical loads that are in flight.
 */
export function* collectSupersedingRequests(
  request: RequestIdentity,
  supersededBy: string[],
  repeatedBy: Set<ApiAction>,
) {
  const { fillsList, keepsPages, verb } = request.apiAction;
  if (!fillsList)
    return verb === 'GET' ? yield* collectNewerReplies(request, supersededBy, repeatedBy) : undefined;
  if (keepsPages && isFurtherPage(request)) return;
  while (true) {
    const later = yield* take(hasStatus('REQUESTED'));
    if (listOf(later) === listOf(request) && !isFurtherPage(later)) supersededBy.push(later.actionKey);
  }
}

/** Whether a later request has superseded this one. A task then stops, because the later request's task does the rest. */
export const isReplySuperseded = (done: ApiDone<unknown> | null) => done?.supersededBy !== undefined;
