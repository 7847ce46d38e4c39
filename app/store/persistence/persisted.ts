import type { UnknownAction } from 'redux';
import { FLUSH, persistReducer, REHYDRATE } from 'redux-persist';
import { AppConfig } from '../../config/AppConfig';
import type { StoreAction, StoreReducer } from '../slice';
import { createRecord, type RecordOptions } from './records';
import { repairRecord } from './shape';

const { prefix, key: persistKey, version } = AppConfig.persistStore;

type StoreName = 'root' | 'app_combined' | 'app' | 'settings' | 'api' | 'api_owner' | 'api_sitter';

/** redux-persist dispatches this for each persisted tree, after its record was read or found missing. */
export interface RehydrateAction extends StoreAction {
  key: string;
}

/** The name of the restored tree. Undefined if the action doesn't belong to a record of this app. */
export const restoredTreeName = ({ key }: RehydrateAction) =>
  key.startsWith(`${persistKey}_`) ? key.slice(persistKey.length + 1) : undefined;

interface StoreOptions<State> extends RecordOptions {
  /** The keys of the tree that are persisted. If not given, all except `leavesOut`. */
  keeps?: readonly (keyof State & string)[];
  leavesOut?: readonly (keyof State & string)[];
  /** Merges the record into the state when it is restored. `replaceKeys` is the default. */
  restore?(present: State, record: Partial<State>): State;
}

/** Replaces the state's keys with those of the record. Keys that the state doesn't have are ignored. */
export function replaceKeys<State extends object>(present: State, record: Partial<State>): State {
  const known = Object.entries(record).filter(([name, value]) => name in present && value !== undefined);
  return { ...present, ...Object.fromEntries(known) };
}

/** Persists a tree, or some of its keys, in a record of its own. */
export function persisted<State extends object>(
  name: StoreName,
  reducer: StoreReducer<State>,
  { keeps, leavesOut, restore = replaceKeys, ...options }: StoreOptions<State>,
): StoreReducer<State> {
  const key = `${persistKey}_${name}`;
  const { read, planWrite, remove } = createRecord(key, options);

  const persistedReducer = persistReducer<State, UnknownAction>(
    {
      key,
      keyPrefix: prefix,
      version,
      timeout: 0,
      whitelist: keeps && [...keeps],
      blacklist: leavesOut && [...leavesOut],
      // redux-persist passes on the changed values as they are. The record serialises them itself, only once per write.
      serialize: false,
      getStoredState: read as () => Promise<undefined>,
      storage: { getItem: read, setItem: (_key, values) => planWrite(values), removeItem: remove },
      stateReconciler: (record, _before, present) =>
        restore(present, repairRecord(reducer(undefined, { type: '' }), record)),
    },
    reducer,
  ) as unknown as StoreReducer<State>; // Hides the field `_persist`, which redux-persist adds to the state.

  const logLabel = name === 'root' ? 'REHYDRATE' : `REHYDRATE ${name.toUpperCase().replace('_', ' ')}`;
  return (state, action) => {
    const isRestored = action.type === REHYDRATE && action.key === key;
    if (isRestored && AppConfig.environment.debugOutput) console.log(logLabel, new Date());
    const next = persistedReducer(state, action);
    // redux-persist returns a copy of the state after a flush. The copy would re-render all components that read the tree, and
    // plan another write.
    return action.type === FLUSH && state ? state : next;
  };
}
