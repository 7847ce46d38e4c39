import type { BackButton, BackPressHandler } from './types';

const handlers: BackPressHandler[] = [];

/** The part that phones and browsers share. */
export const backHandlers: BackButton = {
  listen(handler) {
    handlers.push(handler);
    return () => {
      const position = handlers.indexOf(handler);
      if (position >= 0) handlers.splice(position, 1);
    };
  },
  press: () => [...handlers].reverse().some((handle) => handle()),
};
