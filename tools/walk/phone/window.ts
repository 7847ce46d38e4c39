import { Dimensions, Platform } from 'react-native';

export const WINDOW = { width: 375, height: 812, scale: 3, fontScale: 1 };

/** The heights of the system's bars: a notch and a home bar, or Android's status bar and its three buttons. */
export const BARS = Platform.OS === 'ios' ? { top: 47, bottom: 34 } : { top: 24, bottom: 48 };

Dimensions.set({ window: WINDOW, screen: WINDOW });

const metricsOf = ({ width, height }: { width: number; height: number }) => ({
  frame: { x: 0, y: 0, width, height },
  insets: { ...BARS, left: 0, right: 0 },
});

/** Android may run the script before the window exists. The metrics are then first null, and after that without a size. */
const earlyMetrics = Platform.OS === 'ios' ? [] : [null, metricsOf({ width: 0, height: 0 })];

/** The native half of `react-native-safe-area-context`. */
export const safeAreaModule = {
  getConstants: () => ({
    initialWindowMetrics: earlyMetrics.length > 0 ? earlyMetrics.shift() : metricsOf(WINDOW),
  }),
};
