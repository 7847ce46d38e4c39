import { createRef, type ReactNode } from 'react';
import {
  Animated,
  LayoutAnimation,
  type LayoutChangeEvent,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
} from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { Linear } from '../design/animation/layoutAnimations';
import { Body } from '../design/Body';
import { Component, type TestIDProps } from '../design/base/Component';
import { keyPressProps } from '../design/base/keyPressProps';
import { Column } from '../design/Column';
import { Row } from '../design/Row';
import { Palette, Size } from '../design/tokens';

export type HorizontalTabBarTab = {
  /** Passed to `onTabBarPress`. */
  id: string;
  text?: string;
  /** Rendered under the text. */
  tabExtraView?: ReactNode;
};

export type HorizontalTabBarProps = {
  tabs?: readonly HorizontalTabBarTab[];
  /** Index of the active tab. The parent changes it in `onTabBarPress`. */
  currentPage?: number;
  onTabBarPress: (id: string, index: number) => void;
  /** The current page as a fraction, such as a pager's offset divided by its width. Indicator and row follow it. */
  animatedPage?: Animated.Value;
  /** The tabs share the window's width equally. */
  fullWidth?: boolean;
  /** Colour of the active text and of the indicator. */
  activeTabColour?: string;
  tabsTextColor?: string;
  /** Underlines the whole box of the active tab. */
  activeTabColourFullWidth?: boolean;
  /** The indicator is as wide as the tab, not as its text. */
  activeIndicatorFullWidth?: boolean;
  tabsTextBold?: boolean;
  /** Used only if `tabsTextBold` is false. */
  activeTabBold?: boolean;
};

type Layout = { x: number; width: number };
type State = {
  /** Width of the row, which may be wider than the window. */
  scrollViewWidth: number;
  /** Changed only to re-render the bar after a tab's first measurement. The sizes themselves are in `tabData`. */
  measured: number;
};

/** @public */
export const HEIGHT = Size.TopNavigation.Height + Size.Padding.Base;
const WINDOW_WIDTH = AppConfig.window.width;
const MARGIN = Size.Padding.Base;

/** Text tabs with an indicator that slides under them. */
export class HorizontalTabBar extends Component<HorizontalTabBarProps, State> {
  static componentName = 'HorizontalTabBar';

  override state: State = { scrollViewWidth: 0, measured: -1 };

  private readonly scroller = createRef<ScrollView>();
  /** Not in the state, because later measurements needn't re-render the bar. The next render reads them. */
  private readonly tabData = new Map<number, Layout>();
  /**
   * A copy of `animatedPage`. When the last animated element detaches from a value, React Native removes all listeners
   * of that value, the parent's too.
   */
  private readonly page = new Animated.Value(this.props.currentPage ?? 0);
  private readonly parentPage = this.props.animatedPage;
  private listener?: string;

  override componentDidMount() {
    this.listener = this.parentPage?.addListener(({ value }) => this.follow(value));
  }

  override componentDidUpdate(previous: HorizontalTabBarProps & TestIDProps, { scrollViewWidth }: State) {
    const { currentPage = 0 } = this.props;
    if (currentPage !== (previous.currentPage ?? 0)) {
      this.scrollTo(currentPage);
    } else if (scrollViewWidth !== this.state.scrollViewWidth) {
      // The active tab may lie outside the window from the start.
      this.scroller.current?.scrollTo({ x: this.getTabOffset(currentPage), animated: false });
    }
  }

  override componentWillUnmount() {
    if (this.listener) {
      this.parentPage?.removeListener(this.listener);
    }
  }

  private get tabs() {
    return this.props.tabs ?? [];
  }

  private clamp = (index: number) => Math.max(0, Math.min(index, this.tabs.length - 1));

  /** The scroll offset that centres a tab, as far as the row reaches. */
  getTabOffset(index: number): number {
    const { x, width } = this.tabData.get(index) ?? { x: 0, width: WINDOW_WIDTH / 2 };
    const end = Math.max(0, this.state.scrollViewWidth - WINDOW_WIDTH);
    return Math.max(0, Math.min(x + (width - WINDOW_WIDTH) / 2, end));
  }

  /** The left edge of the indicator under a tab. */
  getTabRelativeOffset(index: number): number {
    const { fullWidth, activeIndicatorFullWidth } = this.props;
    const measured = this.tabData.get(index);
    if (!measured) {
      return 0;
    }
    if (fullWidth) {
      const slot = WINDOW_WIDTH / this.tabs.length;
      return Math.trunc(index * slot + (slot - measured.width) / 2);
    }
    return measured.x + (activeIndicatorFullWidth ? 0 : MARGIN);
  }

