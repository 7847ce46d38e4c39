/**
 * A slice is a table from type string to handler:
 * `createSlice(initialState, { [settings.owner.loadListing.SUCCESS]: (state, { data }: ApiSuccess<Listing>) => … })`;
 * `whenAny([types], handler)` gives several types one handler. Logout brings every slice back to its initial state
 * unless its table answers logout itself; `forgetMember` does the same.
 */
import type { Reducer, UnknownAction } from 'redux';
import { actionsSettings } from '../actions/actions';

/** All that every action has; a handler names the form it reads, such as `ApiSuccess<Listing>`. */
export interface StoreAction {
  type: string;
}

export type StoreReducer<State> = Reducer<State, UnknownAction>;

/** Written as a method so that a handler may ask for a narrower action: its type string decides the form. */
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

/** A tree whose root answers some actions itself; those never reach the slices below it. */
export function withRootHandlers<State>(
  handlers: Handlers<State>,
  slices: StoreReducer<State>,
): StoreReducer<State> {
  return (state, action) => {
    const handler = handlers[action.type];
    return handler ? handler(state ?? slices(undefined, action), action) : slices(state, action);
  };
}
