import type { RequestData } from '../actions/actionTypes';
import { uniqueArray } from '../model/lists';
import type { Id } from '../model/records/common';

export type Records<Entity> = Readonly<Record<Id, Entity>>;
interface WithData<Entity> {
  data: Records<Entity>;
}
/** The type of a slice's records. */
type EntityOf<State extends WithData<object>> = State['data'][Id];

export interface WithResults {
  results: readonly Id[];
}
export interface Paging {
  hasMore: boolean | null;
  count: number;
}

/** Records by id, their ids in the order of the list, and the paging fields of the server's reply. */
export interface ResourceSlice<Entity> extends WithData<Entity>, WithResults, Paging {}

/** A list as the server sends it. Only paged lists have `hasMore` and `count`. */
export interface ListReply<Entity> {
  results: readonly Entity[];
  hasMore?: boolean | null;
  count?: number;
}

/** The fields of a SUCCESS action that the helpers read. Callers may also pass an object of their own. */
interface SuccessAction<Reply> {
  type?: string;
  data?: Reply;
  requestData?: RequestData;
}

const noRecords: Records<never> = {};
const noResults: readonly never[] = [];

export const basePaginationInitialState = { hasMore: null, count: 0 };
export const baseInitialState = { data: noRecords };
export const baseInitialResultsListState = { results: noResults };
export const baseInitialResultsState = { data: noRecords, results: noResults };
export const basePaginatedInitialState = { ...basePaginationInitialState, ...baseInitialResultsState };
export const basePaginatedInitialResultListState = {
  ...basePaginationInitialState,
  ...baseInitialResultsListState,
};

const idAt = (entity: object, key: string) => (entity as Record<string, Id>)[key];
const listed = <Entity>({ data }: SuccessAction<ListReply<Entity>>) => data?.results ?? [];
const listedIds = (action: SuccessAction<ListReply<object>>, key: string) =>
  listed(action).map((entity) => idAt(entity, key));
const idInRequest = ({ requestData }: SuccessAction<unknown>, key: string) => requestData?.[key] as Id;

function withRecords<Entity extends object>(stored: Records<Entity>, added: readonly Entity[], key: string) {
  return { ...stored, ...Object.fromEntries(added.map((entity) => [idAt(entity, key), entity])) };
}

/** Removes a record. Returns the same object if there is none with the id. */
export function withoutRecord<Entity>(stored: Records<Entity>, id: Id | undefined): Records<Entity> {
  if (id === undefined || !(id in stored)) return stored;
  const { [id]: _removed, ...others } = stored;
  return others;
}

/** Removes every occurrence of the id. Returns the same list if there is none. */
export const withoutId = (ids: readonly Id[], id: Id | undefined) =>
  ids.some((stored) => stored === id) ? ids.filter((stored) => stored !== id) : ids;

type Entry = Id | { id?: Id };
const idOf = (entry: Entry) => (typeof entry === 'object' ? entry.id : entry);

/**
 * Appends a record or an id. Returns the same list if it contains it already: a load may have brought a new record before the
 * reply to its creation arrived.
 */
export const withItem = <Listed extends Entry>(list: readonly Listed[], added: Listed) =>
  list.some((stored) => idOf(stored) === idOf(added)) ? list : [...list, added];

/** Merges fields into the record with the id, or creates the record from them. Without an id nothing changes. */
export const withFields = <Entity extends object>(
  stored: Records<Entity>,
  id: Id | undefined,
  fields: Partial<Entity>,
): Records<Entity> => (id === undefined ? stored : { ...stored, [id]: { ...stored[id], ...fields } });

export const dataReducerHelper = <Entity extends object>(
  state: WithData<Entity>,
  { data }: SuccessAction<Entity>,
  key = 'id',
): Records<Entity> => (data ? withRecords(state.data, [data], key) : state.data);

export const paginationHelper = (_state: unknown, { data }: SuccessAction<object>): Paging => {
  const { hasMore = null, count = 0 } = (data ?? {}) as Partial<Paging>;
  return { hasMore, count };
};

// Lists. The helpers named "unique" replace the list unless the request had a cursor. `loadedResultsReducerSimple` and
// `loadedReducer` always replace the stored data. The others add to it.

export const loadedDataReducer = <State extends WithData<object>>(
  state: State,
  action: SuccessAction<ListReply<EntityOf<State>>>,
  key = 'id',
): State => ({ ...state, data: withRecords(state.data, listed(action), key) });

export const loadedResultsReducer = <State extends WithData<object> & WithResults>(
  state: State,
  action: SuccessAction<ListReply<EntityOf<State>>>,
  key = 'id',
): State => ({
  ...loadedDataReducer(state, action, key),
  results: [...state.results, ...listedIds(action, key)],
});

/** Changes nothing unless the action has `reset`. Even then the results are appended. */
export const loadedPaginatedResultsReducer = <State extends ResourceSlice<object>>(
  state: State,
  action: SuccessAction<ListReply<EntityOf<State>>> & { reset?: unknown },
  key = 'id',
): State =>
  action.reset === true
    ? { ...loadedResultsReducer(state, action, key), ...paginationHelper(state, action) }
    : state;

export const loadedResultsUniqueListReducer = (
  state: WithResults,
  action: SuccessAction<ListReply<object>>,
  key = 'id',
): WithResults => {
  const stored = action.requestData?.startingAfter ? state.results : [];
  return { results: uniqueArray([...stored, ...listedIds(action, key)]) };
};

/**
 * Stores the records themselves in `results`, not their ids.
 * @public
 */
