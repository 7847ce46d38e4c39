import type { ApiDone } from '../../../actions/actionTypes';
import { isSuccess } from '../../../actions/requests/request';
import { markInboxStale } from '../inbox';
import { ownerAfterEffects } from './owner';
import { sitterAfterEffects } from './sitter';
import type { AfterEffect, Answer } from './steps';

const afterEffects = { ...ownerAfterEffects, ...sitterAfterEffects };

/** Follows every change, unless `noop` in the request's data says that its sender does all that follows. */
export function* runAfterEffect(answer: ApiDone) {
  if (answer.requestData.noop) return;
  const effect: AfterEffect | undefined = afterEffects[answer.type];
  if (answer.isUnheard || (isSuccess(answer) && effect && !effect.isPrivate)) yield* markInboxStale();
  if (!isSuccess(answer) || !effect) return;
  for (const step of effect.success) yield* step(answer as Answer<never, never>);
}
