import type { ApiAction, AppAction } from './actionTypes';

export type Load = ApiAction | AppAction<object>;
export type LoadFilter = (load: Load) => boolean;

export interface LoadSource {
  /** The key of its scene; what has none is always on show. */
  scene?: string;
  /** Gives what it has asked for and passes the test; without a test, all that may have changed in an absence. */
  getLoads(isWanted?: LoadFilter): readonly Load[];
  /** After an absence of more seconds, or overnight, it is out of date. A covered scene doesn't stay awake until it has come. */
  staleAfter?: number;
  /** How all of it is asked for anew when it next shows. */
  reloadOptions?: Pick<ApiAction, 'forceReload'>;
}

/** All that is drawn of what a server holds. */
export const mountedLoads = new Set<LoadSource>();

/** What passes the test on a scene, each as its first part asks for it. Who `renews` it gets also what is out of date. */
export function getSceneLoads(scene: string | undefined, isWanted: LoadFilter, withOutdated = false): Load[] {
  const sources = [...mountedLoads].filter((source) => source.scene === undefined || source.scene === scene);
  const loads = sources.flatMap((source) => {
    const { reloadOptions } = source;
    if (!withOutdated || !reloadOptions) return source.getLoads(isWanted);
    source.reloadOptions = undefined;
    // Some ask anew by themselves, and name only what is missing.
    return [
      ...source.getLoads().map((load) => ({ ...load, ...reloadOptions })),
      ...source.getLoads(isWanted),
    ];
  });
  const names = loads.map(({ type, id, data }) => JSON.stringify([type, id, data]));
  return loads.filter((_, place) => names.indexOf(names[place]) === place);
}
