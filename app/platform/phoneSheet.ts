/** A row of the sheet; `name` is what it answers with. */
export type SheetRow = { name: string; label: string; hint?: string; isDestructive?: boolean };

const STYLE = `
  dialog { border: 0; padding: 0; margin: auto auto 0; width: 100%; max-width: 100%; max-height: 80%;
    border-radius: 14px 14px 0 0; font: 16px/1.3 system-ui, sans-serif; color: #1c1c1e; background: #f4f4f6;
    outline: none }
  dialog::backdrop { background: rgba(0, 0, 0, .4) }
  h2 { font-size: 13px; font-weight: 600; text-align: center; color: #6b6b70; margin: 16px 16px 10px }
  p { font-size: 13px; text-align: center; color: #6b6b70; margin: -4px 16px 14px }
  button { display: block; width: 100%; padding: 13px 20px; border: 0; border-top: 1px solid #dcdce0;
    font: inherit; text-align: left; background: #fff; cursor: pointer }
  button:hover, button:focus-visible { background: #eaf2ff; outline: none }
  small { display: block; color: #6b6b70; font-size: 13px }
  .destructive { text-align: center; color: #d70015 }
  .cancel { text-align: center; font-weight: 600; position: sticky; bottom: 0 }`;

/** What phones allow between two taps of a pair, in ms. They keep the second one from what a sheet brings or uncovers. */
const DOUBLE_TAP_TIME = 300;

/**
 * The browser's form of a sheet that belongs to the phone and not to the app: the member picks a row or
 * cancels, which gives null. It answers within the press: Safari lets a page copy or open something only then.
 */
export function showPhoneSheet(title: string, rows: SheetRow[], message?: string): Promise<string | null> {
  return new Promise((resolve) => {
    const host = document.createElement('div');
    const root = host.attachShadow({ mode: 'open' });
    const style = document.createElement('style');
    style.textContent = STYLE;
    const sheet = document.createElement('dialog');
    sheet.setAttribute('aria-label', title);

    // The page is covered here and not in the `close` event: browsers send that event after the second press of a double
    // click, and not at all while another app opens.
    const answer = (name: string | null) => {
      sheet.onclose = null;
      sheet.close();
      sheet.remove();
      host.style.cssText = 'position: fixed; inset: 0; z-index: 10000';
      setTimeout(() => host.remove(), DOUBLE_TAP_TIME);
      resolve(name);
    };

    const heading = document.createElement('h2');
    heading.textContent = title;
    const buttons = [...rows, { name: '', label: 'Cancel' }].map(
      ({ name, label, hint, isDestructive }: SheetRow) => {
        const button = document.createElement('button');
        button.textContent = label;
        if (!name) button.className = 'cancel';
        if (isDestructive) button.className = 'destructive';
        if (hint) button.appendChild(document.createElement('small')).textContent = hint;
        button.onclick = () => answer(name || null);
        return button;
      },
    );

    sheet.append(heading);
    if (message) sheet.appendChild(document.createElement('p')).textContent = message;
    sheet.append(...buttons);
    // The Escape key.
    sheet.onclose = () => answer(null);
    root.append(style, sheet);
    document.body.append(host);
    sheet.style.pointerEvents = 'none';
    setTimeout(() => sheet.style.removeProperty('pointer-events'), DOUBLE_TAP_TIME);
    sheet.showModal();
    // No row has the focus: a key that was meant for the page must not choose one.
    sheet.tabIndex = -1;
    sheet.focus();
  });
}
