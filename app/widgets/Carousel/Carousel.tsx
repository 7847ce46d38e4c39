import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Animated, type FlatList, Platform, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { AnimatedList } from '../../design/scrolling/AnimatedList';
import type { ScrollCallbacks, ScrollEvent } from '../../design/scrolling/scrollCallbacks';
import { followScroll, nativeOffset } from '../../design/scrolling/scrolling';
import { snapping } from './snapping';

export type CarouselHandle = { scrollToPage: (page: number, animated?: boolean) => void };

type Page<Item> = {
  item: Item;
  index: number;
  /** The carousel's position in pages, for opacities and transforms: 1.5 is half-way from the second to the third. */
  position: Animated.AnimatedDivision<number>;
};

export type CarouselProps<Item> = {
  data: readonly Item[];
  renderItem: (page: Page<Item>) => ReactNode;
  /** Without it, the index serves as key. */
  keyExtractor?: (item: Item, index: number) => string;
  /** From the start of one card to that of the next; by default the width of the window. */
  pageWidth?: number;
  /** The space between two cards, which is part of `pageWidth`. */
  gap?: number;
  /** The space before the first card and after the last. Each card comes to rest at this distance from the left edge. */
  inset?: number;
  /** True by default if there are two pages or more. `scrollToPage` works in any case. */
  scrollEnabled?: boolean;
  /** Set to the position in pages while the carousel scrolls, for elements that follow it, such as a tab bar. */
  animatedPage?: Animated.Value;
  /** Called when a swipe begins, and in a browser whenever the carousel begins to scroll. */
  onSwipeStart?: () => void;
  /**
   * Called when a swipe has come to rest, but not after `scrollToPage`. At the end of the row several cards may be
   * visible: `page` is then the first that is fully visible.
   */
  onSwipeEnd?: (page: number, isAtEnd: boolean) => void;
  /** The name of the row for screen readers. */
  label?: string;
  /**
   * How many screens of pages are rendered, with the visible one in the middle; 21 by default. Photos load as soon as
   * they are rendered, so 3 saves most of them. Pages outside are unmounted: they lose their state, and the carousel's
   * height may change.
   */
  windowSize?: number;
  /** The pages fill the height of the parent; otherwise the carousel is as high as they are. */
  fill?: boolean;
  testID?: string;
  ref?: Ref<CarouselHandle>;
};

/** A card counts as fully visible if no more than this part of it is cut off. */
const MAX_HIDDEN_PART = 0.1;

const isNear = (offset: number, other: number, tolerance = 1) => Math.abs(offset - other) < tolerance;

/**
 * Pages or cards side by side, which snap into place.
 *
 *     <Carousel data={sits} pageWidth={330} gap={20} inset={34} renderItem={({ item }) => <Card sit={item} />} />
 */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { data, renderItem, pageWidth = AppConfig.window.width, gap = 0, inset = gap / 2 } = props;
  const list = useRef<FlatList<Item>>(null);
  /** The offset to which `scrollToPage` is scrolling. */
  const targetOffset = useRef<number>(undefined);
  /** Whether a finger, its fling or an animated `scrollToPage` moves the carousel. */
  const isMoving = useRef(false);

  function handleScrollEnd({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) {
    isMoving.current = false;
    const end = contentSize.width - layoutMeasurement.width;
    const target = targetOffset.current;
    targetOffset.current = undefined;
    if (target !== undefined && isNear(contentOffset.x, Math.min(target, end))) return;
    const isAtEnd = contentOffset.x > end - 1;
    const position = contentOffset.x / pageWidth;
    const page = isAtEnd ? Math.ceil(position - MAX_HIDDEN_PART) : Math.round(position);
    props.onSwipeEnd?.(Math.max(0, Math.min(page, data.length - 1)), isAtEnd);
  }

  const callbacks = useRef<ScrollCallbacks>({});
  callbacks.current = {
    onScroll: (event) => {
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
      const position = contentOffset.x / pageWidth;
      props.animatedPage?.setValue(position);
      if (Platform.OS !== 'android' || isMoving.current) return;
      // When TalkBack scrolls, Android reports neither start nor end. TalkBack stops exactly at a page or the end of the row.
      const stops = [Math.round(position) * pageWidth, contentSize.width - layoutMeasurement.width];
      if (stops.some((stop) => isNear(stop, contentOffset.x, 0.1))) handleScrollEnd(event);
    },
    onScrollBeginDrag: () => {
      isMoving.current = true;
      props.onSwipeStart?.();
    },
    onMomentumScrollEnd: handleScrollEnd,
    onScrollEndDrag: (event) => {
      // If the finger lifts exactly where a page rests, iOS doesn't call `onMomentumScrollEnd`.
      const { contentOffset, targetContentOffset } = event.nativeEvent;
      if (targetContentOffset && isNear(targetContentOffset.x, contentOffset.x)) handleScrollEnd(event);
    },
  };
  const [scrollX] = useState(() => new Animated.Value(0));
  const [scroll] = useState(() => followScroll(scrollX, () => callbacks.current, 'x'));
  useEffect(() => scroll.stop, [scroll]);
  const position = useMemo(
    () => Animated.divide<number>(nativeOffset(scrollX), pageWidth),
    [scrollX, pageWidth],
  );

  useImperativeHandle(props.ref, () => ({
    scrollToPage(page, animated = true) {
      targetOffset.current = page * pageWidth;
      list.current?.scrollToOffset({ offset: page * pageWidth, animated });
    },
  }));

  const edge = inset - gap / 2;
  const snap = snapping({ count: data.length, pageWidth, oneAtATime: pageWidth >= AppConfig.window.width });
  return (
    <AnimatedList
      ref={list}
      horizontal
      {...snap.props}
      {...scroll.props}
      onMomentumScrollBegin={() => {
        isMoving.current = true;
      }}
      aria-label={props.label}
      data={data}
      getItemLayout={(_, index) => ({ index, length: pageWidth, offset: edge + index * pageWidth })}
      initialNumToRender={2}
      keyboardShouldPersistTaps="handled"
      keyExtractor={props.keyExtractor ?? ((_, index) => String(index))}
      ListFooterComponent={<View style={{ width: edge }} />}
      ListHeaderComponent={<View style={{ width: edge }}>{snap.snapPoints}</View>}
      renderItem={({ item, index }) => (
        <View style={{ width: pageWidth, paddingHorizontal: gap / 2 }}>
          {renderItem({ item, index, position })}
        </View>
      )}
      role="group"
      scrollEnabled={props.scrollEnabled ?? data.length > 1}
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      style={[props.fill ? styles.fill : styles.row, snap.props.style]}
      testID={props.testID}
      windowSize={props.windowSize}
    />
  );
}

const styles = StyleSheet.create({ row: { flexGrow: 0 }, fill: { flex: 1 } });
