import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { ScrollCallbacks } from '../../../design/scrolling/scrollCallbacks';
import { followScroll } from '../../../design/scrolling/scrolling';
import type { Header } from './createHeader';
import type { Position } from './scrollRules';

type Options = {
  onScroll: (at: Position) => void;
  /** Called when a slow drag has left the header half collapsed. Scrolling to `offset` collapses it completely. */
  onShortDrag: (offset: number) => void;
};

/** The scroll props of a section. They move the header from the start of a drag until the scrolling ends. */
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
      // Browsers report the scroll that completes the collapse as another short drag.
      else if (dragged > 0 && !header.isCollapsed()) onShortDrag(section.startOffsetY + range);
    },
    onMomentumScrollEnd() {
      section.movesHeader = false;
    },
  };
  const [scroll] = useState(() => followScroll(new Animated.Value(0), () => callbacks.current));
  useEffect(() => scroll.stop, [scroll]);
  // A press on the status bar of an iPhone scrolls to the top without a drag, so the header must be expanded here.
  return { ...scroll.props, onScrollToTop: header.expand };
}
