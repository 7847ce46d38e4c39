import { SCENES, type SceneFamily, type SceneName } from '../model/navigation/scenes';
import { NotHereYetScene } from './NotHereYetScene';

const load = () => NotHereYetScene;

/** Stands in for the scenes of a family that are still to be built. */
export const notHereYet = <Family extends SceneFamily>(family: Family) =>
  Object.fromEntries(SCENES[family].map((name) => [name, load])) as Record<SceneName<Family>, typeof load>;
