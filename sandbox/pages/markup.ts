import type { Day } from '../marketplace/clock';

/** Escaped HTML. */
export interface Markup {
  markup: string;
}

type Piece = Markup | string | number | false | undefined | readonly Piece[];

const toHtml = (piece: Piece): string => {
  if (piece === false || piece === undefined) return '';
  if (typeof piece === 'object') return 'markup' in piece ? piece.markup : piece.map(toHtml).join('');
  return String(piece).replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
};

/** A template for HTML. Escapes its values, unless they are `Markup`. */
export const html = (fixed: TemplateStringsArray, ...pieces: Piece[]): Markup => ({
  markup: fixed.map((text, index) => text + toHtml(pieces[index])).join(''),
});

interface Field {
  name: string;
  label: string;
  value?: string;
  type?: 'text' | 'date' | 'time' | 'email' | 'password' | 'checkbox' | 'long';
  /** Makes the field a choice. Each value has the text that the page shows for it. */
  options?: Record<string, string>;
  /** The URL for suggestions while the member types. The typed text is added at its end. */
  suggestions?: string;
  isOptional?: boolean;
}

const control = ({ name, value = '', type = 'text', options, suggestions, isOptional }: Field): Markup => {
  const attributes = html`name="${name}" ${!isOptional && 'required'}`;
  if (options) {
    const choices = Object.entries(options).map(
      ([sent, shown]) => html`<option value="${sent}" ${sent === value && 'selected'}>${shown}</option>`,
    );
    return html`<select ${attributes}><option value="">Choose…</option>${choices}</select>`;
  }
  if (type === 'long') return html`<textarea ${attributes} rows="5">${value}</textarea>`;
  const input = html`<input ${attributes} type="${type}" value="${value}"`;
  if (!suggestions) return html`${input}>`;
  const list = `${name}-suggestions`;
  return html`${input} list="${list}" data-suggestions="${suggestions}" autocomplete="off"><datalist id="${list}"></datalist>`;
};

export const field = (given: Field): Markup =>
  given.type === 'checkbox'
    ? html`<label class="tick"><input type="checkbox" name="${given.name}">${given.label}</label>`
    : html`<label><span>${given.label}</span>${control(given)}</label>`;

/** If a form has several buttons, `intent` says which one was pressed. */
export const submit = (label: string, { intent = '', isQuiet = false } = {}): Markup =>
  html`<button name="intent" value="${intent}" class="${isQuiet && 'quiet'}">${label}</button>`;

/**
 * A form that changes the member's records. Afterwards the page closes, or with `stays` it reloads and shows the new state.
 */
export const form = (action: string, content: readonly (Markup | false)[], { stays = false } = {}): Markup =>
  html`<form action="${action}" ${stays && 'data-stays'}>${content}<p role="alert"></p></form>`;

export const closeButton = (label = 'Close'): Markup =>
  html`<button type="button" class="quiet" data-action="close">${label}</button>`;

export const note = (text: string): Markup => html`<p class="note">${text}</p>`;

export const paragraph = (text: string): Markup => html`<p>${text}</p>`;

/** Content that a press on the title shows and hides. */
export const folded = (title: string, content: Markup | readonly Markup[]): Markup =>
  html`<details><summary>${title}</summary>${content}</details>`;

/** A small portrait of a member, for the beginning of a line. */
export const portrait = (publicId: string): Markup =>
  html`<img class="portrait" alt="" width="40" height="40" src="/image/upload/t_square_small/remote_media/${publicId}">`;

export const picture = (publicId: string): Markup =>
  html`<img alt="" width="600" height="400" src="/image/upload/t_film_ratio_big/remote_media/${publicId}">`;

export const list = (items: readonly string[]): Markup =>
  html`<ul>${items.map((item) => html`<li>${item}</li>`)}</ul>`;

export const longDate = (day: Day): string =>
  new Date(`${day}T12:00:00`).toLocaleDateString('en-GB', { dateStyle: 'long' });

export const capitalised = (word: string): string => word.charAt(0).toUpperCase() + word.slice(1);
