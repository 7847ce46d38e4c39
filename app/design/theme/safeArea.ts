import type { Device } from '../../platform/device/types';

/**
 * What lies outside both the window and the status bar, such as Android's own navigation bar, already keeps
 * the content clear of the bottom edge.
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
