/*
 * Gives the dashboard no params, so its name alone opens it.
 */
import type { NoParams } from './common';

export interface DashboardParams {
  Dashboard: NoParams;
}
