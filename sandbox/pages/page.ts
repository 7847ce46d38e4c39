/*
 * Builds the complete HTML document around the content of a page, with its styles and script
 * inline. The script intercepts each submitted form and posts its values as JSON together with the
 * pass from the body. After a success inside the app, it tells the app to close the page or to
 * reload after a payment. For forms marked `data-stays`, and in a plain browser, it fetches the
 * same address again with the pass as a header and swaps in the new body. An error reply puts its
 * first message into the form's alert.
 */
import { uiConstants } from '../../app/design/uiConstants';
import { palette } from '../../artwork/drawing/palette';
import { html, type Markup } from './markup';

/** The app's font files, by weight. */
export const FONTS = {
  400: '@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf',
  600: '@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf',
};

/**
 * The style sheet and the font routes in pages.ts both build their addresses here, so they can't
 * drift apart. Weight 600 gives `/site/fonts/600.ttf`.
 */
export const fontPath = (weight: string) => `/site/fonts/${weight}.ttf`;

/**
 * The colours come from the palette of the artwork, so a change there also changes these pages.
 * They are put into the style sheet as they are, so each must be a valid CSS colour.
 */
const { ink, inkSoft, greyLight, greyPale, teal, white, magenta } = palette;
/**
 * The app's constant is a bare number, and CSS needs a unit for a length other than zero.
 */
const RADIUS = `${uiConstants.BORDER_RADIUS}px`;

/** Sizes, colours and fields are like the app's, so that a page looks like one of its scenes. */
const STYLE = `
${Object.keys(FONTS)
  .map(
    (weight) => `@font-face { font-family: Poppins; font-weight: ${weight}; src: url(${fontPath(weight)}); }`,
  )
  .join('\n')}
* { box-sizing: border-box; }
html { scroll-padding: 88px 0 16px; }
body { margin: 0; font: 16px/1.4 Poppins, system-ui, sans-serif; color: ${ink}; background: ${white}; }
header { position: sticky; top: 0; background: ${white}; border-bottom: 1px solid ${greyLight}; }
h1 { margin: 0; padding: 0 56px; font-size: 16px; font-weight: 400; line-height: 44px; text-align: center; }
header button { position: absolute; top: 0; left: 12px; width: 44px; min-height: 44px; margin: 0; padding: 0; background: none; color: ${inkSoft}; font-size: 28px; font-weight: 400; line-height: 1; }
.in-app .below-app-header header, html:not(.in-app) [data-action=close] { display: none; }
main { max-width: 560px; margin: 0 auto; padding: 8px 24px 32px; }
h2 { margin: 24px 0 8px; font-size: 20px; line-height: 30px; font-weight: 600; }
h3 { margin: 0; font-size: 16px; font-weight: 600; }
img { display: block; width: 100%; height: auto; margin: 16px 0; border-radius: ${RADIUS}; background: ${greyPale}; }
section { margin: 12px 0; padding: 16px; border: 1px solid ${greyLight}; border-radius: ${RADIUS}; }
section p { margin: 4px 0 0; }
ul { margin: 8px 0 0; padding-left: 20px; font-size: 14px; line-height: 24px; }
.line { display: flex; align-items: center; gap: 12px; }
.line p { flex: 1; }
button.remove { width: 44px; min-height: 44px; margin: 0; background: none; color: ${inkSoft}; font-size: 24px; }
details + details { border-top: 1px solid ${greyLight}; }
summary { min-height: 48px; margin-left: 20px; padding: 12px 0; list-style-position: outside; color: ${teal}; font-weight: 600; cursor: pointer; }
details p { margin: 0 0 16px; }
.byline { display: flex; align-items: center; gap: 12px; margin-top: 12px; }
.byline h2 { margin: 0; }
img.portrait { flex: none; width: 40px; margin: 0; border-radius: 50%; }
label { display: block; margin: 16px 0; font-size: 14px; }
label span { display: block; margin-bottom: 4px; font-weight: 600; }
input, select, textarea { display: block; width: 100%; min-height: 44px; padding: 10px 20px; border: 1px solid ${ink}; border-radius: 0; background: ${white}; color: inherit; font: inherit; }
textarea { resize: vertical; }
.tick { display: flex; align-items: center; gap: 12px; min-height: 44px; margin: 0; }
.tick input { width: 24px; min-height: 24px; margin: 0; accent-color: ${teal}; }
button { width: 100%; min-height: 48px; margin-top: 12px; border: 0; border-radius: ${RADIUS}; background: ${teal}; color: ${white}; font: inherit; font-weight: 600; cursor: pointer; }
button.quiet { border: 1px solid; background: none; color: ${teal}; }
button:disabled { opacity: ${uiConstants.OPACITY_MID}; }
.note { color: ${inkSoft}; font-size: 14px; line-height: 24px; }
[role=alert], [role=status] { margin: 0; font-size: 14px; color: ${magenta}; }
[role=status] { color: ${teal}; }
[role=alert]:not(:empty), [role=status]:not(:empty) { margin-top: 12px; }
`;

