import { call, race, take } from 'typed-redux-saga';
import { actionsSettings } from '../actions';

/** Staff, too, come to a customer and leave them through a logout. */
const LOGOUT = actionsSettings.app.logout.REQUEST;

export const isLogout = ({ type }: { type: string }) => type === LOGOUT;

/** Forked, it is the member's `presence`: it runs until they leave. */
export function* waitForLogout() {
  yield* take(LOGOUT);
}

/** Runs the steps until the member leaves; tells whether they were cut short. */
export function* runUntilLogout(steps: () => Generator<unknown, unknown, unknown>) {
  const { loggedOut } = yield* race({ end: call(steps), loggedOut: take(LOGOUT) });
  return loggedOut !== undefined;
}

/** Marks a DONE that only releases whoever waits for it: no task starts on it, and the store keeps no trace. */
export const FOR_LOGGED_OUT_MEMBER = { isForLoggedOutMember: true } as const;

export const isForLoggedOutMember = (action: object) => 'isForLoggedOutMember' in action;
