import { Dimensions, type TurboModule, TurboModuleRegistry } from 'react-native';
import type { Metrics } from 'react-native-safe-area-context';

interface SafeAreaModule extends TurboModule {
  getConstants(): { initialWindowMetrics?: Metrics | null };
}

/** In ms. Only whoever has left the app in its first moments has no window by then. */
const WINDOW_TIMEOUT = 1000;

/** As high as Android's three buttons: rather too much room than tabs that can't be pressed. */
const BAR = 48;

/**
 * Where the app draws, and what the phone's own bars cover of it. Android starts the script beside the window: the first
 * answers may be nothing, or a window without a size. It is laid out by another thread, which doesn't wait for this one.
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
