import type { SceneName } from '../scenes';
import type { CommonParams, RouteParams } from './common';
import type { OnboardingParams } from './onboarding';
import type { ShellParams } from './shell';

export type { RouteParams, Transition } from './common';

/** What each scene is opened with. */
export interface SceneParams
  extends ShellParams,
    OnboardingParams,
    Record<Exclude<SceneName, keyof ShellParams | keyof OnboardingParams>, RouteParams> {}

export type ParamsOf<Name extends SceneName> = SceneParams[Name] & CommonParams;

/** What the navigator hands a scene; the same params as long as its route is the same. */
export type SceneProps<Name extends SceneName> = { params: ParamsOf<Name> };
