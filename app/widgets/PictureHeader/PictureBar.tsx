import { Animated, StatusBar, StyleSheet } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Title } from '../../design/Title';
import { Palette, Size } from '../../design/tokens';
import { type useCollapse, useScrolledTo } from '../../hooks/useCollapse';
import { useIsFocused } from '../../hooks/useIsFocused';
import { type NavigationHeaderOwnProps, NavigationHeaderView } from '../NavigationHeader';

/** Right icons without a `style` change their colour as the back button does. */
export type PictureBarProps = Pick<
  NavigationHeaderOwnProps,
  'title' | 'leftAction' | 'rightIcons' | 'rightText' | 'rightAction'
> & {
  /** In place of `title`, larger and grey: a pet's name. */
  heading?: string;
  statusBarHidden?: boolean;
};

type Props = PictureBarProps & { collapse: ReturnType<typeof useCollapse>; hasPicture: boolean };

const { White, Grey } = Palette.Utility;

/** A transparent bar with white buttons while it is over the picture, and an ordinary bar once that has scrolled away. */
export function PictureBar({ collapse, hasPicture, heading, statusBarHidden, rightIcons, ...header }: Props) {
  const { scrollY, distance, interpolate, interpolateNative, background } = collapse;
  const titleRange = [distance - 30, distance] as const;
  const isCollapsed = useScrolledTo(scrollY, titleRange[0]);
  // A covered scene stays mounted, and would otherwise set the status bar of the scene above it.
  const isFocused = useIsFocused();
  const fadeToColor = (color: string) => ({
    color: hasPicture ? interpolate(White.color(), color, [distance - 50, distance]) : color,
  });
  return (
    <>
      {isFocused && (
        <StatusBar
          animated
          barStyle={hasPicture && !isCollapsed ? 'light-content' : 'dark-content'}
          hidden={statusBarHidden}
          translucent={AppConfig.isAndroid}
        />
      )}
      <NavigationHeaderView
        {...header}
        borderThreshold={[distance - 5, distance + 10]}
        leftIconStyle={fadeToColor(Grey.color())}
        rightButtonProps={{
          noBackground: true,
          noBorder: true,
          buttonTextStyle: fadeToColor(Grey.color(900)),
        }}
        rightIcons={rightIcons?.map((icon) => ({ style: fadeToColor(Grey.color()), ...icon }))}
        scrollY={scrollY}
        style={{ backgroundColor: background }}
        titleStyle={rightIcons && rightIcons.length > 1 && styles.narrowTitle}
        titleThreshold={titleRange}
      >
        {heading ? (
          <Animated.View style={[styles.heading, { opacity: interpolateNative(0, 1, titleRange) }]}>
            <Title center grey lines={1}>
              {heading}
            </Title>
          </Animated.View>
        ) : null}
      </NavigationHeaderView>
    </>
  );
}

const styles = StyleSheet.create({
  narrowTitle: { paddingHorizontal: 2 * Size.Icon.Base },
  heading: {
    marginTop: Size.SafeArea.Top + (Size.TopNavigation.Height - 26) / 2,
    marginHorizontal: 2 * Size.Icon.Base,
  },
});
