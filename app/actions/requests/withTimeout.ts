import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';

/**
 * In ms. So long the member waits for what the next step is only better with, such as a look at what became of a change.
 * For the answer itself they wait `ApiConfig.timeout`.
 */
const TIMEOUT = 6000;

/** What the steps have learnt, or nothing when that takes too long. */
export function* withTimeout<Result>(steps: () => SagaGenerator<Result>) {
  const { result } = yield* race({ result: call(steps), late: delay(TIMEOUT) });
  return result;
}
