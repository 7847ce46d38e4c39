import { createContext } from 'react';

/** A queue in which only the first entry is active. The next one starts when the first is removed. */
export function createModalQueue() {
  const waiting: (() => void)[] = [];
  return {
    /** Calls `start` once all earlier entries have been removed, or at once if there are none. */
    enqueue(start: () => void) {
      if (waiting.push(start) === 1) start();
    },
    remove(start: () => void) {
      const at = waiting.indexOf(start);
      waiting.splice(at, 1);
      if (at === 0) waiting[0]?.();
    },
  };
}

/**
 * The app has one queue, and each dialog another for the dialogs rendered inside it. Inner dialogs must be gone before
 * the outer one closes, otherwise iOS leaves the outer one on the screen, empty.
 */
export const ModalQueueContext = createContext(createModalQueue());
