import { find } from 'linkifyjs';

/** A stretch of a text; `start` tells it from the others. */
export type Segment = { start: number; text: string; href?: string };

/** Other members write these texts: no address of theirs may start another app. */
const SAFE_PROTOCOL = /^(https?|mailto):/i;

/** Every address has one of these inside a word. Most messages haven't, and to search each takes a phone long. */
const LINK_HINT = /\S[.:@]\S/;

/** Turns what follows it around on the screen: a link would read as another one. */
const REVERSING_CHARACTER = /\u202e/g;

/** These change the order on the screen too. Texts in Hebrew or Arabic need them, but an address ends there. */
const DIRECTION_CHARACTERS = /[\u061c\u200e\u200f\u202a-\u202d\u2066-\u2069]/g;

/** Each link is drawn by itself, and a thread with thousands would open for seconds. */
const MAX_LINKS = 50;

/** The whole text in its order, each web or e-mail address a stretch of its own. */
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
