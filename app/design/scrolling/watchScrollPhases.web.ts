import type { PhaseWatcher, ScrollCallbacks, ScrollEvent } from './scrollCallbacks';

/** A scroll has ended when there was no scroll event for this long, in ms, and no finger or mouse button is down. */
const REST_TIME = 120;

let isPointerDown = false;
const release = () => {
  isPointerDown = false;
};

function onTouchStart({ target }: TouchEvent) {
  isPointerDown = true;
  // Listens on the touched element, because it gets these events even if its row has been removed from the page since.
  for (const end of ['touchend', 'touchcancel']) target?.addEventListener(end, release, { once: true });
}

function onMouseDown({ button }: MouseEvent) {
  isPointerDown = button === 0;
}

/** May be called repeatedly, because a browser adds the same listener only once. */
function watchPointers() {
  const early = { capture: true, passive: true };
  addEventListener('touchstart', onTouchStart, early);
  addEventListener('mousedown', onMouseDown, early);
  for (const end of ['mouseup', 'dragend', 'wheel']) addEventListener(end, release, early);
}

const changed = (event: ScrollEvent, changes: Partial<ScrollEvent['nativeEvent']>) => ({
  ...event,
  nativeEvent: { ...event.nativeEvent, ...changes },
});

/**
 * Browsers only report that something has scrolled. The first scroll event therefore begins a drag, and a pause ends
 * both the drag and its fling.
 */
export function watchScrollPhases(callbacks: () => ScrollCallbacks): PhaseWatcher {
  watchPointers();
  let restingAt = { x: 0, y: 0 };
  let timer: ReturnType<typeof setTimeout> | undefined;

  function awaitRest(event: ScrollEvent) {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (isPointerDown) return awaitRest(event);
      timer = undefined;
      restingAt = { ...event.nativeEvent.contentOffset };
      callbacks().onScrollEndDrag?.(changed(event, { velocity: { x: 0, y: 0 } }));
      callbacks().onMomentumScrollEnd?.(event);
    }, REST_TIME);
  }

  return {
    moved(event) {
      const begins = timer === undefined;
      awaitRest(event);
      if (begins) callbacks().onScrollBeginDrag?.(changed(event, { contentOffset: restingAt }));
    },
    stop() {
      clearTimeout(timer);
      timer = undefined;
      restingAt = { x: 0, y: 0 };
    },
  };
}
