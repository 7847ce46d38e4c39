import {
  type ActionPayload,
  APP_ACTION_STATUSES,
  type AppAction,
  type AppActionSettings,
  type AppStatus,
} from './actionTypes';

/** Begins the type of every action that the client handles itself. */
export const APP_ACTIONS_PREFIX = '@KWK_APP';

export type AppActionRow = readonly [module: string, action: string];

export type AppActionCreator = (payload?: ActionPayload) => AppAction;

function generateAppAction([module, action]: AppActionRow) {
  const statuses = Object.fromEntries(
    APP_ACTION_STATUSES.map((status) => [status, `${APP_ACTIONS_PREFIX}/${module}/${action}/$${status}$`]),
  ) as Record<AppStatus, string>;
  const settings: AppActionSettings = { ...statuses, module, action };

  const create: AppActionCreator = (payload) => ({
    type: statuses.REQUEST,
    statuses,
    module,
    action,
    ...payload,
    data: { ...payload?.data },
  });
  return { create, settings };
}

/** Turns a group's rows into its action creators and their settings, both under the rows' names. */
export function generateAppActions<const Rows extends Readonly<Record<string, AppActionRow>>>(rows: Rows) {
  const generated = Object.entries(rows).map(([name, row]) => ({ name, ...generateAppAction(row) }));
  return {
    actions: Object.fromEntries(generated.map(({ name, create }) => [name, create])) as {
      readonly [Name in keyof Rows]: AppActionCreator;
    },
    settings: Object.fromEntries(generated.map(({ name, settings }) => [name, settings])) as {
      readonly [Name in keyof Rows]: AppActionSettings;
    },
  };
}
