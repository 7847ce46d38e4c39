/** A row of the sheet; `name` is what it answers with. */
export type SheetRow = { name: string; label: string; hint?: string; isDestructive?: boolean };

const STYLE = `
  dialog { border: 0; padding: 0; margin: auto auto 0; width: 100%; max-width: 100%; max-height: 80%;
    border-radius: 14px 14px 0 0; font: 16px/1.3 system-ui, sans-serif; color: #1c1c1e; background: #f4f4f6 }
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
 * The browser's form of a sheet that belongs to the phone and not to the app: the member picks a row or
 * cancels, which gives null.
 */
export function askOnPhoneSheet(title: string, rows: SheetRow[], message?: string): Promise<string | null> {
  return new Promise((resolve) => {
    const host = document.createElement('div');
    const root = host.attachShadow({ mode: 'open' });
    const style = document.createElement('style');
    style.textContent = STYLE;
    const sheet = document.createElement('dialog');
    sheet.setAttribute('aria-label', title);

    const heading = document.createElement('h2');
    heading.textContent = title;
    const buttons = [...rows, { name: '', label: 'Cancel' }].map(
      ({ name, label, hint, isDestructive }: SheetRow) => {
        const button = document.createElement('button');
        button.textContent = label;
        if (!name) button.className = 'cancel';
        if (isDestructive) button.className = 'destructive';
        // A stray Enter must not destroy anything.
        button.autofocus = !name && rows.some((row) => row.isDestructive);
        if (hint) button.appendChild(document.createElement('small')).textContent = hint;
        button.onclick = () => sheet.close(name);
        return button;
      },
    );

    sheet.append(heading);
    if (message) sheet.appendChild(document.createElement('p')).textContent = message;
    sheet.append(...buttons);
    sheet.onclose = () => {
      host.remove();
      resolve(sheet.returnValue || null);
    };
    root.append(style, sheet);
    document.body.append(host);
    sheet.showModal();
  });
}
