import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';

/**
 * In ms. How long the member waits for loads that are useful but not essential, such as a delivery check. The timeout of a
 * single request is `ApiConfig.timeout`.
 */
const TIMEOUT = 6000;

/** Returns the result of the steps, or cancels them and returns undefined if they take too long. */
export function* withTimeout<Result>(steps: () => SagaGenerator<Result>) {
  const { result } = yield* race({ result: call(steps), late: delay(TIMEOUT) });
  return result;
}
