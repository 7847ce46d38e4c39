import type { ComponentType, ReactElement, ReactNode } from 'react';
import {
  Animated,
  type FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
  type ViewToken,
} from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import type { BoxStyle } from '../../design/animation/animatable';
import { PureComponent, type TestIDProps } from '../../design/base/Component';
import { Loader } from '../../design/Loader';
import { FloatingHeader } from '../../design/scrolling/FloatingHeader';
import { followScroll, type ScrollCallbacks } from '../../design/scrolling/scrolling';
import { Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { DragArea } from './DragArea';

/** How far a finger has moved down since it touched the list; see `onGestureEvent`. */
export type DragEvent = { nativeEvent: { translationY: number } };

type ListProps<Item> = Pick<
  FlatListProps<Item>,
  | 'extraData'
  | 'initialNumToRender'
  | 'ItemSeparatorComponent'
  | 'keyboardDismissMode'
  | 'keyboardShouldPersistTaps'
  | 'keyExtractor'
  | 'removeClippedSubviews'
  | 'viewabilityConfig'
>;

export type FlatListWithHeaderProps<Item> = ScrollCallbacks &
  ListProps<Item> & {
    data: readonly Item[] | null | undefined;
    renderItem: (row: ListRenderItemInfo<Item>) => ReactElement | null;
    ListEmptyComponent?: ComponentType | ReactElement | null;
    /** The scene's header, which stays at the top while the rows scroll beneath it. */
    children?: ReactNode;
    /** Created at 0 by the scene; kept at the vertical offset of the rows. */
    scrollY?: Animated.Value;
    /** Heights of the header collapsed and expanded; the rows start below the expanded one. */
    headerMinSize?: number;
    headerMaxSize?: number;
    /** Height of the keyboard while it covers the rows. */
    headerSize?: number;
    /** Free space after the last row, so that it clears what is pinned to the bottom. */
    footerSize?: number;
    /** Shows the loader in place of the rows. */
    isLoading?: boolean;
    /** Shows a loader after the last row. */
    showFooterLoading?: boolean;
    bottomLoaderStyle?: StyleProp<ViewStyle>;
    /** Stands in place of an empty list. */
    noData?: ReactNode;
    /**
     * Called when the row at `index` comes into view: once for each length of `data`, and anew after a page has
     * been loaded in vain.
     */
    onScrolledToBottom?: () => void;
    scrolledToBottomThreshold?: { index: number };
    /**
     * Mirrors the list from top to bottom: it begins at the bottom edge and grows upwards. Rows are mirrored with
     * it; they and `bottomLoaderStyle` turn themselves upright.
     */
    reversed?: boolean;
    /** The list stands in an animated box, whose edges `animatedStyle` may move. */
    animated?: boolean;
    animatedStyle?: BoxStyle;
    /** A finger drags over the list, and lifts. On iOS a mirrored list reports mirrored distances. */
    onGestureEvent?: (event: DragEvent) => void;
    onGestureEnded?: (event: DragEvent) => void;
    /** Without effect: the list draws ten windows ahead. */
    scrollRenderAheadDistance?: number;
    style?: StyleProp<ViewStyle>;
  };

const showsRows = <Item,>({ isLoading, noData, data }: FlatListWithHeaderProps<Item>) =>
  !isLoading && !(noData && !data?.length);

/** Only an animated list hands its offset to the native driver. Its own type loses that of the rows. */
const AnimatedList = Animated.FlatList as unknown as typeof FlatList;

/** The long lists of scenes that have a header; the counterpart of `ScrollViewWithHeaderView`. */
export class FlatListWithHeaderView<Item> extends PureComponent<FlatListWithHeaderProps<Item>> {
  static componentName = 'FlatListWithHeaderView';

  private readonly scrollY = this.props.scrollY ?? new Animated.Value(0);
  private readonly scroll = followScroll(this.scrollY, () => this.props);
  /** A list can't change it later. */
  private readonly viewabilityConfig = this.props.viewabilityConfig ?? { itemVisiblePercentThreshold: 1 };
  private reportedLength?: number;

  override componentDidUpdate(previous: FlatListWithHeaderProps<Item> & TestIDProps) {
    const { isLoading, showFooterLoading } = this.props;
    if ((previous.isLoading && !isLoading) || (previous.showFooterLoading && !showFooterLoading)) {
      this.reportedLength = undefined;
    }
    if (showsRows(previous) && !showsRows(this.props)) {
      this.scroll.reset();
    }
  }

  override componentWillUnmount() {
    this.scroll.stop();
  }

  private onViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken[] }) => {
    const { data, scrolledToBottomThreshold, onScrolledToBottom } = this.props;
    const { index = -1 } = scrolledToBottomThreshold ?? {};
    // The rows in between are never seen on a long jump.
    const isReached = index >= 0 && viewableItems.some((row) => (row.index ?? -1) >= index);
    if (isReached && data?.length !== this.reportedLength) {
      this.reportedLength = data?.length;
      onScrolledToBottom?.();
    }
  };

  private reporter = (report?: (event: DragEvent) => void) => (distance: number) => {
    const isMirrored = this.props.reversed && AppConfig.isIOS;
    report?.({ nativeEvent: { translationY: isMirrored ? -distance : distance } });
  };

  override render() {
    const { props } = this;
    return (
      <View style={[styles.container, props.style]}>
        <FloatingHeader header={props.children} scrollY={this.scrollY} />
        {this.renderContent()}
      </View>
    );
  }

  private renderContent() {
    const { props } = this;
    const { headerMaxSize = Size.TopNavigation.TotalHeight } = props;
    if (props.isLoading) {
      return <Loader style={{ marginTop: headerMaxSize }} />;
    }
    if (!showsRows(props)) {
      return <View style={[styles.container, { paddingTop: headerMaxSize }]}>{props.noData}</View>;
    }
    const list = this.renderList(headerMaxSize);
    const content =
      props.onGestureEvent || props.onGestureEnded ? (
        <DragArea onDrag={this.reporter(props.onGestureEvent)} onEnd={this.reporter(props.onGestureEnded)}>
          {list}
        </DragArea>
      ) : (
        list
      );
    return props.animated ? (
      <Animated.View style={[styles.animated, props.animatedStyle]}>{content}</Animated.View>
    ) : (
      content
    );
  }

  private renderList(headerSize: number) {
    const { props } = this;
    // An animated box keeps clear of the keyboard by itself.
    const keyboard = props.animated ? 0 : (props.headerSize ?? 0);
    const footer = props.showFooterLoading ? 0 : (props.footerSize ?? 0);
    const { onScroll, onMomentumScrollEnd, scrollEventThrottle } = this.scroll;
    // The list turns its rows upright, but mirrored rows do that themselves.
    const renderMirrored = (row: ListRenderItemInfo<Item>) => (
      <View style={styles.reversed}>{props.renderItem(row)}</View>
    );
    return (
      <AnimatedList
        contentContainerStyle={
          props.reversed
            ? { paddingTop: keyboard, paddingBottom: footer + headerSize }
            : { paddingTop: headerSize, paddingBottom: footer + keyboard }
        }
        contentInsetAdjustmentBehavior="never"
        data={props.data}
        extraData={props.extraData}
        initialNumToRender={props.initialNumToRender}
        inverted={props.reversed}
        ItemSeparatorComponent={props.ItemSeparatorComponent}
        keyboardDismissMode={props.keyboardDismissMode}
        keyboardShouldPersistTaps={props.keyboardShouldPersistTaps ?? 'handled'}
        keyExtractor={props.keyExtractor}
        ListEmptyComponent={props.ListEmptyComponent}
        ListFooterComponent={props.showFooterLoading ? this.renderFooterLoader() : null}
        onMomentumScrollEnd={onMomentumScrollEnd}
        onScroll={onScroll}
        onViewableItemsChanged={this.onViewableItemsChanged}
        removeClippedSubviews={props.removeClippedSubviews}
        renderItem={props.reversed ? renderMirrored : props.renderItem}
        scrollEventThrottle={scrollEventThrottle}
        scrollIndicatorInsets={props.reversed ? { bottom: headerSize } : { top: headerSize }}
        style={styles.list}
        testID={props.testID}
        viewabilityConfig={this.viewabilityConfig}
      />
    );
  }

  private renderFooterLoader() {
    const { reversed, bottomLoaderStyle } = this.props;
    return (
      <View style={reversed && styles.reversed}>
        <View style={[styles.bottomLoader, bottomLoaderStyle]}>
          <Loader small />
        </View>
      </View>
    );
  }
}

export const styles = StyleSheet.create({
  container: { flex: 1 },
  separator: { height: Size.Padding.Base, flex: 1, opacity: uiConstants.OPACITY },
  reversed: { transform: [{ scaleY: -1 }] },
  bottomLoader: {
    height: Size.ButtonHeight.Base + 2 * Size.Padding.Big,
    width: AppConfig.window.width,
  },
  animated: StyleSheet.absoluteFill,
  list: { flex: 1 },
});
