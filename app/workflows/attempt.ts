import { call } from 'typed-redux-saga';
import { reportError } from '../actions/requests/reportError';

/** For a step that may fail without holding up its task, such as a provider's sign-out: the failure is reported. */
export function* attempt(step: () => unknown) {
  try {
    yield* call(step);
  } catch (error) {
    reportError(error);
  }
}
