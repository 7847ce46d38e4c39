import type { RouteParams } from '../../config/app/navigation';
import type { RootState } from '../../store/types';

export interface SceneRoute {
  key: string;
  routeName: string;
  params?: RouteParams;
}

/** The scenes of one flow, the first one at the bottom. */
export interface FlowRoute {
  key: string;
  routeName: string;
  /** Position of the scene on top. */
  index: number;
  routes: readonly SceneRoute[];
}

export interface NavigationState {
  /** Position of the active flow. */
  index: number;
  routes: readonly FlowRoute[];
}

/** The whole store: the shell adds its navigation to the trees that are always there. */
export type NavigatedState = RootState & { navigation: NavigationState };

export const getNavigation = (state: NavigatedState) => state.navigation;
