import type { UnknownAction } from 'redux';
import { actions } from '../../app/actions/actions';
import { INITIAL_SCENE_BY_FLOW } from '../../app/model/navigation/flows';
import type { SceneTarget } from '../../app/model/navigation/params';
import type { SceneName } from '../../app/model/navigation/scenes';
import { TABS_SCENES } from '../../app/shell/BottomNavigation/tabs';
import type { AnyVisit } from '../walk/visit';
import { allVisits } from '../walk/visits/all';
import type { World } from '../walk/world';

export interface Jump {
  scene: SceneName;
  /** What opens it on top of `callerScene`; throws when the world no longer holds what the scene shows. */
  actions(world: World, callerScene: string): UnknownAction[];
}

const open = (target: SceneTarget) => actions.app.navigation.modalPush(target);

/** These have no way back, and are at hand anyhow. */
const beginnings: SceneName[] = [...Object.values(TABS_SCENES), ...Object.values(INITIAL_SCENE_BY_FLOW)];

/** The scenes that the walk opens as this member, each as it does, where neither the world nor the flow must be another. */
export const jumpsOf = (member: string): Jump[] =>
  Object.values(allVisits)
    .flatMap((scenes) => Object.entries<AnyVisit[]>(scenes))
    .flatMap(([scene, plans]) => plans.map((plan) => ({ scene: scene as SceneName, ...plan })))
    .filter(({ as, given, inFlow }) => as === member && !given && !inFlow)
    .filter(({ scene }) => !beginnings.includes(scene))
    .map(({ scene, scenesBelow, actionsBefore = [], params }) => ({
      scene,
      actions: (world, callerScene) => [
        ...(scenesBelow?.(world) ?? []).map(open),
        ...(typeof actionsBefore === 'function' ? actionsBefore(world) : actionsBefore),
        open({ scene, params: params?.(world, callerScene) } as SceneTarget),
      ],
    }));
