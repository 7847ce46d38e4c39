import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { RootState } from '../../store/types';

export const getNavigation = (state: RootState) => state.navigation;

/** Whether the app is still finding out who is signed in. No scene can be opened until then. */
export const isStarting = ({ navigation }: RootState) =>
  getActiveFlowRoot(navigation).flowSceneName === AVAILABLE_FLOWS.INITIALIZING;
