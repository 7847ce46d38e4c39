import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export type ScreenMetrics = {
  windowHeight: number;
  screenHeight: number;
  /** Absent where the platform reports none. */
  statusBarHeight?: number;
  insets: { top: number; bottom: number };
};

/**
 * What lies outside both the window and the status bar, such as Android's own navigation bar, already keeps
 * the content clear of the bottom edge.
 */
export function safeArea({ windowHeight, screenHeight, statusBarHeight = 0, insets }: ScreenMetrics) {
  const barAllowance = Math.floor(screenHeight) - Math.floor(statusBarHeight) - Math.floor(windowHeight);
  return { Top: insets.top, Bottom: Math.max(0, insets.bottom - barAllowance) };
}

export function safeAreaAtStart() {
  return safeArea({
    windowHeight: Dimensions.get('window').height,
    screenHeight: Dimensions.get('screen').height,
    statusBarHeight: StatusBar.currentHeight,
    insets: initialWindowMetrics?.insets ?? { top: 0, bottom: 0 },
  });
}
