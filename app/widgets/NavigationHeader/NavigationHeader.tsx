import type { ReactNode } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { BoxStyle, LabelStyle } from '../../design/animation/animatable';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button, type ButtonProps } from '../../design/Button';
import { PureComponent } from '../../design/base/Component';
import type { IconName } from '../../design/Icon';
import { IconButton, type IconButtonProps } from '../../design/IconButton';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { interpolateOffset } from '../../design/scrolling/scrolling';
import type { BackgroundColorProps } from '../../design/theme/colorProps';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import type {
  CommonParams,
  PlainScene,
  RouteParams,
  SceneTarget,
  Transition,
} from '../../model/navigation/params';
import { texts } from '../../texts/texts';

type Route = { key: string; routeName: string; params?: RouteParams };
type Offsets = readonly [from: number, to: number];
type Action = (params: CommonParams) => void;
/** The name of a scene, or a target with `params` for a scene that needs them. */
type Destination = PlainScene | SceneTarget;

export type NavigationHeaderOwnProps = BackgroundColorProps & {
  /** The route of the scene that the header belongs to. Without one, as in a dialog, the first route of the stack is used. */
  route?: Pick<Route, 'key' | 'params'> | null;
  style?: BoxStyle;
  /** Style of the row of buttons. */
  navigationStyle?: BoxStyle;
  /** The scroll offset with which border and title fade in. A scroll container sets it. */
  scrollY?: Animated.Value | null;
  /** Called by the scroll container around the header. */
  onLayout?: (event: LayoutChangeEvent) => void;

  /** Fixes the border's opacity; 0 hides it. */
  borderOpacity?: Animated.WithAnimatedValue<number> | null;
  borderThreshold?: Offsets | null;
  borderStyle?: BoxStyle;

  title?: string;
  titleStyle?: LabelStyle;
  titleThreshold?: Offsets;

  leftIconDisabled?: boolean;
  /** Used if the scene is the first of its stack, or was opened with a transition that isn't in `ICON_BY_TRANSITION`. */
  leftIcon?: HeaderIcon | '';
  leftColor?: string;
  leftIconStyle?: LabelStyle;
  leftStyle?: StyleProp<ViewStyle>;
  /** Override any other prop of the left button. */
  leftButtonProps?: Partial<IconButtonProps>;
  /** Called in place of navigating. */
  leftAction?: Action;
  leftScene?: Destination;
  leftParams?: CommonParams;
  leftTransition?: Transition | '';
  leftView?: ReactNode;

  rightIconDisabled?: boolean;
  rightIcons?: readonly HeaderRightIcon[] | null;
  rightText?: string;
  rightStyle?: StyleProp<ViewStyle>;
  rightTextStyle?: StyleProp<ViewStyle>;
  rightIconStyle?: LabelStyle;
  /** Override any other prop of the right buttons, but not of the bell. */
  rightButtonProps?: Partial<ButtonProps & IconButtonProps>;
  rightAction?: Action;
  rightScene?: Destination;
  rightParams?: CommonParams;
  rightTransition?: Transition;
  rightView?: ReactNode;

  children?: ReactNode;
};

export type NavigationHeaderProps = NavigationHeaderOwnProps & {
  navigator: { index: number; routes: readonly { routes: readonly Route[] }[] };
  notifications?: readonly unknown[];
  navigateTo: (target: SceneTarget) => void;
  back: () => void;
};

export type HeaderIcon = 'chevronLeft' | 'close';

/** `label` is for screen readers. `style` applies to the glyph and, without its colour, to the button. */
export type HeaderRightIcon = { name?: IconName; label?: string; style?: LabelStyle; action?: Action };

/** For `rightButtonProps`: a dark text without a frame. `secondary`, because other buttons have a white loading bar. */
export const TEXT_BUTTON = { secondary: true, noBorder: true, noBackground: true, darkGrey: true };

/** For `borderThreshold`, on a page whose content begins right below the bar. */
export const EARLY_BORDER: Offsets = [0, 30];

export const DEFAULT_PARAMS: CommonParams = { transition: 'slideFromRight' };

const GLYPHS = { chevronLeft: 'chevron-left', close: 'close' } as const;

/** A pushed scene has an arrow to go back, a scene that opened over another has a close icon. */
const ICON_BY_TRANSITION: { [transition in Transition]?: HeaderIcon } = {
  slideFromRight: 'chevronLeft',
  fadeSlide: 'chevronLeft',
  fadeIn: 'chevronLeft',
  slideFromRightReset: 'chevronLeft',
  fade: 'close',
  fadeInNoNav: 'close',
  fadeReset: 'close',
};

type RouteRecord = {
  index: number;
  key: string;
  routeName: string;
  route: Route;
  routes: readonly Route[];
  params?: RouteParams;
};

/** The bar at the top of every scene. */
export class NavigationHeader extends PureComponent<NavigationHeaderProps> {
  static componentName = 'NavigationHeader';

  static renderEmptyIcon() {
    return <Spacer width={EMPTY_SLOT} />;
  }

  private lastFound?: RouteRecord;

