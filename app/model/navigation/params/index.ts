import type { SceneName } from '../scenes';
import type { AccountParams } from './account';
import type { ApplicationsParams } from './applications';
import type { CommonParams, NoParams } from './common';
import type { ConversationsParams } from './conversations';
import type { DashboardParams } from './dashboard';
import type { DecisionsParams } from './decisions';
import type { FiltersParams } from './filters';
import type { GuideParams } from './guide';
import type { OnboardingParams } from './onboarding';
import type { OwnerParams } from './owner';
import type { ProfilesParams } from './profiles';
import type { ReviewsParams } from './reviews';
import type { SearchParams } from './search';
import type { ShellParams } from './shell';

export type { CommonParams, RouteParams, Transition } from './common';

/** The params of each scene. A scene that is missing here doesn't compile. */
export interface SceneParams
  extends ShellParams,
    OnboardingParams,
    SearchParams,
    ProfilesParams,
    ApplicationsParams,
    ConversationsParams,
    OwnerParams,
    DecisionsParams,
    DashboardParams,
    FiltersParams,
    ReviewsParams,
    GuideParams,
    AccountParams {}

export type ParamsOf<Name extends SceneName> = SceneParams[Name] & CommonParams;

/** The props that the navigator passes to a scene. `params` is the same object as long as the route is the same. */
export type SceneProps<Name extends SceneName> = { params: ParamsOf<Name> };

/** The scenes that can be opened by their name alone. */
export type PlainScene = {
  [Name in SceneName]: NoParams extends SceneParams[Name] ? Name : never;
}[SceneName];

/** A scene together with its params. Pass this around instead of the two, so that they always match. */
export type SceneTarget<Names extends SceneName = SceneName> = {
  [Name in Names]: Name extends PlainScene
    ? { scene: Name; params?: ParamsOf<Name> }
    : { scene: Name; params: ParamsOf<Name> };
}[Names];
