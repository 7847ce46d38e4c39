import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { ScrollCallbacks } from '../../../design/scrolling/scrollCallbacks';
import { followScroll } from '../../../design/scrolling/scrolling';
import type { Header } from './createHeader';
import type { Position } from './scrollRules';

type Options = {
  onScroll: (at: Position) => void;
  /** A slow drag has left the header half collapsed; at this offset it will be whole. */
  onShortDrag: (offset: number) => void;
};

/** The props by which a section moves the header, from the start of a drag until it comes to rest. */
export function useSectionScroll(header: Header, { onScroll, onShortDrag }: Options) {
  const [section] = useState({ y: 0, startOffsetY: 0, movesHeader: false });
  const range = header.max - header.min;

  const callbacks = useRef<ScrollCallbacks>({});
  callbacks.current = {
    onScroll({ nativeEvent }) {
      const delta = nativeEvent.contentOffset.y - section.y;
      section.y = nativeEvent.contentOffset.y;
      onScroll(nativeEvent);
      if (section.movesHeader) header.follow(delta, nativeEvent);
    },
    onScrollBeginDrag({ nativeEvent }) {
      section.startOffsetY = nativeEvent.contentOffset.y;
      section.movesHeader = true;
    },
    onScrollEndDrag({ nativeEvent: { contentOffset, velocity } }) {
      if (velocity?.y) return;
      const dragged = contentOffset.y - section.startOffsetY;
      if (Math.abs(dragged) >= range) section.movesHeader = false;
      // To a browser the completion is one more short drag.
      else if (dragged > 0 && !header.isCollapsed()) onShortDrag(section.startOffsetY + range);
    },
    onMomentumScrollEnd() {
      section.movesHeader = false;
    },
  };
  const [scroll] = useState(() => followScroll(new Animated.Value(0), () => callbacks.current));
  useEffect(() => scroll.stop, [scroll]);
  // At a press on the clock an iPhone scrolls up without a drag, and the header would stay away.
  return { ...scroll.props, onScrollToTop: header.expand };
}
