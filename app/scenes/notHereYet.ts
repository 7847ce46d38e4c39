import { SCENES, type SceneFamily } from '../model/navigation/scenes';
import { lazyScene, type SceneRoutes } from './lazyScene';

const load = lazyScene(
  () => (require('./NotHereYetScene') as typeof import('./NotHereYetScene')).NotHereYetScene,
);

/** Stands in for the scenes of a family that are still to be built. */
export const notHereYet = <Family extends SceneFamily>(family: Family) =>
  Object.fromEntries(SCENES[family].map((name) => [name, load])) as SceneRoutes<Family>;
