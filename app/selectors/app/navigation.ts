import type { RootState } from '../../store/types';

export const getNavigation = (state: RootState) => state.navigation;
