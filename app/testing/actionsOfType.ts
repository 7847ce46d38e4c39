/** An action creator, or an object with a type, such as `{ type: settings.account.load.REQUESTED }`. */
export type ActionKind<Action> = ((payload: never) => Action) | { type: string };

/** The dispatched actions of this type, oldest first. */
export function actionsOfType<Action extends { type: string }>(
  seen: readonly { type: string }[],
  kind: ActionKind<Action>,
) {
  const { type } = typeof kind === 'function' ? kind({} as never) : kind;
  return seen.filter((action) => action.type === type) as Action[];
}
