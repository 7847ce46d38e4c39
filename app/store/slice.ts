/**
 * A slice is a reducer made from a table of action types and their handlers:
 * `createSlice(initialState, { [settings.owner.loadListing.SUCCESS]: (state, { data }: ApiSuccess<Listing>) => … })`.
 * `whenAny([types], handler)` uses one handler for several types. A logout resets every slice to its initial state, unless the
 * table has a handler for the logout. The action `forgetMember`, which deletes a member's data but keeps the session, is
 * handled like a logout, unless the table has a handler for it.
 */
import type { Reducer, UnknownAction } from 'redux';
import { actionsSettings } from '../actions/actions';

/** The only field that every action has. A handler declares the action that it expects, such as `ApiSuccess<Listing>`. */
export interface StoreAction {
  type: string;
}

export type StoreReducer<State> = Reducer<State, UnknownAction>;

/**
 * Declared as a method, because TypeScript then accepts handlers for a narrower action. The table's key guarantees that the
 * handler gets such an action.
 */
type Handler<State> = { handle(state: State, action: StoreAction): State }['handle'];
export type Handlers<State> = Readonly<Record<string, Handler<State>>>;

const { logout, forgetMember } = actionsSettings.app;

export function createSlice<State>(
  initialState: State,
  handlers: Handlers<NoInfer<State>>,
): StoreReducer<State> {
  const reset = handlers[logout.REQUEST] ?? (() => initialState);
  const table: Handlers<State> = { [logout.REQUEST]: reset, [forgetMember.REQUEST]: reset, ...handlers };
  return (state = initialState, action) => {
    const handler = table[action.type];
    return handler ? handler(state, action) : state;
  };
}

/** The same handler under each of the types: `...whenAny([load.SUCCESS, update.SUCCESS], merge)`. */
export const whenAny = <State>(types: readonly string[], handler: Handler<State>): Handlers<State> =>
  Object.fromEntries(types.map((type) => [type, handler]));

/** A reducer of a whole tree that handles some actions itself. These actions don't reach the slices of the tree. */
export function withRootHandlers<State>(
  handlers: Handlers<State>,
  slices: StoreReducer<State>,
): StoreReducer<State> {
  return (state, action) => {
    const handler = handlers[action.type];
    return handler ? handler(state ?? slices(undefined, action), action) : slices(state, action);
  };
}
