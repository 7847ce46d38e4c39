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
    // By then it has been read out. Screen readers must not find it in the page later.
    setTimeout(() => paragraph.remove(), 5000);
  },
};
