import type { Action } from 'redux';
import { stdChannel } from 'redux-saga';
import { put } from 'typed-redux-saga';
import { crashReporter } from '../../platform/crashReporter';

/** For an error that no task caught: the app goes on, and the developers hear of it. */
export function reportError(error: unknown): void {
  console.error(error);
  crashReporter.captureException(error);
}

/** For the actions that end something: a reducer that fails on one must not stop the workflows as well. */
export function* putSafely(action: Action) {
  try {
    yield* put(action);
  } catch (error) {
    reportError(error);
  }
}

/**
 * What the workflows hear the actions by. A pattern that throws matches nothing, and is reported: it would else fail whoever
 * has dispatched the action, and keep it from all who wait behind.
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
