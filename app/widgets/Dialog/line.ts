import { createContext } from 'react';

/** For what takes turns: the first has its own until it leaves, the others wait in the order of their asking. */
export function createLine() {
  const turns: (() => void)[] = [];
  return {
    /** Calls `begin` when its turn has come. */
    join(begin: () => void) {
      if (turns.push(begin) === 1) begin();
    },
    leave(begin: () => void) {
      const at = turns.indexOf(begin);
      turns.splice(at, 1);
      if (at === 0) turns[0]?.();
    },
  };
}

/**
 * The app has one line, and each dialog another for those that are drawn inside it. Such a one must have gone before the
 * dialog around it closes, which iOS would leave standing, empty.
 */
export const LineContext = createContext(createLine());
