import type { Action } from 'redux';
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
