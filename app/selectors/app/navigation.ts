import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { RootState } from '../../store/types';

export const getNavigation = (state: RootState) => state.navigation;

/** Until the start knows who is there, no scene can open. */
export const isStarting = ({ navigation }: RootState) =>
  getActiveFlowRoot(navigation).flowSceneName === AVAILABLE_FLOWS.INITIALIZING;
