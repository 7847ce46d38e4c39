import type { Contact } from '../../../model/records/welcomeGuide';
import type { Block, BlockFrame, TitleKey } from './block';

/*
 * Each page lists all blocks that it could have. A block is left out, with its heading, if the owner hasn't filled in the
 * field that it shows: if the field is absent, false, or an empty text or list.
 */

export const anyOf = (...fields: unknown[]) =>
  fields.some((field) => (Array.isArray(field) ? field.length > 0 : field));

export const when = (condition: unknown, ...blocks: (Block | Block[])[]): Block[] =>
  anyOf(condition) ? blocks.flat() : [];

/** A heading that begins a group of blocks. */
export const heading = (title: TitleKey, frame?: BlockFrame): Block => ({
  title,
  newSection: true,
  bottomPadding: 0,
  ...frame,
});

/**
 * A text below its subtitle, or nothing if the text is empty. If any of the `following` fields is filled, a line
 * separates the text from them.
 */
export const text = (subtitle: TitleKey, data: string | undefined, ...following: unknown[]) =>
  when(data, { type: 'text', subtitle, data, hasBorder: anyOf(...following) });

/** A contact's card below its subtitle. Like `text`, but the card begins with the contact's name. */
export const contact = (subtitle: TitleKey, data: Contact | undefined, ...following: unknown[]) =>
  when(data, { type: 'contact', subtitle, data, renderContactName: true, hasBorder: anyOf(...following) });

/** A group that consists of a single text, directly below its heading. */
export const paragraph = (title: TitleKey, data: string | undefined, frame?: BlockFrame) =>
  when(data, heading(title, frame), { type: 'text', data, bottomPadding: 0 });

export const withLinesBetween = (blocks: readonly Block[]): Block[] =>
  blocks.map((block, position) => ({ ...block, hasBorder: position < blocks.length - 1 }));

/** Joins groups of blocks. The larger gap is only between groups, not above the first. */
export const groups = (...blocks: Block[][]): Block[] =>
  blocks.flat().map((block, position) => (position === 0 ? { ...block, newSection: false } : block));
