import type { ScreenReader } from './types';

/** Readers tell only of changes in a live region that was there before. */
const region = globalThis.document?.body.appendChild(document.createElement('div'));
region?.setAttribute('aria-live', 'polite');
region?.setAttribute(
  'style',
  'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)',
);

export const screenReader: ScreenReader = {
  announce(text) {
    const line = document.createElement('p');
    line.textContent = text;
    region?.replaceChildren(line);
    // It has been heard by then, and is no part of the page.
    setTimeout(() => line.remove(), 5000);
  },
};
