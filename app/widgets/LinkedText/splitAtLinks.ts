import { find } from 'linkifyjs';

/** A part of a text. `start` is its position, which is unique. */
export type Segment = { start: number; text: string; href?: string };

/** Only web and e-mail addresses. The links are written by other members, and other protocols could start any app. */
const SAFE_PROTOCOL = /^(https?|mailto):/i;

/** Every link has one of these characters inside a word. Most messages have none, and skip the slow search for links. */
const LINK_HINT = /\S[.:@]\S/;

/** The right-to-left override. It reverses the characters after it on the screen, and could so disguise a link. */
const REVERSING_CHARACTER = /\u202e/g;

/** Further characters that change the direction of a text. Hebrew and Arabic texts need them, but a link ends there. */
const DIRECTION_CHARACTERS = /[\u061c\u200e\u200f\u202a-\u202d\u2066-\u2069]/g;

/** Each link is an element of its own. A thread with thousands of them would take seconds to open. */
const MAX_LINKS = 50;

/** Splits a text into its links, which are web and e-mail addresses, and the parts between them. */
export function splitAtLinks(written: string): Segment[] {
  const text = written.replace(REVERSING_CHARACTER, '');
  const segments: Segment[] = [];
  let position = 0;
  const found = LINK_HINT.test(text)
    ? find(text.replace(DIRECTION_CHARACTERS, ' '), { defaultProtocol: 'https' })
    : [];
  const links = found.filter(({ href }) => SAFE_PROTOCOL.test(href)).slice(0, MAX_LINKS);
  for (const { start, end, href } of links) {
    segments.push(
      { start: position, text: text.slice(position, start) },
      { start, text: text.slice(start, end), href },
    );
    position = end;
  }
  segments.push({ start: position, text: text.slice(position) });
  return segments.filter((segment) => segment.text);
}
