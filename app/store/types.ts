import type { NavigationState } from '../model/navigation/navigationState';
import type { OwnState } from './root';

/** The whole store: the shell adds its navigation to the trees that are always there. */
export type RootState = OwnState & { navigation: NavigationState };
