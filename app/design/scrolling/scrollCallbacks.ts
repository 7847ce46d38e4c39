import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export type ScrollCallbacks = {
  onScroll?: (event: ScrollEvent) => void;
  /** A finger begins to scroll. Browsers call this for every scroll, even without a finger. */
  onScrollBeginDrag?: (event: ScrollEvent) => void;
  /** The finger lifts; with a `velocity` a fling follows. Browsers call this when the content has come to rest. */
  onScrollEndDrag?: (event: ScrollEvent) => void;
  /** The content comes to rest after a fling; in browsers after every scroll. */
  onMomentumScrollEnd?: (event: ScrollEvent) => void;
};

/**
 * `moved` gets every scroll event. The watcher then calls the callbacks for which the platform has no
 * events of its own.
 */
export type PhaseWatcher = { moved: (event: ScrollEvent) => void; stop: () => void };
