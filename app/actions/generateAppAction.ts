import {
  type ActionModule,
  type ActionOptions,
  type ActionPayload,
  APP_ACTION_STATUSES,
  type AppAction,
  type AppActionSettings,
  type Change,
  isChange,
} from './actionTypes';
import { createLazily, typesOf } from './createLazily';

/** The type of every app action begins with this. */
export const APP_ACTIONS_PREFIX = '@KWK_APP';

type TypedData<Data> = { readonly data?: Data };
type TypedChange<Data> = TypedData<Data> & Change;

/** Declares the type of an action's `data` for the compiler: `['APP', 'SHOW_TOAST', withData<{ message: string }>()]`. */
export const withData = <Data extends object>(): TypedData<Data> => ({});

/**
 * Declares the type of `data`, like `withData`, for an action whose task changes something at the server. Without a type, the
 * action has no data. If it is dispatched again with the same data while the task is running, no second task starts, and both
 * callers get the same DONE.
 */
export const asChange = <Data extends object = Record<string, undefined>>(): TypedChange<NoInfer<Data>> => ({
  isServerChange: true,
});

export type AppActionRow = readonly [module: string, action: string, data?: TypedData<object>];

type AppActionCreator<Action = AppAction> = (payload?: ActionPayload) => Action;

type Creator<Data, Action> =
  Partial<Data> extends Data
    ? (payload?: ActionOptions & { data?: Data }) => Action
    : (payload: ActionOptions & { data: Data }) => Action;

type CreatorOf<Row> = Row extends readonly [string, string, TypedChange<infer Data>]
  ? Creator<Data, AppAction<Data> & Change>
  : Row extends readonly [string, string, TypedData<infer Data>]
    ? Creator<Data, AppAction<Data>>
    : AppActionCreator;

function generateAppAction([module, action, data]: AppActionRow) {
  const statuses = typesOf(APP_ACTION_STATUSES, APP_ACTIONS_PREFIX, module, action);
  const settings: AppActionSettings = { module: module as ActionModule, action, ...statuses };

  const create: AppActionCreator = (payload) => ({
    type: statuses.REQUEST,
    statuses,
    module,
    action,
    ...(data && isChange(data) && { isServerChange: true }),
    ...payload,
    data: { ...payload?.data },
  });
  return { create, settings };
}

/** The action creators and the settings of a table, both under the rows' names. */
export function generateAppActions<const Rows extends Readonly<Record<string, AppActionRow>>>(rows: Rows) {
  return createLazily(rows, generateAppAction) as {
    actions: { readonly [Name in keyof Rows]: CreatorOf<Rows[Name]> };
    settings: { readonly [Name in keyof Rows]: AppActionSettings };
  };
}
