import type { ApiDone } from '../../actions/actionTypes';
import { ownerAfterEffects } from '../marketplace/decisions/owner';
import { sitterAfterEffects } from '../marketplace/decisions/sitter';
import type { AfterEffect, Answer } from '../marketplace/decisions/steps';
import { markInboxStale } from '../marketplace/inbox';
import { sayRefusal } from './refusals';

const afterEffects = { ...ownerAfterEffects, ...sitterAfterEffects };

function outcomeOf({ status, apiAction }: ApiDone) {
  if (status === apiAction.SUCCESS) return 'success';
  return status === apiAction.FAILURE ? 'failure' : 'error';
}

/**
 * Follows every change. A refusal is told unless its row says why not, or its after-effect has other words; of a change
 * that nobody answered the shell tells. `noop` in the request's data says that its sender does all that follows.
 */
export function* runAfterEffect(answer: ApiDone) {
  if (answer.requestData.noop) return;
  const effect: AfterEffect | undefined = afterEffects[answer.type];
  const outcome = outcomeOf(answer);
  if (effect && outcome === 'success' && !effect.isPrivate) yield* markInboxStale();
  const { silent, toldBy } = answer.apiAction;
  const steps = { ...(!silent && !toldBy && { failure: [sayRefusal] }), ...effect };
  for (const step of [...(steps[outcome] ?? []), ...(steps.always ?? [])]) {
    yield* step(answer as Answer<never, never>);
  }
}
