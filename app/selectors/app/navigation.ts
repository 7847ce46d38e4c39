import type { NavigationState } from '../../model/navigation/navigationState';
import type { RootState } from '../../store/types';

/** The whole store: the shell adds its navigation to the trees that are always there. */
export type NavigatedState = RootState & { navigation: NavigationState };

export const getNavigation = (state: NavigatedState) => state.navigation;