  private indicatorWidth = (index: number) => {
    const { fullWidth, activeIndicatorFullWidth } = this.props;
    const measured = this.tabData.get(index);
    if (!measured) {
      return WINDOW_WIDTH / this.tabs.length;
    }
    return measured.width - (fullWidth || activeIndicatorFullWidth ? 0 : 2 * MARGIN);
  };

  scrollTo(index: number) {
    if (!this.parentPage) {
      Animated.spring(this.page, { toValue: index, useNativeDriver: false }).start();
    }
    this.scroller.current?.scrollTo({ x: this.getTabOffset(index), animated: true });
  }

  /** Moves indicator and row along with the parent's page value. */
  private follow(page: number) {
    this.page.setValue(page);
    const index = Math.trunc(page);
    const [from, to] = [index, this.clamp(index + 1)].map((tab) => this.getTabOffset(tab));
    this.scroller.current?.scrollTo({ x: from + (to - from) * (page - index), animated: false });
  }

  private onTabPress({ id }: HorizontalTabBarTab, index: number) {
    this.props.onTabBarPress(id, index);
    this.scrollTo(index);
  }

  private measure =
    (index: number) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      const { x, width } = nativeEvent.layout;
      const isFirst = !this.tabData.has(index);
      this.tabData.set(index, { x, width });
      if (isFirst) {
        LayoutAnimation.configureNext(Linear);
        this.setState({ measured: index });
      }
    };

  private onContentSizeChange = (scrollViewWidth: number) => {
    if (scrollViewWidth !== this.state.scrollViewWidth) {
      this.setState({ scrollViewWidth });
    }
  };

  /** Interpolates a value of the tabs, such as a width, while the page moves from one tab to the next. */
  private interpolateTabs<Output extends number | string>(
    around: number,
    valueAt: (index: number) => Output,
  ) {
    const inputRange = [around - 1, around, around + 1].map(this.clamp);
    const outputRange = inputRange.map(valueAt) as number[] | string[];
    return this.page.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  }

  override render() {
    const { fullWidth, currentPage = 0, activeTabColour = Palette.Utility.Grey.color() } = this.props;
    return (
      <View accessibilityRole="tablist" testID={this.testID()}>
        <ScrollView
          ref={this.scroller}
          horizontal
          onContentSizeChange={this.onContentSizeChange}
          scrollEnabled={this.state.scrollViewWidth > WINDOW_WIDTH}
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
        >
          {this.tabs.length > 0 && (
            <Column middle style={fullWidth && styles.fullWidth}>
              <Row spaceAround={!fullWidth} style={styles.container}>
                {this.tabs.map((tab, index) => this.renderTab(tab, index, activeTabColour))}
              </Row>
              <Animated.View
                style={[
                  styles.indicator,
                  {
                    backgroundColor: activeTabColour,
                    width: this.interpolateTabs(currentPage, this.indicatorWidth),
                    left: this.interpolateTabs(currentPage, (index) => this.getTabRelativeOffset(index)),
                  },
                ]}
              />
            </Column>
          )}
        </ScrollView>
      </View>
    );
  }

  private renderTab(tab: HorizontalTabBarTab, index: number, activeTabColour: string) {
    const { props } = this;
    const { tabsTextBold = true, activeTabBold = true, fullWidth } = props;
    const tabsTextColor = props.tabsTextColor ?? Palette.Utility.Grey.color(900);
    const isActive = index === (props.currentPage ?? 0);
    const measure = this.measure(index);
    const press = () => this.onTabPress(tab, index);
    return (
      <TouchableOpacity
        key={tab.id}
        accessibilityRole="tab"
        aria-selected={isActive}
        onLayout={fullWidth ? undefined : measure}
        onPress={press}
        {...keyPressProps(' ', press)}
        style={fullWidth && styles.shared}
        testID={this.testID(`tab-${tab.id}`, 'Touchable')}
      >
        <View
          style={[
            styles.tab,
            !fullWidth && styles.natural,
            isActive &&
              props.activeTabColourFullWidth && [styles.underlined, { borderBottomColor: activeTabColour }],
          ]}
        >
          <Body
            animated
            bold={tabsTextBold || (activeTabBold && isActive)}
            center
            onLayout={fullWidth ? measure : undefined}
            style={{
              color: this.interpolateTabs(index, (other) =>
                other === index ? activeTabColour : tabsTextColor,
              ),
            }}
          >
            {tab.text}
          </Body>
          {tab.tabExtraView}
        </View>
      </TouchableOpacity>
    );
  }
}

export const styles = StyleSheet.create({
  container: { height: HEIGHT, alignItems: 'center' },
  tab: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  /** The padding keeps the text in line with its neighbours. */
  underlined: { borderBottomWidth: 2, paddingTop: 2 },
  natural: { marginHorizontal: MARGIN },
  shared: { flex: 1 },
  fullWidth: { width: WINDOW_WIDTH },
  indicator: { position: 'absolute', bottom: 0, height: 2 },
});
