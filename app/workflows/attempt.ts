import { call } from 'typed-redux-saga';
import { reportError } from '../actions/requests/reportError';

/** Runs a step whose failure must not stop its task, such as a provider's sign-out. An error is only reported. */
export function* attempt(step: () => unknown) {
  try {
    yield* call(step);
  } catch (error) {
    reportError(error);
  }
}
