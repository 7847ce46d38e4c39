export const isIdName = (name: string) => /^id$|Id$/.test(name);

/** Where a sit names one of its applications. */
const APPLICATION_FIELDS = new Set(['confirmed', 'pendingApplication']);

/**
 * These go back to the server as it gave them: an opinion with the reply to it, the filters of a saved search, and the photo
 * that a message sends.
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
 * Ids are texts, and compared as such; servers, pushes and the records of earlier versions may hold them as numbers. Gives
 * the very same value when there is none to change.
 */
export function stringifyIds<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    // The numbers of a list are ids as well, whatever its name.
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
