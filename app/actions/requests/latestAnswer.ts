/**
 * Answers come in any order, and a list must show the one to the question asked last. So where a row names the list
 * that its answer fills, a later request for that list outdates all earlier ones. Further pages go with them, unless the
 * list keeps those.
 */
import { take } from 'typed-redux-saga';
import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { ApiAction, ApiDone } from '../actionTypes';
import { inWriting } from './inWriting';

type Request = Pick<ApiDone, 'action' | 'apiAction' | 'actionKey'>;

const listOf = ({ action, apiAction }: Request) =>
  `${apiAction.answerFills}:${action.data.searchType ?? action.data.contactId ?? DEFAULT_SEARCH_TYPE}`;

const isFurtherPage = ({ action: { data } }: Request) => Boolean(data.startingAfter) || Number(data.page) > 1;

const isStatus =
  (...words: readonly ('REQUESTED' | 'SUCCESS')[]) =>
  (action: { type: unknown }): action is Request & { type: string } =>
    words.some((word) => action.type === (action as Partial<Request>).apiAction?.[word]);

const askedFor = ({ action }: Request) => inWriting(action.data, action.filters);

/** Whatever fills no list is outdated once a later request for the same has brought it. */
function* collectNewerAnswers(request: Request, keys: string[]) {
  const later = new Set<ApiAction>();
  while (true) {
    const { type, ...other } = yield* take(isStatus('REQUESTED', 'SUCCESS'));
    if (other.actionKey !== request.actionKey || askedFor(other) !== askedFor(request)) continue;
    if (type === request.apiAction.REQUESTED) later.add(other.action);
    else if (later.has(other.action)) keys.push(other.actionKey);
  }
}

/** Until it is cancelled, adds the status key of every request that outdates this one. */
export function* collectSuccessors(request: Request, keys: string[]) {
  const { answerFills, keepsPages, verb } = request.apiAction;
  if (!answerFills) return verb === 'GET' ? yield* collectNewerAnswers(request, keys) : undefined;
  if (keepsPages && isFurtherPage(request)) return;
  while (true) {
    const later = yield* take(isStatus('REQUESTED'));
    if (listOf(later) === listOf(request) && !isFurtherPage(later)) keys.push(later.actionKey);
  }
}

/** Its task should build nothing on such an answer: the task of the later request does. */
export const isOutdated = (done: ApiDone<unknown> | null) => done?.outdatedBy !== undefined;
