import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Animated, type FlatList, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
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
  /** Without it a page is known by its place. */
  keyExtractor?: (item: Item, index: number) => string;
  /** From the start of one card to that of the next; the window's width unless given. */
  pageWidth?: number;
  /** The part of `pageWidth` that lies between two cards. */
  gap?: number;
  /** The space before the first card and after the last. Every card rests so far from the left edge. */
  inset?: number;
  /** Unless given, from two pages on. `scrollToPage` works in any case. */
  scrollEnabled?: boolean;
  /** Kept at the position in pages, for what follows from outside, such as a tab bar. */
  animatedPage?: Animated.Value;
  /** A swipe begins; in a browser any movement does. */
  onSwipeStart?: () => void;
  /** A swipe has come to rest; not called for `scrollToPage`. At the end `page` is the first that shows whole. */
  onSwipeEnd?: (page: number, isAtEnd: boolean) => void;
  /** What screen readers call the row. */
  label?: string;
  /**
   * How many screens of pages are drawn, with the one in sight in the middle; 21 unless given. Photos load as soon as they are
   * drawn, so 3 saves most of them. What is drawn no more loses its state, and the carousel may change its height.
   */
  windowSize?: number;
  /** The pages fill the height of the parent; otherwise the carousel is as high as they are. */
  fill?: boolean;
  testID?: string;
  ref?: Ref<CarouselHandle>;
};

/** Only an animated list hands its offset to the native driver. Its own type loses that of the pages. */
const AnimatedList = Animated.FlatList as unknown as typeof FlatList;

/** A card counts as whole when no more than this part of it is cut off. */
const MAX_HIDDEN_PART = 0.1;

const isNear = (offset: number, other: number) => Math.abs(offset - other) < 1;

/**
 * Pages or cards side by side, which snap into place.
 *
 *     <Carousel data={sits} pageWidth={330} gap={20} inset={34} renderItem={({ item }) => <Card sit={item} />} />
 */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { data, renderItem, pageWidth = AppConfig.window.width, gap = 0, inset = gap / 2 } = props;
  const list = useRef<FlatList<Item>>(null);
  /** The offset to which `scrollToPage` is taking the carousel. */
  const targetOffset = useRef<number>(undefined);

  function handleScrollEnd({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) {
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
    onScroll: ({ nativeEvent }) => props.animatedPage?.setValue(nativeEvent.contentOffset.x / pageWidth),
    onScrollBeginDrag: () => props.onSwipeStart?.(),
    onMomentumScrollEnd: handleScrollEnd,
    onScrollEndDrag: (event) => {
      // An iPhone tells no end of a fling when the finger lifts just where a page rests.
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
