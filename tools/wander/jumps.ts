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
  /** The actions that open the scene on top of `callerScene`. Throws if the world no longer has the records for it. */
  actions(world: World, callerScene: string): UnknownAction[];
}

const open = (target: SceneTarget) => actions.app.navigation.modalPush(target);

/** No jump opens the first scene of a tab or flow, because the member reaches it anyway, and it has no back button. */
const FIRST_SCENES: SceneName[] = [...Object.values(TABS_SCENES), ...Object.values(INITIAL_SCENE_BY_FLOW)];

/** The walk's visits by this member, without those that need a changed world or another flow. */
export const jumpsOf = (member: string): Jump[] =>
  Object.values(allVisits)
    .flatMap((scenes) => Object.entries<AnyVisit[]>(scenes))
    .flatMap(([scene, plans]) => plans.map((plan) => ({ scene: scene as SceneName, ...plan })))
    .filter(({ as, given, inFlow }) => as === member && !given && !inFlow)
    .filter(({ scene }) => !FIRST_SCENES.includes(scene))
    .map(({ scene, scenesBelow, actionsBefore = [], params }) => ({
      scene,
      actions: (world, callerScene) => [
        ...(scenesBelow?.(world) ?? []).map(open),
        ...(typeof actionsBefore === 'function' ? actionsBefore(world) : actionsBefore),
        open({ scene, params: params?.(world, callerScene) } as SceneTarget),
      ],
    }));
