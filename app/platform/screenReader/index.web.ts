import type { ScreenReader } from './types';

/** Exists from the start, because screen readers announce only changes in a live region that they already know. */
const region = globalThis.document?.body.appendChild(document.createElement('div'));
region?.setAttribute('aria-live', 'polite');
region?.setAttribute(
  'style',
  'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)',
);

export const screenReader: ScreenReader = {
  announce(text) {
    const paragraph = document.createElement('p');
    paragraph.textContent = text;
    region?.replaceChildren(paragraph);
    // After 5 s the text has been read out. It is removed, so that screen readers don't find it in the page later.
    setTimeout(() => paragraph.remove(), 5000);
  },
};
