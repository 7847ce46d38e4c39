import { find } from 'linkifyjs';

/** A part of a text. `start` is its position, which is unique. */
export type Segment = { start: number; text: string; href?: string };

/** Only web and e-mail addresses. The links are written by other members, and other protocols could start any app. */
const SAFE_PROTOCOL = /^(https?|mailto):/i;

/** Every link has one of these characters inside a word. Most messages have none, and skip the slow search for links. */
const LINK_HINT = /\S[.:@]\S/;

/** The right-to-left override. It reverses the characters after it on the screen, and could so disguise a link. */
const REVERSING_CHARACTER = /\u202e/g;

/**
 * A link ends at these characters: quotation marks, "…", and further characters that change the direction of a text, which
 * Hebrew and Arabic texts need.
 */
const LINK_ENDS = /[“”‘’«»…\u061c\u200e\u200f\u202a-\u202d\u2066-\u2069]/g;

/** Two sentences without a space between them, as in "the kitchen.It is blue". "kitchen.It" may be a stranger's website. */
const SENTENCE_END = /^[^/:@?#]*[A-Z][^./:@?#]*$/;

/** Each link is an element of its own. A thread with thousands of them would take seconds to open. */
const MAX_LINKS = 50;

/** Splits a text into its links, which are web and e-mail addresses, and the parts between them. */
export function splitAtLinks(written: string): Segment[] {
  const text = written.replace(REVERSING_CHARACTER, '');
  const segments: Segment[] = [];
  let position = 0;
  const found = LINK_HINT.test(text) ? find(text.replace(LINK_ENDS, ' '), { defaultProtocol: 'https' }) : [];
  const links = found
    .filter(({ href, value }) => SAFE_PROTOCOL.test(href) && !SENTENCE_END.test(value))
    .slice(0, MAX_LINKS);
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
