import type { Action } from 'redux';
import { stdChannel } from 'redux-saga';
import { put } from 'typed-redux-saga';
import { crashReporter } from '../../platform/crashReporter';

/** Reports an error after which the app goes on, in the console and to the crash reporter. */
export function reportError(error: unknown): void {
  console.error(error);
  crashReporter.captureException(error);
}

/** Dispatches an action and reports the error if a reducer throws. For actions such as a DONE, whose sender must go on. */
export function* putSafely(action: Action) {
  try {
    yield* put(action);
  } catch (error) {
    reportError(error);
  }
}

/**
 * The saga channel through which workflows receive actions. A `take` pattern that throws is reported, and matches nothing.
 * Otherwise the dispatch would fail, and the other takers would miss the action.
 */
export function createSafeChannel() {
  const channel = stdChannel<Action>();
  const { take } = channel;
  channel.take = (taker, matches) =>
    take(taker, (action) => {
      try {
        return matches ? matches(action) : true;
      } catch (error) {
        reportError(error);
        return false;
      }
    });
  return channel;
}
