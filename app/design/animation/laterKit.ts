import { laterScript } from '../../platform/laterScript';

/** The animations and their player, for browsers. */
export const animationKit = laterScript(() => import('./browserKit'));