/**
 * The script of the pages. It sends messages to the app, and requests that change the member's records. The pass identifies
 * the member, so that no page contains a session token.
 */
const SCRIPT = `
const app = window.ReactNativeWebView;
document.documentElement.classList.toggle('in-app', Boolean(app));
const tell = (message) => app?.postMessage(JSON.stringify(message));

const showAgain = async (pass) => {
  const answer = await fetch(document.baseURI, { headers: { 'page-pass': pass } });
  document.body = new DOMParser().parseFromString(await answer.text(), 'text/html').body;
};

const send = async (form, values) => {
  const answer = await fetch(form.getAttribute('action'), {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ ...values, pass: document.body.dataset.pass }),
  });
  const result = await answer.json();
  if (!answer.ok) throw new Error(Object.values(result).flat()[0]);
  return result;
};

document.addEventListener('click', ({ target }) => {
  if (target.dataset.action === 'close') tell({ type: 'Close Webview' });
});

document.addEventListener('input', async ({ target }) => {
  const { value, list, dataset } = target;
  if (!dataset.suggestions) return;
  const answer = await fetch(dataset.suggestions + encodeURIComponent(value));
  const options = await answer.text();
  if (answer.ok && target.value === value) list.innerHTML = options;
});

document.addEventListener('submit', async (event) => {
  event.preventDefault();
  const { target: form, submitter: button } = event;
  const values = Object.fromEntries(new FormData(form, button));
  const { planId, membershipType } = values;
  button.disabled = true;
  if (planId) {
    values.planId = Number(planId);
    const payload = { analyticsEventType: 'Checkout Started', properties: { membershipType } };
    tell({ type: 'Track Analytics Event', payload });
  }
  try {
    const { pass } = await send(form, values);
    if (app && !('stays' in form.dataset)) tell({ type: planId ? 'Reload After Payment' : 'Close Webview' });
    else await showAgain(pass ?? document.body.dataset.pass);
    if (!app && !pass) {
      document.querySelector('[role=status]').textContent = 'Saved.';
      scrollTo(0, 0);
    }
  } catch ({ message }) {
    const alert = form.querySelector('[role=alert]');
    alert.textContent = message;
    alert.scrollIntoView({ block: 'nearest' });
  }
  button.disabled = false;
});
`;

/**
 * What a route hands to `page`. Sections supply the title, the content and the header flag, while
 * pages.ts adds the pass for a signed-in member.
 */
export interface Page {
  /**
   * Plain text, used for both the browser's title and the heading. It is escaped in both places.
   */
  title: string;
  /**
   * Inserted unchanged, so values from members must already have gone through `html`.
   */
  content: Markup;
  /** The page has a header, because the app shows none above it. */
  hasOwnHeader?: boolean;
  /**
   * Absent on open pages, on the sign-in form and on error pages, which leaves `data-pass` empty.
   * The script reads it from the body for every change it posts, and sends it again when it
   * reloads the page. A sign-in reply brings a new pass, which the script uses for that reload in
   * place of the empty one.
   */
  pass?: string;
}

/**
 * The style and script are wrapped as `Markup` because browsers don't decode character references
 * inside those elements: an escaped `=>` would break the script. The braces around the script give
 * its constants a block of their own, outside the global scope. The script runs in the head,
 * before the body exists, and listens on `document`. That is why its listeners keep working after
 * a reload replaces the body. Without `hasOwnHeader` the body gets the class `below-app-header`,
 * and the style sheet then hides the header inside the app, though not in a browser.
 */
export const page = ({ title, content, hasOwnHeader = false, pass }: Page): string =>
  html`<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title><style>${{ markup: STYLE }}</style><script>{${{ markup: SCRIPT }}}</script></head>
<body data-pass="${pass}" class="${!hasOwnHeader && 'below-app-header'}">
<header><button type="button" data-action="close" aria-label="Close without saving">×</button><h1>${title}</h1></header>
<main><p role="status"></p>${content}</main></body></html>`.markup;
