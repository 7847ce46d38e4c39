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
 * Module word, action word, URL, options. The URL stands below "/api/v3/" unless it begins with "/"; a name
 * between colons is filled from the action's data. An action word of its own names its verb.
 */
export type ApiActionRow =
  | readonly [module: string, action: PlainAction, endpoint: string, options?: RowOptions]
  | readonly [module: string, action: string, endpoint: string, options: RowOptions & { verb: Verb }];

type Rows = Readonly<Record<string, ApiActionRow>>;

type Unused = { readonly isUnused: true };
const UNUSED = new WeakSet<ApiActionRow>();

/**
 * The server offers these, and nothing sends them: they stand last in their table. Changes among them have no creator:
 * whoever needs one moves its row up to the others, where `everyChange.test.ts` tries it.
 */
export function unusedRows<const Offered extends Rows>(rows: Offered) {
  for (const row of Object.values(rows)) UNUSED.add(row);
  return rows as { readonly [Name in keyof Offered]: Offered[Name] & Unused };
}

type FieldOf<Row> = Row extends readonly [string, string, string, { fields: readonly (infer Field)[] }]
  ? Field & string
  : never;

type NamesIn<Endpoint> = Endpoint extends `${string}:${infer Name}:${infer Rest}`
  ? Name | NamesIn<Rest>
  : never;

export type ApiActionCreator<Action = ApiAction> = (payload?: ActionPayload) => Action;

type ActionOf<Row> = Row extends readonly [string, 'LOAD', ...unknown[]] ? ApiAction : ApiAction & Change;

/** Tests may ask for whatever the server offers, and nobody changes anything that isn't tried. */
type SentName<Name, Row> = Row extends readonly [string, 'LOAD', ...unknown[]]
  ? Name
  : Row extends Unused
    ? never
    : Name;

/** The names in a row's address must stand in the data; whatever else it holds is the caller's affair. */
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
    // Last of all: reducers ask for hundreds of rows at every start, and adding to a spread object is slow.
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
    ...(settings.verb !== 'GET' && { sends: true }),
    type: settings.REQUEST,
    data: { ...defaultData, ...payload?.data, ...forcedData },
  });
  return { create, settings };
}

/** A resource's action creators and their settings, both under the rows' names. */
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
