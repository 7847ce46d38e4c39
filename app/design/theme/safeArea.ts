import type { Device } from '../../platform/device/types';

/**
 * The heights to keep free at the top and the bottom of the window. If the window ends above Android's navigation bar, the bar
 * doesn't cover any content, so its height is subtracted from the bottom inset.
 */
export function safeArea({
  window,
  screen,
  statusBarHeight = 0,
  insets,
}: Pick<Device, 'window' | 'screen' | 'statusBarHeight' | 'insets'>) {
  const outside = Math.floor(screen.height) - Math.floor(statusBarHeight) - Math.floor(window.height);
  return { Top: insets.top, Bottom: Math.max(0, insets.bottom - Math.max(0, outside)) };
}
