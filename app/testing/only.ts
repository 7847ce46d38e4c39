/** An action's creator, or a type string such as `{ type: settings.account.load.REQUESTED }`. */
export type Like<Action> = ((payload: never) => Action) | { type: string };

/** Those of the dispatched actions that are of one kind, oldest first. */
export function only<Action extends { type: string }>(seen: readonly { type: string }[], like: Like<Action>) {
  const { type } = typeof like === 'function' ? like({} as never) : like;
  return seen.filter((action) => action.type === type) as Action[];
}
