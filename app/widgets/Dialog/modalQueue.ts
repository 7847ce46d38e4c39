import { createContext } from 'react';

/** For what takes turns: the first has its own until it leaves, the others wait in the order of their asking. */
export function createModalQueue() {
  const waiting: (() => void)[] = [];
  return {
    /** Calls `start` when its turn has come. */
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
 * The app has one line, and each dialog another for those that are drawn inside it. Such a one must have gone before the
 * dialog around it closes, which iOS would leave standing, empty.
 */
export const ModalQueueContext = createContext(createModalQueue());
