export const isIdName = (name: string) => /^id$|Id$/.test(name);

/** Where a sit names one of its applications. */
const APPLICATIONS = new Set(['confirmed', 'pendingApplication']);

/**
 * These go back to the server as it gave them: an opinion with the reply to it, the filters of a saved search, and the photo
 * that a message sends.
 */
const KEPT = new Set(['review', 'feedback', 'filters', 'file']);

const textIn = (value: unknown, name: string): unknown => {
  if (typeof value === 'number') return isIdName(name) || APPLICATIONS.has(name) ? String(value) : value;
  return typeof value !== 'object' || value === null || KEPT.has(name) ? value : textIds(value);
};

/**
 * Ids are texts, and compared as such; servers, pushes and the records of earlier versions may hold them as numbers. Gives
 * the very same value when there is none to change.
 */
export function textIds<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    // The numbers of a list are ids as well, whatever its name.
    const texts = value.map((one) => textIn(one, 'id'));
    return texts.some((text, index) => text !== value[index]) ? (texts as Value) : value;
  }
  if (typeof value !== 'object' || value === null) return value;
  const held = value as Record<string, unknown>;
  let changed: typeof held | undefined;
  for (const name in held) {
    const text = textIn(held[name], name);
    if (text === held[name]) continue;
    changed ??= { ...held };
    changed[name] = text;
  }
  return (changed ?? value) as Value;
}
