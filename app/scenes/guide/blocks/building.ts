import type { Contact } from '../../../model/records/welcomeGuide';
import type { Block, BlockFrame, TitleKey } from './block';

/*
 * A page is written as a list of all that it could hold. What the owner left out is absent, false, or a text or list
 * with nothing in it, and no heading stands over it.
 */

export const anyOf = (...fields: unknown[]) =>
  fields.some((field) => (Array.isArray(field) ? field.length > 0 : field));

export const when = (condition: unknown, ...blocks: (Block | Block[])[]): Block[] =>
  anyOf(condition) ? blocks.flat() : [];

/** Opens a group of blocks. */
export const heading = (title: TitleKey, frame?: BlockFrame): Block => ({
  title,
  newSection: true,
  bottomPadding: 0,
  ...frame,
});

/** A text under its subtitle, if there is one. A line sets it off from those of `following` that are filled. */
export const text = (subtitle: TitleKey, data: string | undefined, ...following: unknown[]) =>
  when(data, { type: 'text', subtitle, data, hasBorder: anyOf(...following) });

/** The same for a contact, whose name leads the card. */
export const contact = (subtitle: TitleKey, data: Contact | undefined, ...following: unknown[]) =>
  when(data, { type: 'contact', subtitle, data, renderContactName: true, hasBorder: anyOf(...following) });

/** A group that is one text, right under its heading. */
export const paragraph = (title: TitleKey, data: string | undefined, frame?: BlockFrame) =>
  when(data, heading(title, frame), { type: 'text', data, bottomPadding: 0 });

export const withLinesBetween = (blocks: readonly Block[]): Block[] =>
  blocks.map((block, position) => ({ ...block, hasBorder: position < blocks.length - 1 }));

/** The larger gap stands only between groups, not above the first. */
export const groups = (...blocks: Block[][]): Block[] =>
  blocks.flat().map((block, position) => (position === 0 ? { ...block, newSection: false } : block));
