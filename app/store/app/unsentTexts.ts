import { type actions, actionsSettings } from '../../actions/actions';
import { type Handlers, whenAny } from '../slice';

const { forgetMember, logout } = actionsSettings.app;

export type Leaving = ReturnType<typeof actions.app.forgetMember>;

export const mayStay = (
  writerId: string,
  { type, sessionEnded, data: { nextMemberId = writerId } }: Leaving,
) => (type === logout.REQUEST ? sessionEnded === true : writerId === nextMemberId);

/**
 * For every slice of texts that no server has a copy of. They go only with their writer's own logout, or when somebody
 * else signs in: they outlast a session that ends by itself, and a sign-in that never learns whose it is.
 */
export const keepForWriter = <State>(
  keep: (held: State, mayStay: (writerId: string) => boolean, action: Leaving) => State,
): Handlers<State> =>
  whenAny([logout.REQUEST, forgetMember.REQUEST], (held, action: Leaving) =>
    keep(held, (writerId) => mayStay(writerId, action), action),
  );
