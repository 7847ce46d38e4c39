import { lazyScript } from '../../platform/lazyScript';

/** The animations and their player, for browsers. */
export const lazyPlayer = lazyScript(() => import('./browserPlayer'));
