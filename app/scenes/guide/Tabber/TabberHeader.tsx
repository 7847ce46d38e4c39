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

/** The navigation bar fades over so many points before it slides away. */
const FADE = 20;

const { SafeArea, TopNavigation } = Size;

export function TabberHeader({ header, navigationHeaderProps, pageHeader, tabBar }: TabberHeaderProps) {
  const { height, min, mid, max } = header;
  const along = (inputRange: number[], outputRange: number[]) =>
    height.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  return (
    <NavigationHeaderView
      grey
      borderOpacity={tabBar ? 0 : 1}
      style={[styles.header, { height }]}
      navigationStyle={{
        opacity: along([mid - FADE, mid], [0, 1]),
        top: along([min, mid - FADE], [-TopNavigation.Height, SafeArea.Top]),
      }}
      {...navigationHeaderProps}
    >
      {pageHeader && (
        <Animated.View style={{ top: along([mid, max], [-10, 0]), opacity: along([mid, max], [0, 1]) }}>
          {pageHeader}
        </Animated.View>
      )}
      {tabBar && (
        <Animated.View
          style={[styles.tabBar, { top: along([min, max], [SafeArea.Top, TopNavigation.TotalHeight]) }]}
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
  /** Above the navigation bar, whose faded buttons would take its presses. */
  tabBar: {
    position: 'absolute',
    zIndex: 2,
    left: 0,
    right: 0,
    backgroundColor: Palette.Utility.White.color(),
  },
});
