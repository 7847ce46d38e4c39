import { call, race, take } from 'typed-redux-saga';
import { actionsSettings } from '../actions';

/** Staff, too, come to a customer and leave them through a logout. */
const MEMBER_LEAVES = actionsSettings.app.logout.REQUEST;

export const isLeaving = ({ type }: { type: string }) => type === MEMBER_LEAVES;

/** Forked, it is the member's `presence`: it runs until they leave. */
export function* waitUntilMemberLeaves() {
  yield* take(MEMBER_LEAVES);
}

/** Runs the steps until the member leaves; tells whether they were cut short. */
export function* isCutShort(steps: () => Generator<unknown, unknown, unknown>) {
  const { left } = yield* race({ end: call(steps), left: take(MEMBER_LEAVES) });
  return left !== undefined;
}

/** Marks a DONE that only releases whoever waits for it: no task starts on it, and the store keeps no trace. */
export const FOR_FORMER_MEMBER = { isForFormerMember: true } as const;

export const isForFormerMember = (action: object) => 'isForFormerMember' in action;
