import type { NavigationState } from '../model/navigation/navigationState';
import type { OwnState } from './root';

/** The state of the whole store, including `navigation`, whose reducer the shell adds. */
export type RootState = OwnState & { navigation: NavigationState };
