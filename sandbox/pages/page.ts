export const escaped = (text: string | number): string =>
  String(text).replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const STYLE = `
body { margin: 0; font: 16px/1.5 Poppins, system-ui, sans-serif; color: #3b3f42; background: #fff; }
main { max-width: 560px; margin: 0 auto; padding: 24px; }
h1 { font-size: 24px; line-height: 1.25; margin: 0 0 12px; }
h2 { font-size: 18px; margin: 24px 0 0; }
section h2 { margin: 0; }
section { border: 1px solid #e3e6e8; border-left: 8px solid #00a69b; padding: 16px; margin: 16px 0; }
label { display: block; margin: 16px 0 4px; font-weight: 600; }
input, textarea { width: 100%; box-sizing: border-box; padding: 12px; border: 1px solid #c5cacd; border-radius: 4px; font: inherit; font-weight: 400; }
button { width: 100%; min-height: 48px; margin-top: 12px; border: 0; border-radius: 4px; background: #00837a; color: #fff; font: inherit; font-weight: 600; cursor: pointer; }
button.quiet { background: none; color: #006263; border: 1px solid #006263; }
button:disabled { opacity: .5; }
.note { color: #6a7176; font-size: 14px; }
`;

/**
 * What the pages can do: talk to the app that shows them, and change the member's records. The pass stands
 * for the member, so that no session token is ever written into a page.
 */
const SCRIPT = `
const post = (message) => window.ReactNativeWebView && window.ReactNativeWebView.postMessage(JSON.stringify(message));
const close = () => post({ type: 'Close Webview' });
const track = (analyticsEventType, properties) =>
  post({ type: 'Track Analytics Event', payload: { analyticsEventType, properties } });
const change = async (path, values) => {
  const answer = await fetch(path, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ ...values, pass: document.body.dataset.pass }),
  });
  if (answer.ok) return true;
  document.querySelector('[role=alert]').textContent = Object.values(await answer.json()).flat()[0];
  return false;
};
document.addEventListener('click', async ({ target }) => {
  const { action, plan, type } = target.dataset;
  if (action === 'close') close();
  if (action !== 'pay') return;
  target.disabled = true;
  track('Checkout Started', { membershipType: type });
  if (await change('/accounts/explore-plans/payment/', { planId: Number(plan) })) post({ type: 'Reload After Payment' });
  target.disabled = false;
});
document.addEventListener('submit', async (event) => {
  event.preventDefault();
  const form = event.target;
  if (await change(form.getAttribute('action'), Object.fromEntries(new FormData(form)))) close();
});
`;

interface Page {
  title: string;
  /** Ready markup: texts in it must be escaped. */
  content: string;
  pass?: string;
}

export const page = ({ title, content, pass = '' }: Page): string => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escaped(title)}</title><style>${STYLE}</style></head>
<body data-pass="${escaped(pass)}"><main><h1>${escaped(title)}</h1>${content}<p role="alert"></p></main>
<script>${SCRIPT}</script></body></html>`;

export const closeButton = (label = 'Close'): string =>
  `<button type="button" class="quiet" data-action="close">${escaped(label)}</button>`;
