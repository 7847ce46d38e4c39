import { createContext } from 'react';

/** How long iOS may take to fade a dialog out, in ms. */
const CLOSING_TIME = 450;

/** Dialogs that take turns: the first is open or still closing, the others wait in the order of their asking. */
export function createLine() {
  const dialogs: (() => void)[] = [];
  return {
    /** Calls `open` when its turn has come; gives what ends the turn, or the waiting. */
    join(open: () => void) {
      if (dialogs.push(open) === 1) open();
      return () => {
        if (dialogs[0] !== open) {
          dialogs.splice(dialogs.indexOf(open), 1);
          return;
        }
        setTimeout(() => {
          dialogs.shift();
          dialogs[0]?.();
        }, CLOSING_TIME);
      };
    },
  };
}

/** The app has one line, and each dialog another for those that are drawn inside it. */
export const LineContext = createContext(createLine());
