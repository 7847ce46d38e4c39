import type { ApiDone } from '../../../actions/actionTypes';
import { isRefusal, isSuccess } from '../../../actions/requests/request';
import { sayRefusal } from '../../changes/refusals';
import { markInboxStale } from '../inbox';
import { ownerAfterEffects } from './owner';
import { sitterAfterEffects } from './sitter';
import type { AfterEffect, Answer } from './steps';

const afterEffects = { ...ownerAfterEffects, ...sitterAfterEffects };

/**
 * Follows every change. A refusal is told unless its row says why not; of a change that nobody answered the shell tells.
 * `noop` in the request's data says that its sender does all that follows.
 */
export function* runAfterEffect(answer: ApiDone) {
  if (answer.requestData.noop) return;
  const { silent, toldBy } = answer.apiAction;
  const effect: AfterEffect | undefined = afterEffects[answer.type];
  if (isRefusal(answer) && !silent && !toldBy) yield* sayRefusal(answer);
  if (answer.isInDoubt || (isSuccess(answer) && effect && !effect.isPrivate)) yield* markInboxStale();
  if (!isSuccess(answer) || !effect) return;
  for (const step of effect.success) yield* step(answer as Answer<never, never>);
}
