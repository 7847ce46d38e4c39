import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, createRef, type ReactElement, type ReactNode } from 'react';
import {
  Animated,
  type FlatList,
  type FlatListProps,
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
    /** Drawn between the items of a section. */
    ItemSeparatorComponent?: ComponentType;
    /** Scrolls with the rows, before and above them. It stays while what `Loaded` shows stands in their place. */
    ListHeaderComponent?: ReactElement | null;
    /** Lets a short list scroll all the same, such as to hide its list header. */
    contentMinHeight?: number;
    /** Other items have come into view, by 1 % at least. */
    onViewableItemsChanged?: (items: Item[]) => void;
    /** The scene's header, which stays at the top while the rows scroll beneath it. */
    children?: ReactNode;
    /** Created at 0 by the scene; kept at the vertical offset of the rows. */
    scrollY?: Animated.Value;
    /** Height of the expanded header; the rows start below it. */
    headerMaxSize?: number;
    /** Changes nothing: a header that collapses knows its least height itself. */
    headerMinSize?: number;
    /** Height of the keyboard while it covers the rows. */
    headerSize?: number;
    /** Free space after the last row, so that it clears what is pinned to the bottom. */
    footerSize?: number;
    /** What stands after the last row while a further page is on its way, or when it has failed. */
    nextPage?: NextPage;
    bottomLoaderStyle?: StyleProp<ViewStyle>;
    /**
     * Called when the item at `index`, counted through all sections, comes into view: once for each number of items,
     * and anew after a page has been loaded in vain.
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
    style?: StyleProp<ViewStyle>;
  };

const countOf = <Item,>({ data, sections }: ListContent<Item>) =>
  sections?.reduce((count, section) => count + section.data.length, 0) ?? data?.length ?? 0;

const showsList = <Item,>(props: FlatListWithHeaderProps<Item>) =>
  isContentReady(props) || Boolean(props.ListHeaderComponent);

/** Only an animated list hands its offset to the native driver. Its own type loses that of the rows. */
const AnimatedList = Animated.FlatList as unknown as typeof FlatList;

const VIEWABILITY = { itemVisiblePercentThreshold: 1, minimumViewTime: 0 };
/** A row that is added at the top is to be seen, not to be kept out of view. */
const NO_ANCHOR = { disabled: true };
/** A new message shows when the reader is at the newest ones, and moves nothing while they read further back. */
const KEEP_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 100 };
/** Of a mirrored list. Whatever is drawn costs a browser time at every key press in the field beside it. */
const SCREENS_DRAWN = 7;
const keyOf = ({ key }: { key: string }) => key;
const kindOf = <Item,>(row: Row<Item>) => ('item' in row ? 'item' : 'header');

