import { call, race, take } from 'typed-redux-saga';
import { actionsSettings } from '../actions';

/**
 * Also dispatched when support staff begin to work as a customer, and when they return to their own account: each time, another
 * member is signed in afterwards.
 */
const LOGOUT = actionsSettings.app.logout.REQUEST;

export const isLogout = ({ type }: { type: string }) => type === LOGOUT;

/** Other files fork this as `memberSession`: while that task is running, the same member is signed in. */
export function* waitForLogout() {
  yield* take(LOGOUT);
}

/** Runs the steps, and cancels them if the member logs out. Returns whether that has happened. */
export function* runUntilLogout(steps: () => Generator<unknown, unknown, unknown>) {
  const { loggedOut } = yield* race({ end: call(steps), loggedOut: take(LOGOUT) });
  return loggedOut !== undefined;
}

/** Marks the DONE of a request or task that a logout has ended. It only resolves callers: tasks and the store ignore it. */
export const FOR_LOGGED_OUT_MEMBER = { isForLoggedOutMember: true } as const;

export const isForLoggedOutMember = (action: object) => 'isForLoggedOutMember' in action;
