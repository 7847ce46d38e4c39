import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export type ScrollCallbacks = {
  onScroll?: (event: ScrollEvent) => void;
  /** A finger begins to scroll. In a browser every movement counts as a drag, whatever causes it. */
  onScrollBeginDrag?: (event: ScrollEvent) => void;
  /** The finger lifts; with a `velocity` a fling follows. A browser tells it once the content rests. */
  onScrollEndDrag?: (event: ScrollEvent) => void;
  /** The content comes to rest after a fling; in a browser after every movement. */
  onMomentumScrollEnd?: (event: ScrollEvent) => void;
};

/** Is told every scroll event, and calls what the platform leaves out of the other callbacks. */
export type PhaseWatcher = { moved: (event: ScrollEvent) => void; stop: () => void };
