export const isIdName = (name: string) => /^id$|Id$/.test(name);

/** Fields in which a sit has the id of one of its applications. */
const APPLICATION_FIELDS = new Set(['confirmed', 'pendingApplication']);

/**
 * These are sent back to the server unchanged: a review or feedback with the reply to it, the filters of a saved
 * search, and the photo of a message.
 */
const UNCHANGED_FIELDS = new Set(['review', 'feedback', 'filters', 'file']);

const COORDINATES = new Set(['lat', 'lon']);

function toNumber(text: string) {
  const number = Number.parseFloat(text);
  return Number.isNaN(number) ? undefined : number;
}

/** A position is a record named `coordinates`, or any other that has `lat`. */
const isEmptyPosition = (record: object, name: string) =>
  (name === 'coordinates' || 'lat' in record) && Object.values(record).every((value) => value == null);

function convertField(value: unknown, name: string): unknown {
  if (typeof value === 'number')
    return isIdName(name) || APPLICATION_FIELDS.has(name) ? String(value) : value;
  if (typeof value === 'string') return COORDINATES.has(name) ? toNumber(value) : value;
  if (typeof value !== 'object' || value === null || UNCHANGED_FIELDS.has(name)) return value;
  const converted = convertIdsAndPositions(value);
  return isEmptyPosition(converted, name) ? undefined : converted;
}

/**
 * Turns ids into texts, because the app compares them as texts, and latitudes and longitudes into numbers, because maps and
 * searches accept nothing else. A position without values becomes undefined. Replies, pushes and records that an earlier
 * version has stored may contain other forms. Returns the same object if there is nothing to change.
 */
export function convertIdsAndPositions<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    // Numbers in a list are ids too, whatever the name of the list.
    const items = value.map((one) => convertField(one, 'id'));
    return items.some((item, index) => item !== value[index]) ? (items as Value) : value;
  }
  if (typeof value !== 'object' || value === null) return value;
  const record = value as Record<string, unknown>;
  let changed: typeof record | undefined;
  for (const name in record) {
    const converted = convertField(record[name], name);
    if (converted === record[name]) continue;
    changed ??= { ...record };
    changed[name] = converted;
  }
  return (changed ?? value) as Value;
}
