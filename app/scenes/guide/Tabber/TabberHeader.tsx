import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Border } from '../../../design/Border';
import { Palette, Size } from '../../../design/tokens';
import { type NavigationHeaderOwnProps, NavigationHeaderView } from '../../../widgets/NavigationHeader';
import type { Header } from './createHeader';

type TabberHeaderProps = {
  header: Header;
  navigationHeaderProps?: NavigationHeaderOwnProps;
  pageHeader?: ReactNode;
  tabBar?: ReactNode;
};

/** In points: the scroll distance over which the navigation bar fades, before it slides away. */
const FADE = 20;

const { SafeArea, TopNavigation } = Size;

export function TabberHeader({ header, navigationHeaderProps, pageHeader, tabBar }: TabberHeaderProps) {
  const { height, min, mid, max } = header;
  const interpolateHeight = (inputRange: number[], outputRange: number[]) =>
    height.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  return (
    <NavigationHeaderView
      grey
      borderOpacity={tabBar ? 0 : 1}
      style={[styles.header, { height }]}
      navigationStyle={{
        opacity: interpolateHeight([mid - FADE, mid], [0, 1]),
        top: interpolateHeight([min, mid - FADE], [-TopNavigation.Height, SafeArea.Top]),
      }}
      {...navigationHeaderProps}
    >
      {pageHeader && (
        <Animated.View
          style={{
            top: interpolateHeight([mid, max], [-10, 0]),
            opacity: interpolateHeight([mid, max], [0, 1]),
          }}
        >
          {pageHeader}
        </Animated.View>
      )}
      {tabBar && (
        <Animated.View
          style={[
            styles.tabBar,
            { top: interpolateHeight([min, max], [SafeArea.Top, TopNavigation.TotalHeight]) },
          ]}
        >
          {tabBar}
          <Border lightestGrey />
        </Animated.View>
      )}
    </NavigationHeaderView>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0 },
  /** Above the navigation bar. Otherwise the bar's faded buttons would receive the presses on the tabs. */
  tabBar: {
    position: 'absolute',
    zIndex: 2,
    left: 0,
    right: 0,
    backgroundColor: Palette.Utility.White.color(),
  },
});
