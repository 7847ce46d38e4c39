import type { ApiAction, AppAction } from './actionTypes';

export type Load = ApiAction | AppAction<object>;
export type LoadFilter = (load: Load) => boolean;

/** A component that shows data from the server, with the loads that repeat its requests. */
export interface LoadSource {
  /** Route key of the component's scene. Without one, the component is always on screen. */
  scene?: string;
  /** Returns the loads that pass the test. Without a test, returns those to repeat after the member was away. */
  getLoads(isWanted?: LoadFilter): readonly Load[];
  /**
   * In seconds. The data is out of date if the member was away for longer, or overnight. Only for loads on whose replies no
   * further request depends: a scene that is covered by another doesn't re-render for them (`pauseWhileCovered.ts`).
   */
  staleAfter?: number;
  /** Set while the data is out of date. All loads are repeated with these options when the scene is next on screen. */
  reloadOptions?: Pick<ApiAction, 'forceReload'>;
}

/** All mounted components that show data from the server. */
export const mountedLoads = new Set<LoadSource>();

/**
 * The loads of a scene that pass the test, without duplicates. `withOutdated` adds all loads whose data is out of date. The
 * caller must send them, because from then on their data counts as up to date.
 */
export function getSceneLoads(scene: string | undefined, isWanted: LoadFilter, withOutdated = false): Load[] {
  const sources = [...mountedLoads].filter((source) => source.scene === undefined || source.scene === scene);
  const loads = sources.flatMap((source) => {
    const { reloadOptions } = source;
    if (!withOutdated || !reloadOptions) return source.getLoads(isWanted);
    source.reloadOptions = undefined;
    // Some sources reload by themselves after an absence, so they return nothing without a test. The second call still gets
    // those of their loads that pass the test, such as failed ones.
    return [
      ...source.getLoads().map((load) => ({ ...load, ...reloadOptions })),
      ...source.getLoads(isWanted),
    ];
  });
  const keys = loads.map(({ type, id, data }) => JSON.stringify([type, id, data]));
  return loads.filter((_, place) => keys.indexOf(keys[place]) === place);
}
