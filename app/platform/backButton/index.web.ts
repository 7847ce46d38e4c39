import type { BackButton, BackPressHandler } from './types';

const handlers: BackPressHandler[] = [];

/**
 * Adds an entry to the browser's history, so that its back button goes back within the app instead of leaving the page.
 * Called at every click, because browsers skip entries that a page has added without a user gesture.
 */
function pushHistoryEntry() {
  if (history.state !== 'app') history.pushState('app', '');
}

function onBack() {
  if (history.state === 'app') return;
  // Returns to the entry that was just left. A new one would be skipped, because no user gesture precedes it.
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
