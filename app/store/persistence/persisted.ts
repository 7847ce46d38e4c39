import type { UnknownAction } from 'redux';
import { FLUSH, persistReducer, REHYDRATE } from 'redux-persist';
import { AppConfig } from '../../config/AppConfig';
import type { StoreAction, StoreReducer } from '../slice';
import { createRecord, type RecordOptions } from './records';
import { repairRecord } from './shape';

const { prefix, key: persistKey, version } = AppConfig.persistStore;

type StoreName = 'root' | 'app_combined' | 'app' | 'settings' | 'api' | 'api_owner' | 'api_sitter';

/** Dispatched for each store once its record was read back or found absent. */
export interface RehydrateAction extends StoreAction {
  key: string;
}

/** The store's name in a rehydrate action; undefined when another persistence sent it. */
export const rehydratedStore = ({ key }: RehydrateAction) =>
  key.startsWith(`${persistKey}_`) ? key.slice(persistKey.length + 1) : undefined;

interface StoreOptions<State> extends RecordOptions {
  /** The keys that the record holds; without it all but those of `leavesOut`. */
  keeps?: readonly (keyof State & string)[];
  leavesOut?: readonly (keyof State & string)[];
  /** How a record is laid over the present state: with `replaceKeys` when not given. */
  restore?(present: State, record: Partial<State>): State;
}

/** The record's keys replace those of the state. */
export function replaceKeys<State extends object>(present: State, record: Partial<State>): State {
  const known = Object.entries(record).filter(([name, value]) => name in present && value !== undefined);
  return { ...present, ...Object.fromEntries(known) };
}

/** Keeps a tree, or chosen keys of it, in a record of its own over restarts. */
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
      // The library only tells what changed; the record turns it into text, once, when it is written.
      serialize: false,
      getStoredState: read as () => Promise<undefined>,
      storage: { getItem: read, setItem: (_key, values) => planWrite(values), removeItem: remove },
      stateReconciler: (record, _before, present) =>
        restore(present, repairRecord(reducer(undefined, { type: '' }), record)),
    },
    reducer,
  ) as unknown as StoreReducer<State>; // The library's own marker in the tree is nobody else's business.

  const logLabel = name === 'root' ? 'REHYDRATE' : `REHYDRATE ${name.toUpperCase().replace('_', ' ')}`;
  return (state, action) => {
    const isRestored = action.type === REHYDRATE && action.key === key;
    if (isRestored && AppConfig.environment.debugOutput) console.log(logLabel, new Date());
    const next = persistedReducer(state, action);
    // The library answers a flush with a copy, which would redraw the tree's readers and plan the next write.
    return action.type === FLUSH && state ? state : next;
  };
}
