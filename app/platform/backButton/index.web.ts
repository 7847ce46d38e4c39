import type { BackButton, BackPressHandler } from './types';

const handlers: BackPressHandler[] = [];

/**
 * One more entry in the browser's history, for its back button to take. It is laid down at a click: before the
 * first one there is nothing to go back from, and browsers pass over entries that a page made unasked.
 */
function pushHistoryEntry() {
  if (history.state !== 'app') history.pushState('app', '');
}

function onBack() {
  if (history.state === 'app') return;
  // Forward to the entry that is there: a new one would again be one that nobody asked for.
  if (handlers.toReversed().some((handle) => handle())) history.forward();
  else history.back();
}

let isListening = false;

export const backButton: BackButton = {
  listen(handler) {
    if (!isListening) {
      isListening = true;
      globalThis.addEventListener?.('popstate', onBack);
      globalThis.addEventListener?.('click', pushHistoryEntry, true);
    }
    handlers.push(handler);
    return () => {
      const position = handlers.indexOf(handler);
      if (position >= 0) handlers.splice(position, 1);
    };
  },
};
