import { backHandlers } from './handlers';
import type { BackButton } from './types';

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
  if (backHandlers.press()) history.forward();
  else history.back();
}

let isListening = false;

export const backButton: BackButton = {
  ...backHandlers,
  listen(handler) {
    if (!isListening) {
      isListening = true;
      globalThis.addEventListener?.('popstate', onBack);
      globalThis.addEventListener?.('click', pushHistoryEntry, true);
    }
    return backHandlers.listen(handler);
  },
};
