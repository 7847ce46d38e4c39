import { Dimensions, type TurboModule, TurboModuleRegistry } from 'react-native';
import type { Metrics } from 'react-native-safe-area-context';

interface SafeAreaModule extends TurboModule {
  getConstants(): { initialWindowMetrics?: Metrics | null };
}

/** In ms. A window that is still missing by then means that the member left the app right after opening it. */
const WINDOW_TIMEOUT = 1000;

/** The height of Android's three buttons. Too much room is better than tabs that can't be pressed. */
const BAR = 48;

/**
 * Returns the area of the app, and the insets that the system's bars cover. On Android, JavaScript starts while another
 * thread still lays out the window, so the first reads may return nothing or a height of 0. This polls until there is a
 * size, and blocks JavaScript meanwhile. The other thread doesn't wait for JavaScript.
 */
export function readWindow(): Pick<Metrics, 'insets'> & { frame: { width: number; height: number } } {
  const module = TurboModuleRegistry.getEnforcing<SafeAreaModule>('RNCSafeAreaContext');
  const end = performance.now() + WINDOW_TIMEOUT;
  do {
    const { initialWindowMetrics: metrics } = module.getConstants();
    if (metrics?.frame.height) return metrics;
  } while (performance.now() < end);
  return { frame: Dimensions.get('screen'), insets: { top: BAR, bottom: BAR, left: 0, right: 0 } };
}
