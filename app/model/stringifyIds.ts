export const isIdName = (name: string) => /^id$|Id$/.test(name);

/** Fields in which a sit has the id of one of its applications. */
const APPLICATION_FIELDS = new Set(['confirmed', 'pendingApplication']);

/**
 * These are sent back to the server unchanged: a review or feedback with the reply to it, the filters of a saved
 * search, and the photo of a message.
 */
const UNCHANGED_FIELDS = new Set(['review', 'feedback', 'filters', 'file']);

const stringifyField = (value: unknown, name: string): unknown => {
  if (typeof value === 'number')
    return isIdName(name) || APPLICATION_FIELDS.has(name) ? String(value) : value;
  return typeof value !== 'object' || value === null || UNCHANGED_FIELDS.has(name)
    ? value
    : stringifyIds(value);
};

/**
 * Turns ids into texts, because the app compares them as texts. Replies, pushes and records that an earlier version has
 * stored may contain numbers. Returns the same object if there is nothing to change.
 */
export function stringifyIds<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    // Numbers in a list are ids too, whatever the name of the list.
    const items = value.map((one) => stringifyField(one, 'id'));
    return items.some((text, index) => text !== value[index]) ? (items as Value) : value;
  }
  if (typeof value !== 'object' || value === null) return value;
  const record = value as Record<string, unknown>;
  let changed: typeof record | undefined;
  for (const name in record) {
    const text = stringifyField(record[name], name);
    if (text === record[name]) continue;
    changed ??= { ...record };
    changed[name] = text;
  }
  return (changed ?? value) as Value;
}
