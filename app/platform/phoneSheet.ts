/** A button of the sheet. `name` is the result if it is pressed. */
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

/**
 * The longest pause between the taps of a double tap, in ms. For this long after a sheet has opened or closed, taps are
 * ignored, so that the second one presses nothing that has just appeared. Phones do the same.
 */
const DOUBLE_TAP_TIME = 300;

/**
 * Stands in for the phone's own sheets in a browser. Resolves to the name of the pressed button, or to null if the member
 * cancels. It resolves during the press, because Safari allows copying and opening links only during a user gesture.
 */
export function showPhoneSheet(title: string, rows: SheetRow[], message?: string): Promise<string | null> {
  return new Promise((resolve) => {
    const host = document.createElement('div');
    const root = host.attachShadow({ mode: 'open' });
    const style = document.createElement('style');
    style.textContent = STYLE;
    const sheet = document.createElement('dialog');
    sheet.setAttribute('aria-label', title);

    const finish = (name: string | null) => {
      sheet.onclose = null;
      sheet.close();
      sheet.remove();
      // Covers the page, so that the second tap of a double tap presses nothing. The `close` event would be too late: browsers
      // send it only after the second press of a double click, and not at all while another app opens.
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
        button.onclick = () => finish(name || null);
        return button;
      },
    );

    sheet.append(heading);
    if (message) sheet.appendChild(document.createElement('p')).textContent = message;
    sheet.append(...buttons);
    // Called when the Escape key closes the sheet.
    sheet.onclose = () => finish(null);
    root.append(style, sheet);
    document.body.append(host);
    sheet.style.pointerEvents = 'none';
    setTimeout(() => sheet.style.removeProperty('pointer-events'), DOUBLE_TAP_TIME);
    sheet.showModal();
    // The sheet itself has the focus, so that a key that was meant for the page doesn't press a button.
    sheet.tabIndex = -1;
    sheet.focus();
  });
}
