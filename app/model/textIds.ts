/** Of a record, or of where a sit's applications stand. The numbers of a list are ids as well, whatever its name. */
const HOLDS_AN_ID = /^(id|confirmed|pendingApplication)$|Id$/;

/** These go back to the server as it gave them: an opinion with the reply to it, and the filters of a saved search. */
const KEPT = new Set(['review', 'feedback', 'filters']);

/**
 * Ids are texts, and compared as such; servers, pushes and the records of earlier versions may hold them as numbers. Gives
 * the very same value when there is none to change.
 */
export function textIds<Value>(value: Value, name = ''): Value {
  if (typeof value !== 'object' || value === null || KEPT.has(name)) return value;
  const isList = Array.isArray(value);
  const held = value as Record<string, unknown>;
  let changed: Record<string, unknown> | undefined;
  for (const key in held) {
    const one = held[key];
    const isId = typeof one === 'number' && (isList || HOLDS_AN_ID.test(key));
    const text = isId ? String(one) : textIds(one, key);
    if (text === one) continue;
    changed ??= (isList ? [...value] : { ...held }) as Record<string, unknown>;
    changed[key] = text;
  }
  return (changed ?? value) as Value;
}
