import { ApiConfig, v3ApiUrl } from '../config/ApiConfig';
import type { Id } from '../model/records/common';
import type { ActionOptions } from './actionTypes';
import {
  ACTIONS_CONFIG_CACHE,
  type ActionModule,
  type ActionPayload,
  type ApiAction,
  type ApiActionSettings,
  AVAILABLE_ACTION_STATUSES,
  type Change,
  type RowOptions,
  type Verb,
} from './actionTypes';
import { createLazily, typesOf } from './createLazily';

export const HTTP_VERB_MAPPING = { LOAD: 'GET', UPDATE: 'PUT', CREATE: 'POST', REMOVE: 'DELETE' } as const;
type PlainAction = keyof typeof HTTP_VERB_MAPPING;

/**
 * The first two elements are parts of the action's type. LOAD, CREATE, UPDATE and REMOVE determine the HTTP verb; for any other
 * action the options name it. The URL is below "/api/v3/" unless it begins with "/". A name between colons is filled from the
 * action's data.
 */
export type ApiActionRow =
  | readonly [module: string, action: PlainAction, endpoint: string, options?: RowOptions]
  | readonly [module: string, action: string, endpoint: string, options: RowOptions & { verb: Verb }];

type Rows = Readonly<Record<string, ApiActionRow>>;

type Unused = { readonly isUnused: true };
const UNUSED = new WeakSet<ApiActionRow>();

/**
 * Marks server actions that the app doesn't send. They are the last rows of a table. Changes among them have no creator: to use
 * one, move its row up to the others, so that `everyChange.test.ts` tests it.
 */
export function unusedRows<const Table extends Rows>(rows: Table) {
  for (const row of Object.values(rows)) UNUSED.add(row);
  return rows as { readonly [Name in keyof Table]: Table[Name] & Unused };
}

type FieldOf<Row> = Row extends readonly [string, string, string, { fields: readonly (infer Field)[] }]
  ? Field & string
  : never;

type NamesIn<Endpoint> = Endpoint extends `${string}:${infer Name}:${infer Rest}`
  ? Name | NamesIn<Rest>
  : never;

export type ApiActionCreator<Action = ApiAction> = (payload?: ActionPayload) => Action;

type ActionOf<Row> = Row extends readonly [string, 'LOAD', ...unknown[]] ? ApiAction : ApiAction & Change;

/** Leaves out unused changes, so that no untested change is sent. Unused loads stay, because tests send them. */
type SentName<Name, Row> = Row extends readonly [string, 'LOAD', ...unknown[]]
  ? Name
  : Row extends Unused
    ? never
    : Name;

/** The data must have all names of the row's URL. It may have any other fields as well. */
type CreatorOf<Name extends string, Action> = [Name] extends [never]
  ? ApiActionCreator<Action>
  : <Data extends object>(payload: ActionOptions & { data: Data & Record<Name, Id> }) => Action;

export function generateOptionalFieldsEnum(names: readonly string[] = []) {
  const fields: Record<string, number> = {};
  const enums: Record<number, string> = {};
  names.forEach((name, position) => {
    const bit = 2 ** position;
    fields[name] = bit;
    enums[bit] = name;
  });
  return { fields, enums };
}

function settingsOf(
  [module, action, path, options = {}]: ApiActionRow,
  isUnused: boolean,
): ApiActionSettings {
  const { fields: names, affectedPath, ...rest } = options;
  const { fields, enums } = generateOptionalFieldsEnum(names);
  return {
    module: module as ActionModule,
    action,
    endpoint: path.startsWith('/') ? path : v3ApiUrl + path,
    fields,
    fieldsEnums: enums,
    affectedPath: affectedPath && (affectedPath.startsWith('/') ? affectedPath : v3ApiUrl + affectedPath),
    isUnused,
    verb: 'verb' in options ? options.verb : HTTP_VERB_MAPPING[action as PlainAction],
    // The spreads come last, because adding fields to a spread object is slow, and reducers need many rows at every start.
    ...typesOf(AVAILABLE_ACTION_STATUSES, ApiConfig.actionsPrefix, module, action),
    ...rest,
  };
}

function generateApiAction(row: ApiActionRow) {
  const settings = settingsOf(row, UNUSED.has(row));
  ACTIONS_CONFIG_CACHE.set(settings.REQUEST, settings);

  const { forcedData, defaultData } = settings;
  const create: ApiActionCreator = (payload) => ({
    ...payload,
    ...(settings.verb !== 'GET' && { isServerChange: true }),
    type: settings.REQUEST,
    data: { ...defaultData, ...payload?.data, ...forcedData },
  });
  return { create, settings };
}

/** The action creators and the settings of a table, both under the rows' names. */
export function generateApiActions<const Table extends Rows>(rows: Table) {
  return createLazily(rows, generateApiAction) as {
    actions: {
      readonly [Name in keyof Table as SentName<Name, Table[Name]>]: CreatorOf<
        NamesIn<Table[Name][2]>,
        ActionOf<Table[Name]>
      >;
    };
    settings: { readonly [Name in keyof Table]: ApiActionSettings<FieldOf<Table[Name]>> };
  };
}
