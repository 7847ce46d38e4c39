import type { ApiDone } from '../../../actions/actionTypes';
import { isSuccess } from '../../../actions/requests/request';
import { markInboxStale } from '../inbox';
import { ownerAfterEffects } from './owner';
import { sitterAfterEffects } from './sitter';
import type { AfterEffect, ChangeDone } from './steps';

const afterEffects = { ...ownerAfterEffects, ...sitterAfterEffects };

/** Runs after every change, unless the sender set `noop` in the data and handles the result itself. */
export function* runAfterEffect(done: ApiDone) {
  if (done.requestData.noop) return;
  const effect: AfterEffect | undefined = afterEffects[done.type];
  if (done.isInDoubt || (isSuccess(done) && effect && !effect.isInboxUnaffected)) yield* markInboxStale();
  if (!isSuccess(done) || !effect) return;
  for (const step of effect.success) yield* step(done as ChangeDone<never, never>);
}
