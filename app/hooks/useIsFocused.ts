import { getLastRouteInActiveFlowScene } from '../model/navigation/navigationState';
import type { RootState } from '../store/types';
import { useAppSelector } from './useAppSelector';
import { useRoute } from './useRoute';

export const isOnTop = ({ navigation }: RootState, key: string) =>
  getLastRouteInActiveFlowScene(navigation)?.key === key;

/** Whether the component's scene is on top. Re-renders when the scene is covered or uncovered. */
export const useIsFocused = () => useAppSelector(isOnTop, useRoute().key);
