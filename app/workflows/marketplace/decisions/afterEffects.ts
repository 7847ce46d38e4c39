import type { ApiDone } from '../../../actions/actionTypes';
import { markInboxStale } from '../inbox';
import { ownerAfterEffects } from './owner';
import { sitterAfterEffects } from './sitter';
import { type AfterEffect, type Answer, sayRefusal } from './steps';

const afterEffects = { ...ownerAfterEffects, ...sitterAfterEffects };

function outcomeOf({ status, apiAction }: ApiDone) {
  if (status === apiAction.SUCCESS) return 'success';
  return status === apiAction.FAILURE ? 'failure' : 'error';
}

/** `noop` in the request's data says that its sender does all that follows. */
export function* runAfterEffect(answer: ApiDone) {
  const effect: AfterEffect | undefined = afterEffects[answer.type];
  if (!effect || answer.requestData.noop) return;
  const outcome = outcomeOf(answer);
  if (outcome === 'success' && !effect.isPrivate) yield* markInboxStale();
  const steps = { failure: [sayRefusal], ...effect };
  for (const step of [...(steps[outcome] ?? []), ...(steps.always ?? [])]) {
    yield* step(answer as Answer<never, never>);
  }
}
