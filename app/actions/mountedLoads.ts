import type { ApiAction, AppAction } from './actionTypes';
import { invalidateLoads, type Reason } from './requests/invalidation';

export type Load = ApiAction | AppAction<object>;
export type LoadFilter = (load: Load) => boolean;

/** A component that shows data from the server, with the loads that repeat its requests. */
export interface LoadSource {
  /** Route key of the component's scene. Without one, the component is always on screen. */
  scene?: string;
  /** Returns the loads that pass the test. Without a test, returns those to repeat because their data is out of date. */
  getLoads(isWanted?: LoadFilter): readonly Load[];
  /** The data is out of date, and is reloaded when the scene is next on screen. */
  isOutdated?: boolean;
}

/** All mounted components that show data from the server. */
export const mountedLoads = new Set<LoadSource>();

/**
 * Marks everything that was loaded before as out of date. Sends nothing by itself, but loads in flight are sent again, unless the
 * reason is a message. A scene that is opened afterwards loads its data anew. An open scene reloads at the next `loadMissing`
 * while it is on top.
 */
export function markAllOutdated(reason: Reason) {
  invalidateLoads(reason);
  for (const source of mountedLoads) source.isOutdated = true;
}

/**
 * The loads of a scene that pass the test, without duplicates. `withOutdated` adds all loads whose data is out of date. The
 * caller must send them, because from then on their data counts as up to date.
 */
export function getSceneLoads(scene: string | undefined, isWanted: LoadFilter, withOutdated = false): Load[] {
  const sources = [...mountedLoads].filter((source) => source.scene === undefined || source.scene === scene);
  const loads = sources.flatMap((source) => {
    if (!withOutdated || !source.isOutdated) return source.getLoads(isWanted);
    source.isOutdated = false;
    // Without a test, a source may leave out loads that needn't be repeated, such as that of a list with a recent reply. The
    // second call adds those of them that pass the test, for example because they have failed.
    return [...source.getLoads(), ...source.getLoads(isWanted)];
  });
  const keys = loads.map(({ type, id, data }) => JSON.stringify([type, id, data]));
  return loads.filter((_, place) => keys.indexOf(keys[place]) === place);
}