/**
 * The long lists of scenes that have a header; the counterpart of `ScrollViewWithHeaderView`. Unless it is
 * `reversed` it recycles its rows: one that has scrolled out is handed the next item, and keeps its own state.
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
  private notifyUprightList?: (event: ScrollEvent) => void;
  private reportedLength?: number;
  private rows: readonly Row<Item>[] = [];
  private offset = 0;
  /** Where a jump is to end that the content has been too short for. */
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
    // The threshold has moved, perhaps among the rows that are in view already.
    if (countOf(previous) !== countOf(this.props)) {
      this.upright.current?.recomputeViewableItems();
    }
  }

  override componentWillUnmount() {
    this.scroll.stop();
  }

  /** A jump (`animated: false`) may be asked for before the rows are there: it is made when they have come. */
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
    // With room for the jump it has been made, or the member has gone elsewhere.
    if (contentSize.height - layoutMeasurement.height >= (this.pendingOffset ?? 0) - 1) {
      this.pendingOffset = undefined;
    }
    this.notifyUprightList?.(event);
    this.props.onScroll?.(event);
  };

  private onViewableItemsChanged = ({ viewableItems }: { viewableItems: { item: Row<Item> }[] }) => {
    const { scrolledToBottomThreshold, onScrolledToBottom, onViewableItemsChanged } = this.props;
    const { index = -1 } = scrolledToBottomThreshold ?? {};
    const visibleRows = viewableItems
      .map(({ item }) => item)
      .filter((row) => row && 'item' in row) as ItemRow<Item>[];
    onViewableItemsChanged?.(visibleRows.map(({ item }) => item));
    // The rows in between are never seen on a long jump.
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
      return <View style={[styles.container, { paddingTop: headerMaxSize }]}>{this.renderStandIn()}</View>;
    }
    const list = this.renderList(headerMaxSize);
    return props.animated ? (
      <Animated.View style={[styles.animated, props.animatedStyle]}>{list}</Animated.View>
    ) : (
      list
    );
  }

  private renderStandIn() {
    const { loadState, noData, onRetry } = this.props;
    return <Loaded loadState={loadState} noData={noData} onRetry={onRetry} />;
  }

  private renderList(headerSize: number) {
    const { props } = this;
    // An animated box keeps clear of the keyboard by itself.
    const keyboard = props.animated ? 0 : (props.headerSize ?? 0);
    const footer = props.nextPage ? 0 : (props.footerSize ?? 0);
    const hasRows = isContentReady(props);
    this.rows = hasRows ? rowsOf(props) : [];
    const shared = {
      contentContainerStyle: [
        props.reversed
          ? { paddingTop: keyboard, paddingBottom: footer + headerSize }
          : { paddingTop: headerSize, paddingBottom: footer + keyboard },
        { minHeight: props.contentMinHeight, flexGrow: hasRows ? 0 : 1 },
      ],
      contentInsetAdjustmentBehavior: 'never' as const,
      data: this.rows,
      keyboardDismissMode: props.keyboardDismissMode,
      keyboardShouldPersistTaps: props.keyboardShouldPersistTaps ?? 'handled',
      keyExtractor: keyOf,
      ListEmptyComponent: hasRows ? null : <View style={styles.standIn}>{this.renderStandIn()}</View>,
      ListFooterComponent: props.nextPage && hasRows ? this.renderFooterLoader() : null,
      ListHeaderComponent: props.ListHeaderComponent,
      ListHeaderComponentStyle: styles.listHeader,
      onContentSizeChange: this.onContentSizeChange,
      onViewableItemsChanged: this.onViewableItemsChanged,
      renderItem: this.renderRow,
      scrollIndicatorInsets: props.reversed ? { bottom: headerSize } : { top: headerSize },
      testID: props.testID,
      viewabilityConfig: VIEWABILITY,
    };
    // Mirrored, FlashList loses its place in a browser and turns the wheel the wrong way. Messages are light rows.
    return props.reversed ? (
      this.inDragArea(
        <AnimatedList
          ref={this.mirrored}
          {...shared}
          {...this.scroll.props}
          inverted
          maintainVisibleContentPosition={KEEP_PLACE}
          removeClippedSubviews={false}
          windowSize={SCREENS_DRAWN}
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

  /** FlashList would pass scroll events on through the script; a scroller of our own feeds the native driver. */
  private renderScroller = ({ onScroll, children, ...rest }: ScrollViewProps) => {
    this.notifyUprightList = onScroll;
    return this.inDragArea(
      <Animated.ScrollView {...rest} {...this.scroll.props}>
        {children}
        <MovedRowsShield rows={this.rows} topOf={this.topOf} />
      </Animated.ScrollView>,
    );
  };

  private topOf = (place: number) => {
    const list = this.upright.current;
    return (list?.getFirstItemOffset() ?? 0) + (list?.getLayout(place)?.y ?? 0);
  };

  private inDragArea(scroller: ReactElement) {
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
    // The list turns its rows upright, but mirrored rows do that themselves.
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
  // A row without any height never counts as seen, and might be the one that asks for more.
  mirroredRow: { transform: [{ scaleY: -1 }], minHeight: StyleSheet.hairlineWidth },
  bottomLoader: {
    height: Size.ButtonHeight.Base + 2 * Size.Padding.Big,
    width: AppConfig.window.width,
  },
  animated: StyleSheet.absoluteFill,
  listHeader: { zIndex: 10 },
  standIn: { flexGrow: 1 },
});
