import { ApiConfig, type Validity, v3ApiUrl } from '../config/ApiConfig';
import type { Id } from '../model/records/common';
import type { ActionOptions } from './actionTypes';
import {
  ACTIONS_CONFIG_CACHE,
  type ActionPayload,
  type AnswerKind,
  type ApiAction,
  type ApiActionSettings,
  AVAILABLE_ACTION_STATUSES,
  type Change,
  type KeyGenerator,
  type ModuleWord,
  type Trace,
  type Verb,
  type WholeRecord,
} from './actionTypes';
import { madeAtFirstUse, typesOf } from './madeAtFirstUse';

export const HTTP_VERB_MAPPING = { LOAD: 'GET', UPDATE: 'PUT', CREATE: 'POST', REMOVE: 'DELETE' } as const;
type PlainAction = keyof typeof HTTP_VERB_MAPPING;

interface RowOptions {
  /** Optional fields that a request may ask for. Their order fixes their bits. */
  fields?: readonly string[];
  /** Laid over the caller's data. */
  forcedData?: Readonly<Record<string, unknown>>;
  /** Laid under the caller's data. */
  defaultData?: Readonly<Record<string, unknown>>;
  /** The list is shown whole: one page after another is asked for, and all come as one answer. */
  allPages?: true;
  /** Of a load. Counts where the cache-time table has no entry for the module word. */
  dataValidTime?: Validity;
  keyGenerator?: KeyGenerator;
  /** The list that an answer replaces, one for each `searchType`: only the answer to the latest request counts. */
  answerFills?: string;
  /** Of that list: its further pages stay when the first comes again, and so do those on their way. */
  keepsPages?: boolean;
  /**
   * What this changes at the server, written like an address. Without it, a change changes its own address, and a load nothing;
   * but a thread is read by its load. Changes of the same go one after another, and loads that bring it are asked again
   * (`requests/overtaking.ts`). `:names:` are filled from the data.
   */
  changes?: string;
  /** Why the same change is sent again while it is under way: two equal ones are two. */
  mayRepeat?: string;
  /** Why nobody is told that the change has failed: members don't know of it. */
  silent?: string;
  /** What tells a refusal of the change in words of its own, in place of the general ones. */
  toldBy?: string;
  /** What tells whether a change without a clear answer has arrived, or a sentence why nothing does. */
  shownBy?: Trace | string;
  /**
   * The server takes the whole record, of which the sender names only the changes: the rest is what the phone holds when the
   * change goes out. The newest is asked for first, or an older copy would undo what was done meanwhile, here or by others.
   */
  wholeRecord?: WholeRecord;
  /** What the readers of the answer take, where the number of a GET's module word doesn't tell: `requests/checkAnswer.ts`. */
  answers?: AnswerKind;
  /** Lists hold such a record in a short form: it is all there only once this load has succeeded. */
  completesRecord?: boolean;
  /** Members may have none. That is an answer too, `null`, whether the server tells it by a refusal or by nothing. */
  mayBeNone?: true | 'but not by a refusal';
  /** An answer without this field ends as ERROR whatever its status code. */
  answerHolds?: 'id' | 'token';
}

/**
 * Module word, action word, URL, options. The URL stands below "/api/v3/" unless it begins with "/"; a name
 * between colons is filled from the action's data. An action word of its own names its verb.
 */
export type ApiActionRow =
  | readonly [module: string, action: PlainAction, endpoint: string, options?: RowOptions]
  | readonly [module: string, action: string, endpoint: string, options: RowOptions & { verb: Verb }];

type Rows = Readonly<Record<string, ApiActionRow>>;

type Unsent = { readonly isUnsent: true };
const UNSENT = new WeakSet<ApiActionRow>();

/**
 * The server offers these, and nothing sends them: they stand last in their table. Changes among them have no creator:
 * whoever needs one moves its row up to the others, where `everyChange.test.ts` tries it.
 */
export function unsent<const Offered extends Rows>(rows: Offered) {
  for (const row of Object.values(rows)) UNSENT.add(row);
  return rows as { readonly [Name in keyof Offered]: Offered[Name] & Unsent };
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
  : Row extends Unsent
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
  isUnsent: boolean,
): ApiActionSettings {
  const { dataValidTime, keyGenerator, answerFills, answerHolds, keepsPages } = options;
  const { fields, enums } = generateOptionalFieldsEnum(options.fields);
  return {
    module: module as ModuleWord,
    action,
    endpoint: path.startsWith('/') ? path : v3ApiUrl + path,
    dataValidTime,
    fields,
    keyGenerator,
    answers: options.answers,
    allPages: options.allPages,
    answerHolds,
    answerFills,
    keepsPages,
    changes:
      options.changes && (options.changes.startsWith('/') ? options.changes : v3ApiUrl + options.changes),
    forcedData: options.forcedData,
    mayRepeat: options.mayRepeat,
    silent: options.silent,
    toldBy: options.toldBy,
    shownBy: options.shownBy,
    wholeRecord: options.wholeRecord,
    completesRecord: options.completesRecord,
    mayBeNone: options.mayBeNone,
    isUnsent,
    fieldsEnums: enums,
    verb: 'verb' in options ? options.verb : HTTP_VERB_MAPPING[action as PlainAction],
    // Behind the others: reducers ask for hundreds of rows at every start, and adding to a spread object is slow.
    ...typesOf(AVAILABLE_ACTION_STATUSES, ApiConfig.actionsPrefix, module, action),
  };
}

function generateApiAction(row: ApiActionRow) {
  const settings = settingsOf(row, UNSENT.has(row));
  ACTIONS_CONFIG_CACHE.set(settings.REQUEST, settings);

  const { forcedData, defaultData } = row[3] ?? {};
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
  return madeAtFirstUse(rows, generateApiAction) as {
    actions: {
      readonly [Name in keyof Table as SentName<Name, Table[Name]>]: CreatorOf<
        NamesIn<Table[Name][2]>,
        ActionOf<Table[Name]>
      >;
    };
    settings: { readonly [Name in keyof Table]: ApiActionSettings<FieldOf<Table[Name]>> };
  };
}
