import { isDay } from '../marketplace/clock';
import { ErrorReply, GENERAL, invalid } from './errorReply';

/** Reads one value of a request's body, or returns an error message. */
export type Reader<T> = (value: unknown) => { value: T } | { message: string };
type Shape = Record<string, Reader<unknown>>;
type Read<S extends Shape> = { [K in keyof S]: S[K] extends Reader<infer T> ? T : never };

const MISSING = 'This field is required.';
const EMPTY = 'This field may not be null.';

export const reader =
  <T>(accepts: (value: unknown) => value is T, message: string): Reader<T> =>
  (value) => {
    if (value === undefined) return { message: MISSING };
    if (value === null || value === '') return { message: EMPTY };
    return accepts(value) ? { value } : { message };
  };

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isText = (value: unknown): value is string => typeof value === 'string';

export const text = reader(isText, 'Not a valid string.');
export const textOrEmpty: Reader<string> = (value) => (value === '' ? { value } : text(value));
export const flag = reader(
  (value): value is boolean => typeof value === 'boolean',
  'Must be a valid boolean.',
);
export const number = reader(
  (value): value is number => typeof value === 'number' && Number.isFinite(value),
  'A valid number is required.',
);
export const day = reader(
  (value): value is string => isText(value) && isDay(value),
  'Date has wrong format.',
);
export const record = reader(isRecord, 'Expected a dictionary of items.');
export const email = reader(
  (value): value is string => isText(value) && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(value),
  'INVALID_EMAIL',
);

export const currency = reader(
  (value): value is string => isText(value) && /^[a-z]{3}$/i.test(value),
  'Not a valid currency code.',
);

export const wholeNumber = (minimum: number, maximum: number) =>
  reader(
    (value): value is number =>
      Number.isInteger(value) && Number(value) >= minimum && Number(value) <= maximum,
    `Ensure this value is a whole number from ${minimum} to ${maximum}.`,
  );

/** Clients send ids as numbers or texts. The marketplace stores texts. */
export const id: Reader<string> = (value) => text(typeof value === 'number' ? String(value) : value);

export const rating = wholeNumber(0, 5);

/** Absent, null and empty values all count as not given. */
export const optional =
  <T>(inner: Reader<T>): Reader<T | undefined> =>
  (value) =>
    value === undefined || value === null || value === '' ? { value: undefined } : inner(value);

export const listOf =
  <T>(inner: Reader<T>): Reader<T[]> =>
  (value) => {
    if (value === undefined) return { message: MISSING };
    if (!Array.isArray(value)) return { message: 'Expected a list of items.' };
    const items: T[] = [];
    for (const entry of value) {
      const read = inner(entry);
      if ('message' in read) return read;
      items.push(read.value);
    }
    return { value: items };
  };

export const oneOrMore =
  <T>(inner: Reader<T>): Reader<T[]> =>
  (value) =>
    listOf(inner)(value === undefined || Array.isArray(value) ? value : [value]);

/** Reads and checks the fields that an operation needs from a body. Ignores other fields. */
export const read = <S extends Shape>(body: unknown, shape: S): Read<S> => {
  if (!isRecord(body)) throw invalid(GENERAL, 'Invalid data. Expected a dictionary.');
  const values: Record<string, unknown> = {};
  const errors: Record<string, string[]> = {};
  for (const [name, readValue] of Object.entries(shape)) {
    const result = readValue(body[name]);
    if ('message' in result) errors[name] = [result.message];
    else if (result.value !== undefined) values[name] = result.value;
  }
  if (Object.keys(errors).length > 0) throw new ErrorReply(400, errors);
  return values as Read<S>;
};

/** Reads a record inside a body. Errors name the inner field. */
export const recordOf =
  <S extends Shape>(shape: S): Reader<Read<S>> =>
  (value) => {
    const given = record(value);
    return 'message' in given ? given : { value: read(given.value, shape) };
  };

export const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((inner) => isDeeperThan(levels - 1, inner)));
