import type { OnScreenKeyboard } from './types';

/** Removing the focus closes the on-screen keyboard. */
export function dismissKeyboard(): void {
  const focused = typeof document === 'undefined' ? null : document.activeElement;
  if (focused instanceof HTMLElement) focused.blur();
}

/**
 * On phones, the browser's keyboard covers the page and shrinks only the visual viewport. Zooming in shrinks it too, but
 * covers nothing.
 */
function getHeight() {
  const visible = globalThis.visualViewport;
  if (!visible || Math.abs(visible.scale - 1) > 0.01) return 0;
  const page = document.documentElement.clientHeight;
  return Math.max(0, Math.floor(page - visible.height - visible.offsetTop));
}

export const keyboard: OnScreenKeyboard = {
  getHeight,

  listen(listener) {
    const listening = new AbortController();
    for (const change of ['resize', 'scroll']) {
      globalThis.visualViewport?.addEventListener(change, () => listener(getHeight()), {
        signal: listening.signal,
      });
    }
    return () => listening.abort();
  },
};
