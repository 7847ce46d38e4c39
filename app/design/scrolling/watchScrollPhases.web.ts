import type { PhaseWatcher, ScrollCallbacks, ScrollEvent } from './scrollCallbacks';

/** A scroll has ended when nothing moved for so long, in ms, and nothing holds it. */
const REST_TIME = 120;

let isPointerDown = false;
const release = () => {
  isPointerDown = false;
};

function holdByFinger({ target }: TouchEvent) {
  isPointerDown = true;
  // The touched element hears the end even when its row has left the page meanwhile.
  for (const end of ['touchend', 'touchcancel']) target?.addEventListener(end, release, { once: true });
}

function holdByMouse({ button }: MouseEvent) {
  isPointerDown = button === 0;
}

/** A browser adds the same listener only once. */
function watchPointers() {
  const early = { capture: true, passive: true };
  addEventListener('touchstart', holdByFinger, early);
  addEventListener('mousedown', holdByMouse, early);
  for (const end of ['mouseup', 'dragend', 'wheel']) addEventListener(end, release, early);
}

const changed = (event: ScrollEvent, changes: Partial<ScrollEvent['nativeEvent']>) => ({
  ...event,
  nativeEvent: { ...event.nativeEvent, ...changes },
});

/** Browsers tell only that something has moved: the first movement begins a drag, and rest ends it and its fling. */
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