  /**
   * Finds the header's route in the stack. A scene that is sliding out has left the stack: its header keeps the last
   * result, so that it doesn't change during the animation.
   */
  getRoute(): RouteRecord {
    const { navigator, route: ownRoute } = this.props;
    const { routes } = navigator.routes[navigator.index] ?? navigator.routes[0];
    const record = (index: number, params?: RouteParams): RouteRecord => {
      const route = routes[index];
      return { index, key: route.key, routeName: route.routeName, route, routes, params };
    };
    if (ownRoute) {
      const index = routes.findIndex(({ key }) => key === ownRoute.key);
      if (index >= 0) {
        this.lastFound = record(index, ownRoute.params);
      }
      if (this.lastFound) {
        return this.lastFound;
      }
    }
    return record(0);
  }

  navigateTo(destination: Destination, params?: CommonParams) {
    const { scene, params: own } = typeof destination === 'string' ? { scene: destination } : destination;
    this.props.navigateTo({ scene, params: { ...DEFAULT_PARAMS, ...own, ...params } } as SceneTarget);
  }

  navigateBack() {
    this.props.back();
  }

  onButtonPress(scene: Destination | undefined, params: CommonParams, action?: Action, goBack = false) {
    if (action) {
      action(params);
    } else if (goBack) {
      this.navigateBack();
    } else if (scene) {
      this.navigateTo(scene, params);
    }
  }

  renderLeftIcon(): ReactNode {
    const { props } = this;
    if (props.leftIconDisabled) {
      return NavigationHeader.renderEmptyIcon();
    }
    if (props.leftView) {
      return props.leftView;
    }
    const { index, params: openedWith } = this.getRoute();
    const goBack = index > 0;
    const transition = goBack && openedWith?.transition;
    const icon = (transition && ICON_BY_TRANSITION[transition]) || props.leftIcon;
    if (!icon) {
      return NavigationHeader.renderEmptyIcon();
    }
    const { leftTransition = 'fadeSlide' } = props;
    const params = { ...props.leftParams, ...(leftTransition && { transition: leftTransition }) };
    return (
      <IconButton
        square
        icon={GLYPHS[icon]}
        iconStyle={[{ color: leftColor(props) }, props.leftIconStyle]}
        style={[styles.leftButton, props.leftStyle]}
        testID={this.testID('LeftButton')}
        onPress={() => this.onButtonPress(props.leftScene, params, props.leftAction, goBack)}
        {...props.leftButtonProps}
      />
    );
  }

  renderRightIcon(): ReactNode {
    const { props } = this;
    const { rightText } = props;
    const rightIcons = props.rightIcons ?? [];
    if (props.rightIconDisabled) {
      return NavigationHeader.renderEmptyIcon();
    }
    if (props.rightView) {
      return props.rightView;
    }
    if (!rightText && rightIcons.length === 0) {
      return this.isHome() ? this.renderBell() : NavigationHeader.renderEmptyIcon();
    }
    const params = {
      ...props.rightParams,
      ...(rightIcons.length > 0 && props.rightTransition && { transition: props.rightTransition }),
    };
    return (
      <Row right middle style={styles.touchThrough}>
        {rightIcons.map(({ name, label, style, action }, position) => (
          <IconButton
            // biome-ignore lint/suspicious/noArrayIndexKey: the same icon may appear twice
            key={position}
            square
            icon={name}
            testLabel={label}
            iconStyle={style}
            style={[styles.rightButton, withoutColor(style)]}
            testID={this.testID('RightButton')}
            onPress={() => this.onButtonPress(props.rightScene, params, action)}
            {...props.rightButtonProps}
          />
        ))}
        {rightText ? (
          <Button
            square
            small
            text={rightText}
            style={[props.rightStyle, props.rightTextStyle, styles.rightText]}
            testID={this.testID('RightButton')}
            onPress={() => this.onButtonPress(props.rightScene, params, props.rightAction)}
            {...props.rightButtonProps}
          />
        ) : null}
      </Row>
    );
  }

  private isHome() {
    const { index, routes, routeName } = this.getRoute();
    return index === 0 && routes.length === 1 && routeName === 'Dashboard';
  }

  private renderBell() {
    const { notifications, rightParams, rightStyle, rightIconStyle } = this.props;
    const hasNotifications = Boolean(notifications?.length);
    return (
      <IconButton
        square
        secondary
        noBorder
        accentColor={hasNotifications}
        grey={!hasNotifications}
        icon="notification"
        iconStyle={rightIconStyle}
        style={[styles.bell, rightStyle]}
        testID={this.testID('RightButton')}
        testLabel={texts.title.notifications}
        onPress={() => this.onButtonPress('Notifications', { ...rightParams, transition: 'fade' })}
      />
    );
  }

  renderBorder(): ReactNode {
    const { scrollY, borderOpacity, borderThreshold = DEFAULT_BORDER_THRESHOLD, borderStyle } = this.props;
    if (!borderThreshold && !scrollY && (borderOpacity ?? null) === null) {
      return null;
    }
    const faded = scrollY && borderThreshold ? fadeIn(scrollY, borderThreshold, uiConstants.OPACITY_LESS) : 1;
    return (
      <Border
        animated
        lightestGrey
        style={[styles.border, { opacity: borderOpacity ?? faded }, borderStyle]}
      />
    );
  }

