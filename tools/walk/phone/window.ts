import { Dimensions, Platform } from 'react-native';

export const WINDOW = { width: 375, height: 812, scale: 3, fontScale: 1 };

/** The phone's own: a notch, or Android's three buttons. */
export const BARS = Platform.OS === 'ios' ? { top: 47, bottom: 34 } : { top: 24, bottom: 48 };

Dimensions.set({ window: WINDOW, screen: WINDOW });

const inside = ({ width, height }: { width: number; height: number }) => ({
  frame: { x: 0, y: 0, width, height },
  insets: { ...BARS, left: 0, right: 0 },
});

/** Android starts the script beside the window, which isn't there at first, and then has no size. */
const early = Platform.OS === 'ios' ? [] : [null, inside({ width: 0, height: 0 })];

/** The native half of `react-native-safe-area-context`. */
export const safeAreaModule = {
  getConstants: () => ({ initialWindowMetrics: early.length > 0 ? early.shift() : inside(WINDOW) }),
};
