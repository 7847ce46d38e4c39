import type { ApiAction, AppAction } from './actionTypes';

export type Load = ApiAction | AppAction<object>;
export type Test = (load: Load) => boolean;

export interface DrawnPart {
  /** The key of its scene; what has none is always on show. */
  scene?: string;
  /** Gives what it has asked for and passes the test; without a test, all that may have changed in an absence. */
  getLoads(isWanted?: Test): readonly Load[];
  /** After an absence of more seconds, or overnight, it is out of date. A covered scene doesn't stay awake until it has come. */
  freshFor?: number;
  /** How all of it is asked for anew when it next shows. */
  outdated?: Pick<ApiAction, 'forceReload'>;
}

/** All that is drawn of what a server holds. */
export const drawnParts = new Set<DrawnPart>();

/** What passes the test on a scene, each as its first part asks for it. Who `renews` it gets also what is out of date. */
export function loadsOn(scene: string | undefined, isWanted: Test, renews = false): Load[] {
  const parts = [...drawnParts].filter((part) => part.scene === undefined || part.scene === scene);
  const loads = parts.flatMap((part) => {
    const { outdated } = part;
    if (!renews || !outdated) return part.getLoads(isWanted);
    part.outdated = undefined;
    // Some ask anew by themselves, and name only what is missing.
    return [...part.getLoads().map((load) => ({ ...load, ...outdated })), ...part.getLoads(isWanted)];
  });
  const names = loads.map(({ type, id, data }) => JSON.stringify([type, id, data]));
  return loads.filter((_, place) => names.indexOf(names[place]) === place);
}
