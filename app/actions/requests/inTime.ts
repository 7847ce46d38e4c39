import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';

/** In ms. Whoever has sent a change without a clear answer waits for the look at what became of it as well. */
const PATIENCE = 6000;

/** What the steps have learnt, or nothing when that takes too long. */
export function* inTime<Learnt>(steps: () => SagaGenerator<Learnt>) {
  const { learnt } = yield* race({ learnt: call(steps), late: delay(PATIENCE) });
  return learnt;
}
