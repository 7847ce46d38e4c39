import type { Day } from '../marketplace/clock';

/** Text that is ready for a page. */
export interface Markup {
  markup: string;
}

type Piece = Markup | string | number | false | undefined | readonly Piece[];

const written = (piece: Piece): string => {
  if (piece === false || piece === undefined) return '';
  if (typeof piece === 'object') return 'markup' in piece ? piece.markup : piece.map(written).join('');
  return String(piece).replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
};

/** Whatever is put into it is escaped, unless it is markup itself. */
export const html = (fixed: TemplateStringsArray, ...pieces: Piece[]): Markup => ({
  markup: fixed.map((text, index) => text + written(pieces[index])).join(''),
});

interface Field {
  name: string;
  label: string;
  value?: string;
  type?: 'text' | 'date' | 'time' | 'email' | 'password' | 'checkbox' | 'long';
  /** Makes it a choice: what is sent, and what is shown for it. */
  options?: Record<string, string>;
  /** Where the page asks for suggestions while somebody types; the text comes last in it. */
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

/** Of several buttons, the one that was pressed sends its `intent`. */
export const submit = (label: string, { intent = '', isQuiet = false } = {}): Markup =>
  html`<button name="intent" value="${intent}" class="${isQuiet && 'quiet'}">${label}</button>`;

/**
 * What a form sends changes the member's records. Then the page closes, or with `stays` shows them as they now
 * are.
 */
export const form = (action: string, content: readonly (Markup | false)[], { stays = false } = {}): Markup =>
  html`<form action="${action}" ${stays && 'data-stays'}>${content}<p role="alert"></p></form>`;

export const closeButton = (label = 'Close'): Markup =>
  html`<button type="button" class="quiet" data-action="close">${label}</button>`;

export const note = (text: string): Markup => html`<p class="note">${text}</p>`;

export const paragraph = (text: string): Markup => html`<p>${text}</p>`;

/** What a press on the title shows and hides again. */
export const folded = (title: string, content: Markup | readonly Markup[]): Markup =>
  html`<details><summary>${title}</summary>${content}</details>`;

/** A member's face, for the beginning of a line. */
export const portrait = (publicId: string): Markup =>
  html`<img class="portrait" alt="" width="40" height="40" src="/image/upload/t_square_small/remote_media/${publicId}">`;

export const picture = (publicId: string): Markup =>
  html`<img alt="" width="600" height="400" src="/image/upload/t_film_ratio_big/remote_media/${publicId}">`;

export const list = (items: readonly string[]): Markup =>
  html`<ul>${items.map((item) => html`<li>${item}</li>`)}</ul>`;

export const longDate = (day: Day): string =>
  new Date(`${day}T12:00:00`).toLocaleDateString('en-GB', { dateStyle: 'long' });

export const capitalised = (word: string): string => word.charAt(0).toUpperCase() + word.slice(1);
