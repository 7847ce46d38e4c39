import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, createRef, type ReactElement, type ReactNode } from 'react';
import {
  Animated,
  type FlatList,
  type FlatListProps,
  Platform,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import type { BoxStyle } from '../../design/animation/animatable';
import { PureComponent, type TestIDProps } from '../../design/base/Component';
import { Loader } from '../../design/Loader';
import { AnimatedList } from '../../design/scrolling/AnimatedList';
import { FloatingHeader } from '../../design/scrolling/FloatingHeader';
import { IsRecycledContext } from '../../design/scrolling/recycling';
import type { ScrollCallbacks, ScrollEvent } from '../../design/scrolling/scrollCallbacks';
import { followScroll } from '../../design/scrolling/scrolling';
import { Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import type { NextPage } from '../../selectors/lists';
import { isContentReady, Loaded, type LoadedProps } from '../Loaded';
import { LoadFailed } from '../LoadFailed';
import { Cell } from './Cell';
import { DragArea } from './DragArea';
import { MovedRowsShield } from './MovedRowsShield';
import { type ItemRow, type ListContent, type Row, rowsOf } from './rows';

/** How far a finger has moved down since it touched the list; see `onGestureEvent`. */
export type DragEvent = { nativeEvent: { translationY: number } };

type ListProps = Pick<
  FlatListProps<unknown>,
  'extraData' | 'keyboardDismissMode' | 'keyboardShouldPersistTaps'
>;

export type FlatListWithHeaderProps<Item> = ScrollCallbacks &
  ListProps &
  ListContent<Item> &
  LoadedProps & {
    /** `index` counts within the item's section. */
    renderItem: (row: { item: Item; index: number }) => ReactElement | null;
    /** Rendered between the items of a section. */
    ItemSeparatorComponent?: ComponentType;
    /** Scrolls with the rows, before the first one. It stays while a loader, an error or `noData` replaces them. */
    ListHeaderComponent?: ReactElement | null;
    /** Lets a short list scroll too, for example to hide its list header. */
    contentMinHeight?: number;
    /** Called with the visible items whenever they change. An item counts as visible if 1 % of it is. */
    onViewableItemsChanged?: (items: Item[]) => void;
    /** The scene's header, which stays at the top while the rows scroll beneath it. */
    children?: ReactNode;
    /** An `Animated.Value(0)` of the scene, which the list keeps at its scroll offset. */
    scrollY?: Animated.Value;
    /** Height of the expanded header; the rows start below it. */
    headerMaxSize?: number;
    /** Has no effect: a collapsing header knows its minimum height itself. */
    headerMinSize?: number;
    /** Height of the keyboard while it covers the rows. */
    headerSize?: number;
    /** Free space after the last row, so that nothing pinned to the bottom covers it. */
    footerSize?: number;
    /** Shows a loader or "Try again" after the last row, while the next page loads or after that has failed. */
    nextPage?: NextPage;
    bottomLoaderStyle?: StyleProp<ViewStyle>;
    /**
     * Called when the item at `index`, counted through all sections, becomes visible: once for each length of the list,
     * and again after a page load that has added nothing.
     */
    onScrolledToBottom?: () => void;
    scrolledToBottomThreshold?: { index: number };
    /**
     * Mirrors the list vertically, so that it starts at the bottom edge and grows upwards. Rows and the footer loader
     * are mirrored too. They have to mirror themselves back, the loader by `bottomLoaderStyle`.
     */
    reversed?: boolean;
    /** Wraps the list in an `Animated.View` as large as this element. `animatedStyle` may move its edges. */
    animated?: boolean;
    animatedStyle?: BoxStyle;
    /** Called while a finger drags over the list, and when it lifts. On iOS a `reversed` list negates the distances. */
    onGestureEvent?: (event: DragEvent) => void;
    onGestureEnded?: (event: DragEvent) => void;
    style?: StyleProp<ViewStyle>;
  };

const countOf = <Item,>({ data, sections }: ListContent<Item>) =>
  sections?.reduce((count, section) => count + section.data.length, 0) ?? data?.length ?? 0;

const showsList = <Item,>(props: FlatListWithHeaderProps<Item>) =>
  isContentReady(props) || Boolean(props.ListHeaderComponent);

const VIEWABILITY = { itemVisiblePercentThreshold: 1, minimumViewTime: 0 };
/** Turns off FlashList's anchor, which would keep a row that is added at the top out of view. */
const NO_ANCHOR = { disabled: true };
/** In points. A mirrored list that is scrolled up by less brings a new message into view by itself, except in a browser. */
export const FOLLOWED_DISTANCE = Platform.OS === 'web' ? 0 : 100;
/** Scrolls to a new message if the newest ones are in view. While the member reads older ones, the list doesn't move. */
const KEEP_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: FOLLOWED_DISTANCE };
/** The `windowSize` of a mirrored list. Every rendered row slows down each key press in the message field of a browser. */
const MIRRORED_WINDOW_SIZE = 7;
const keyOf = ({ key }: { key: string }) => key;
const kindOf = <Item,>(row: Row<Item>) => ('item' in row ? 'item' : 'header');

/**
 * A long list under the header of a scene. For other content there is `ScrollViewWithHeaderView`. Unless it is
 * `reversed`, the list recycles its rows: a row that has scrolled out of view gets another item, but keeps its state.
 *
 *     <FlatListWithHeaderView ref={list} data={ids} keyExtractor={String} renderItem={({ item }) => <Card id={item} />}>
 *       <NavigationHeaderView grey title={title} />
 *     </FlatListWithHeaderView>
 */
export class FlatListWithHeaderView<Item> extends PureComponent<FlatListWithHeaderProps<Item>> {
  static componentName = 'FlatListWithHeaderView';

  private readonly scrollY = this.props.scrollY ?? new Animated.Value(0);
  private readonly scroll = followScroll(this.scrollY, () => ({ ...this.props, onScroll: this.onScroll }));
  private readonly upright = createRef<FlashListRef<Row<Item>>>();
  private readonly mirrored = createRef<FlatList<Row<Item>>>();
  private notifyFlashList?: (event: ScrollEvent) => void;
  private reportedLength?: number;
  private rows: readonly Row<Item>[] = [];
  private offset = 0;
  /** The target offset of a jump that waits until the content is tall enough. */
  private pendingOffset?: number;

  override componentDidUpdate(previous: FlatListWithHeaderProps<Item> & TestIDProps) {
    if (
      (!isContentReady(previous) && isContentReady(this.props)) ||
      (previous.nextPage && !this.props.nextPage)
    ) {
      this.reportedLength = undefined;
    }
    if (showsList(previous) && !showsList(this.props)) {
      this.offset = 0;
      this.scroll.reset();
    }
    // The threshold may now be at a row that is already visible, for which FlashList would send no event.
    if (countOf(previous) !== countOf(this.props)) {
      this.upright.current?.recomputeViewableItems();
    }
  }

  override componentWillUnmount() {
    this.scroll.stop();
  }

  /** A jump (`animated: false`) may be requested before the rows are rendered: it then waits for them. */
  scrollToOffset({ offset, animated = true }: { offset: number; animated?: boolean }) {
    this.pendingOffset = animated || offset === this.offset ? undefined : offset;
    (this.upright.current ?? this.mirrored.current)?.scrollToOffset({ offset, animated });
  }

  private onContentSizeChange = () => {
    if (this.pendingOffset !== undefined)
      this.scrollToOffset({ offset: this.pendingOffset, animated: false });
  };

  private onScroll = (event: ScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    this.offset = contentOffset.y;
    // The content is tall enough now. So either the jump has been made, or the member has scrolled elsewhere.
    if (contentSize.height - layoutMeasurement.height >= (this.pendingOffset ?? 0) - 1) {
      this.pendingOffset = undefined;
    }
    this.notifyFlashList?.(event);
    this.props.onScroll?.(event);
  };

  private onViewableItemsChanged = ({ viewableItems }: { viewableItems: { item: Row<Item> }[] }) => {
    const { scrolledToBottomThreshold, onScrolledToBottom, onViewableItemsChanged } = this.props;
    const { index = -1 } = scrolledToBottomThreshold ?? {};
    const visibleRows = viewableItems
      .map(({ item }) => item)
      .filter((row) => row && 'item' in row) as ItemRow<Item>[];
    onViewableItemsChanged?.(visibleRows.map(({ item }) => item));
    // A long jump skips rows, so any row from `index` on counts.
    const isReached = index >= 0 && visibleRows.some(({ position }) => position >= index);
    if (isReached && countOf(this.props) !== this.reportedLength) {
      this.reportedLength = countOf(this.props);
      onScrolledToBottom?.();
    }
  };

  private createDragReporter = (report?: (event: DragEvent) => void) => (distance: number) => {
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
    if (!showsList(props)) {
      return <View style={[styles.container, { paddingTop: headerMaxSize }]}>{this.renderLoaded()}</View>;
    }
    const list = this.renderList(headerMaxSize);
    return props.animated ? (
      <Animated.View style={[styles.animated, props.animatedStyle]}>{list}</Animated.View>
    ) : (
      list
    );
  }

  private renderLoaded() {
    const { loadState, noData, onRetry } = this.props;
    return <Loaded loadState={loadState} noData={noData} onRetry={onRetry} />;
  }

  private renderList(headerHeight: number) {
    const { props } = this;
    // An `animated` list makes room for the keyboard by `animatedStyle`.
    const keyboard = props.animated ? 0 : (props.headerSize ?? 0);
    const footer = props.nextPage ? 0 : (props.footerSize ?? 0);
    const hasRows = isContentReady(props);
    this.rows = hasRows ? rowsOf(props) : [];
    const shared = {
      contentContainerStyle: [
        props.reversed
          ? { paddingTop: keyboard, paddingBottom: footer + headerHeight }
          : { paddingTop: headerHeight, paddingBottom: footer + keyboard },
        { minHeight: props.contentMinHeight, flexGrow: hasRows ? 0 : 1 },
      ],
      contentInsetAdjustmentBehavior: 'never' as const,
      data: this.rows,
      keyboardDismissMode: props.keyboardDismissMode,
      keyboardShouldPersistTaps: props.keyboardShouldPersistTaps ?? 'handled',
      keyExtractor: keyOf,
      ListEmptyComponent: hasRows ? null : <View style={styles.standIn}>{this.renderLoaded()}</View>,
      ListFooterComponent: props.nextPage && hasRows ? this.renderFooterLoader() : null,
      ListHeaderComponent: props.ListHeaderComponent,
      ListHeaderComponentStyle: styles.listHeader,
      onContentSizeChange: this.onContentSizeChange,
      onViewableItemsChanged: this.onViewableItemsChanged,
      renderItem: this.renderRow,
      scrollIndicatorInsets: props.reversed ? { bottom: headerHeight } : { top: headerHeight },
      testID: props.testID,
      viewabilityConfig: VIEWABILITY,
    };
    // In a browser, a mirrored FlashList loses its place and inverts the mouse wheel. FlatList is fast enough for
    // messages.
    return props.reversed ? (
      this.wrapInDragArea(
        <AnimatedList
          ref={this.mirrored}
          {...shared}
          {...this.scroll.props}
          inverted
          maintainVisibleContentPosition={KEEP_PLACE}
          removeClippedSubviews={false}
          windowSize={MIRRORED_WINDOW_SIZE}
          style={styles.container}
        />,
      )
    ) : (
      <FlashList
        ref={this.upright}
        {...shared}
        CellRendererComponent={Cell}
        getItemType={kindOf}
        maintainVisibleContentPosition={NO_ANCHOR}
        renderScrollComponent={this.renderScroller}
      />
    );
  }

  /** Replaces FlashList's own scroll view, whose events only reach JavaScript. This one also feeds the native driver. */
  private renderScroller = ({ onScroll, children, ...rest }: ScrollViewProps) => {
    this.notifyFlashList = onScroll;
    return this.wrapInDragArea(
      <Animated.ScrollView {...rest} {...this.scroll.props}>
        {children}
        <MovedRowsShield rows={this.rows} topOf={this.topOf} />
      </Animated.ScrollView>,
    );
  };

  private topOf = (index: number) => {
    const list = this.upright.current;
    return (list?.getFirstItemOffset() ?? 0) + (list?.getLayout(index)?.y ?? 0);
  };

  private wrapInDragArea(scroller: ReactElement) {
    const { onGestureEvent, onGestureEnded } = this.props;
    return onGestureEvent || onGestureEnded ? (
      <DragArea
        onDrag={this.createDragReporter(onGestureEvent)}
        onEnd={this.createDragReporter(onGestureEnded)}
      >
        {scroller}
      </DragArea>
    ) : (
      scroller
    );
  }

  private renderRow = ({ item: row }: { item: Row<Item> }) => {
    const { renderItem, ItemSeparatorComponent: Separator, reversed } = this.props;
    const content = (
      <IsRecycledContext value={!reversed}>
        {'item' in row ? renderItem({ item: row.item, index: row.index }) : row.header}
        {Separator && 'item' in row && !row.isLast && <Separator />}
      </IsRecycledContext>
    );
    // A mirrored FlatList mirrors each row back. Undo that, because our rows mirror themselves.
    return reversed ? <View style={styles.mirroredRow}>{content}</View> : content;
  };

  private renderFooterLoader() {
    const { reversed, bottomLoaderStyle, nextPage, onRetry } = this.props;
    return (
      <View style={reversed && styles.reversed}>
        {nextPage === 'failed' ? (
          <LoadFailed small onRetry={onRetry} style={bottomLoaderStyle} />
        ) : (
          <View style={[styles.bottomLoader, bottomLoaderStyle]}>
            <Loader small />
          </View>
        )}
      </View>
    );
  }
}

export const styles = StyleSheet.create({
  container: { flex: 1 },
  separator: { height: Size.Padding.Base, flex: 1, opacity: uiConstants.OPACITY },
  reversed: { transform: [{ scaleY: -1 }] },
  // A row without height never counts as visible, but may be the one that has to trigger `onScrolledToBottom`.
  mirroredRow: { transform: [{ scaleY: -1 }], minHeight: StyleSheet.hairlineWidth },
  bottomLoader: {
    height: Size.ButtonHeight.Base + 2 * Size.Padding.Big,
    width: AppConfig.window.width,
  },
  animated: StyleSheet.absoluteFill,
  listHeader: { zIndex: 10 },
  standIn: { flexGrow: 1 },
});
