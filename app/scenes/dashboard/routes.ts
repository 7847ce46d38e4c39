/*
 * Maps the dashboard's scene name to a function returning its component.
 */
import type { SceneRoutes } from '../sceneRoutes';
import { Dashboard } from './Dashboard/Dashboard';

export const dashboardRoutes: SceneRoutes<'dashboard'> = {
  Dashboard: () => Dashboard,
};
