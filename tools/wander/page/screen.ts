/*
 * Finds the layer on top of the page, and reads its controls and text. The layer is the top
 * dialog, else the last `main` that isn't inert, else the body, and the other searches start from
 * it so that covered scenes don't count. `findTargets` returns live elements, while `describe`
 * turns one into plain data.
 */
import type { Target } from '../types';
import { getReactInternals } from './watch';

/**
 * Checkboxes, radio buttons and file inputs take no text, so they are pressed and described as
 * buttons.
 */
const FIELDS = 'textarea, select, input:not([type=checkbox], [type=radio], [type=file])';
const OUT_OF_USE = '[aria-disabled=true], [aria-hidden=true], [inert], :disabled';

export const all = (within: ParentNode, selector: string) => [
  ...within.querySelectorAll<HTMLElement>(selector),
];

/** A sheet that replaces a dialog of the phone's system is on top of the app's own dialogs. */
export const topDialog = () =>
  document.body.lastElementChild?.shadowRoot?.querySelector('dialog') ?? all(document, '[aria-modal]').at(-1);

export const topLayer = () => topDialog() ?? all(document, 'main:not([inert])').at(-1) ?? document.body;

export function isShown(element: Element): boolean {
  // Elements scrolled out of view still pass, since neither check looks at the viewport.
  if (!element.checkVisibility({ visibilityProperty: true })) return false;
  const { width, height } = element.getBoundingClientRect();
  return width > 0 && height > 0;
}

/**
 * React keeps click handlers in its props, not in the markup, so a plain `div` with `onClick` is
 * found only there.
 */
const takesPress = (element: HTMLElement) =>
  element.matches(`button, input, ${FIELDS}, [role=slider], .leaflet-interactive`) ||
  Boolean(getReactInternals<{ onClick?: unknown }>(element, '__reactProps')?.onClick);

export function findTargets(): HTMLElement[] {
  // The tabs lie outside a dialog, so they are left out while one is open.
  const tabs = topDialog() ? [] : all(document, '[data-testid=BottomNavigation] [role=tab]');
  const layer = topLayer();
  // Includes the buttons of the marketplace's web pages, because these pages close by themselves and change the app's data.
  const webPage = layer.querySelector<HTMLIFrameElement>('iframe:not([inert] *)')?.contentDocument;
  const ofWebPage = webPage ? all(webPage, 'button') : [];
  // `closest` also drops controls inside a disabled or hidden ancestor.
  return [...all(layer, ':not(svg *)').filter(takesPress), ...ofWebPage, ...tabs].filter(
    (element) => !element.closest(OUT_OF_USE) && isShown(element),
  );
}

export function describe(element: HTMLElement): Target {
  // Uses `||` so that an empty label falls through to the next source, not just a missing one.
  const name = element.ariaLabel || element.getAttribute('placeholder') || element.textContent;
  const isTab = element.closest('[data-testid=BottomNavigation]');
  return {
    kind: isTab ? 'tab' : element.matches(FIELDS) ? 'field' : 'button',
    name: (name || element.dataset.testid || element.localName).slice(0, 40),
    shape: `${element.className} ${element.parentElement?.className}`,
  };
}

export const textOf = (layer: HTMLElement) =>
  [
    // biome-ignore lint/performance/useDomNodeTextContent: only what is drawn counts, line by line
    layer.innerText,
    ...all(layer, '[aria-label]')
      .filter(isShown)
      .map(({ ariaLabel }) => ariaLabel),
    ...all(layer, FIELDS)
      .filter(isShown)
      .map((field) => (field as HTMLInputElement).value),
  ].join('\n');