  renderTitle(): ReactNode {
    const { title, titleStyle, titleThreshold, scrollY } = this.props;
    if (!title) {
      return null;
    }
    const opacity = titleThreshold && scrollY ? fadeIn(scrollY, titleThreshold, 1) : 1;
    return (
      <View style={styles.titleContainer}>
        <Animated.View accessible accessibilityRole="header" style={[styles.titleWrapper, { opacity }]}>
          <Body
            animated
            darkGrey
            flex
            lines={1}
            ellipsize="tail"
            style={[styles.title, titleStyle]}
            testID={this.testID('PageName')}
          >
            {title}
          </Body>
        </Animated.View>
      </View>
    );
  }

  override render() {
    const { rightIcons, rightText, style, navigationStyle, children } = this.props;
    const isRightWide = Boolean(rightIcons?.length || rightText);
    return (
      <>
        {this.renderTitle()}
        <Animated.View style={[styles.container, style]} testID={this.testID()}>
          <Animated.View style={[styles.navigation, navigationStyle]}>
            <View style={styles.left}>{this.renderLeftIcon()}</View>
            <View style={isRightWide ? styles.rightWide : styles.right}>{this.renderRightIcon()}</View>
          </Animated.View>
          {this.renderBorder()}
          {children}
        </Animated.View>
      </>
    );
  }
}

/**
 * Removes the colour, which may follow the scroll offset, from the style of a button. The button's press animation runs
 * on the native driver, and would move the scroll offset there too.
 */
function withoutColor(style: LabelStyle) {
  const { color: _, ...box } = StyleSheet.flatten(style as StyleProp<TextStyle>) ?? {};
  return box as ViewStyle;
}

const EMPTY_SLOT = Size.Icon.Base * 2;
const DEFAULT_BORDER_THRESHOLD: Offsets = [0, Size.TopNavigation.TotalHeight];

const fadeIn = (scrollY: Animated.Value, threshold: Offsets, opacity: number) =>
  interpolateOffset(scrollY, threshold, [0, opacity]);

const { Primary, Accent, Quaternary, Utility } = Palette;

/** The first colour flag of this list that is set wins. Buttons and texts have another order. */
const LEFT_COLORS: readonly (readonly [flag: keyof BackgroundColorProps, color: string])[] = [
  ['white', Utility.White.color()],
  ['whiteOff', Utility.Grey.color(100)],
  ['grey', Utility.Grey.color()],
  ['primaryColor', Primary.color()],
  ['accentColor', Accent.color()],
  ['yellow', Quaternary.color()],
  ['darkGrey', Utility.Grey.color(900)],
  ['darkPrimaryColor', Primary.color()],
  ['lightGrey', Utility.Grey.color(300)],
  ['lightPrimaryColor', Primary.color(300)],
  ['lightAccentColor', Accent.color()],
  ['lightYellow', Quaternary.color(300)],
];

const leftColor = (props: NavigationHeaderProps) =>
  props.leftColor ?? LEFT_COLORS.find(([flag]) => props[flag])?.[1] ?? Utility.White.color();

export const styles = StyleSheet.create({
  container: {
    zIndex: 1,
    width: '100%',
    height: Size.TopNavigation.TotalHeight,
    backgroundColor: Utility.White.color(),
  },
  navigation: {
    position: 'absolute',
    // Above the header's children, which often begin with a spacer as high as the bar. It would take presses on the buttons.
    zIndex: 1,
    top: Size.SafeArea.Top,
    left: 0,
    right: 0,
    height: Size.TopNavigation.Height,
    flexDirection: 'row',
    justifyContent: 'space-between',
    // Icon buttons are higher than the bar. Centred, their glyphs are still in line with the title.
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  left: { alignItems: 'flex-start', pointerEvents: 'box-none' },
  right: { pointerEvents: 'box-none' },
  rightWide: { flex: 1, pointerEvents: 'box-none' },
  touchThrough: { pointerEvents: 'box-none' },
  leftButton: { paddingLeft: Size.Padding.Small },
  rightButton: { paddingRight: Size.Padding.Small },
  rightText: {
    // If the button grew, it would also take presses on the title. With `flexGrow: 0` it would have no width on phones.
    flex: 0,
    flexBasis: 'auto',
    paddingRight: Size.Padding.Small,
    alignItems: 'flex-end',
  },
  bell: { backgroundColor: uiConstants.TRANSPARENT },
  border: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  titleContainer: {
    position: 'absolute',
    zIndex: 2,
    top: Size.SafeArea.Top,
    left: 0,
    right: 0,
    height: Size.ButtonHeight.Base,
    // Together with the title's own padding, this ends a long title right before the icons.
    paddingHorizontal: 1.5 * Size.Icon.Base,
    pointerEvents: 'none',
  },
  titleWrapper: { flex: 1 },
  title: {
    lineHeight: Size.TopNavigation.Height,
    paddingHorizontal: Size.Padding.Tiny,
    textAlign: 'center',
    backgroundColor: uiConstants.TRANSPARENT,
  },
});
