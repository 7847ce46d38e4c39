import { getLastRouteInActiveFlowScene } from '../model/navigation/navigationState';
import type { RootState } from '../store/types';
import { useAppSelector } from './useAppSelector';
import { useRoute } from './useRoute';

export const isOnTop = ({ navigation }: RootState, key: string) =>
  getLastRouteInActiveFlowScene(navigation)?.key === key;

/** Whether the caller's scene is the one on screen. The caller draws again whenever a scene covers or uncovers it. */
export const useIsFocused = () => useAppSelector(isOnTop, useRoute().key);