export const loadedResultsReducerSimple = <Entity>(
  _state: unknown,
  action: SuccessAction<ListReply<Entity>>,
) => ({
  results: [...listed(action)],
});

/** @public */
export const loadedReducer = <Reply extends object, State extends { data: Reply }>(
  state: State,
  { data }: SuccessAction<Reply>,
): State => ({ ...state, data: { ...data } });

// One record.

export const loadedDataItemReducer = <State extends WithData<object>>(
  state: State,
  action: SuccessAction<EntityOf<State>>,
  key = 'id',
): State => ({ ...state, data: dataReducerHelper(state, action, key) });

export const loadedResultsItemReducer = <State extends WithData<object> & WithResults>(
  state: State,
  action: SuccessAction<EntityOf<State>>,
  key = 'id',
): State =>
  action.data && state.results.includes(idAt(action.data, key))
    ? loadedDataItemReducer(state, action, key)
    : createdResultReducer(state, action, key);

/** @public */
export const loadedPaginatedResultsItemReducer = <State extends ResourceSlice<object>>(
  state: State,
  action: SuccessAction<EntityOf<State>>,
  key = 'id',
): State => ({
  ...loadedResultsItemReducer(state, action, key),
  ...paginationHelper(state, action),
});

/** @alias */
export const createdDataReducer = loadedDataItemReducer;
/** @alias */
export const updatedDataReducer = loadedDataItemReducer;
/** @alias */
export const updatedResultReducer = loadedDataItemReducer;

export const createdResultListReducer = <State extends WithResults>(
  state: State,
  { data }: SuccessAction<object>,
  key = 'id',
): State => (data ? { ...state, results: [...state.results, idAt(data, key)] } : state);

export const createdResultReducer = <State extends WithData<object> & WithResults>(
  state: State,
  action: SuccessAction<EntityOf<State>>,
  key = 'id',
): State => loadedDataItemReducer(createdResultListReducer(state, action, key), action, key);

/** For slices that are a single record: merges the reply's fields into it. */
export const createdReducer = <State extends object>(
  state: State,
  { data }: SuccessAction<object>,
): State => ({
  ...state,
  ...data,
});
/** @alias */
export const updatedReducer = createdReducer;

export const deletedResultListReducer = <State extends WithResults>(
  state: State,
  action: SuccessAction<unknown>,
  key = 'id',
): State => {
  const results = withoutId(state.results, idInRequest(action, key));
  return results === state.results ? state : { ...state, results };
};

export const deletedDataReducer = <State extends WithData<unknown>>(
  state: State,
  action: SuccessAction<unknown>,
  key = 'id',
): State => {
  const id = idInRequest(action, key);
  if (!(id in state.data)) return state;
  const { [id]: _deleted, ...data } = state.data;
  return { ...state, data };
};

export const deletedResultReducer = <State extends WithData<unknown> & WithResults>(
  state: State,
  action: SuccessAction<unknown>,
  key = 'id',
): State => deletedDataReducer(deletedResultListReducer(state, action, key), action, key);

// Properties of a stored record, which is called their parent. A path, such as "petsDetails.photos", leads to the property.

type Fields = Readonly<Record<string, unknown>>;

/** Returns the same object if a part of the path is missing or `change` changes nothing. */
function changeAt(holder: Fields, path: readonly string[], change: (stored: unknown) => unknown): Fields {
  const [name, ...rest] = path;
  const stored = holder[name];
  if (rest.length && (typeof stored !== 'object' || stored === null)) return holder;
  const changed = rest.length ? changeAt(stored as Fields, rest, change) : change(stored);
  return changed === stored ? holder : { ...holder, [name]: changed };
}

function changeParent<State extends WithData<object>>(
  state: State,
  path: string,
  parentId: Id,
  change: (stored: unknown) => unknown,
): State {
  const parent = state.data[parentId] as Fields | undefined;
  const changed = parent && changeAt(parent, path.split('.'), change);
  return changed === parent ? state : { ...state, data: { ...state.data, [parentId]: changed } };
}

export const addParentPropertyItem = <State extends WithData<object>>(
  state: State,
  path: string,
  value: unknown,
  parentId: Id,
): State =>
  changeParent(state, path, parentId, (stored) => (Array.isArray(stored) ? [...stored, value] : value));

export const deleteParentPropertyItem = <State extends WithData<object>>(
  state: State,
  path: string,
  value: unknown,
  parentId: Id,
): State =>
  changeParent(state, path, parentId, (stored) => {
    if (!Array.isArray(stored)) return null;
    const position = stored.indexOf(value);
    return position < 0 ? stored : stored.filter((_, index) => index !== position);
  });

/** Creates the parent with this single property if it isn't in the store. */
export const setParentPropertyItem = <State extends WithData<object>>(
  state: State,
  property: string,
  value: unknown,
  parentId: Id,
): State => ({
  ...state,
  data: { ...state.data, [parentId]: { ...state.data[parentId], [property]: value } },
});

export const moveParentPropertyListItem = <State extends WithData<object>>(
  state: State,
  fromPath: string,
  toPath: string,
  value: unknown,
  fromParentId: Id,
  toParentId: Id,
): State =>
  addParentPropertyItem(
    deleteParentPropertyItem(state, fromPath, value, fromParentId),
    toPath,
    value,
    toParentId,
  );

export const moveParentPropertyItem = <State extends WithData<object>>(
  state: State,
  fromPath: string,
  toProperty: string,
  value: unknown,
  fromParentId: Id,
  toParentId: Id,
): State =>
  setParentPropertyItem(
    deleteParentPropertyItem(state, fromPath, value, fromParentId),
    toProperty,
    value,
    toParentId,
  );
