import type { UnknownAction } from 'redux';
import type { Records } from './helpers';
import { reuseEqualRecords } from './reuseEqualRecords';

const sit = (changes = {}, home = {}) => ({
  id: '1',
  home: { town: 'Bath', photos: ['hall', 'garden'], ...home },
  ...changes,
});

const slice = reuseEqualRecords<object>((stored: Records<object> = {}, { record }: UnknownAction) => ({
  ...stored,
  1: record as object,
}));
const load = (stored: Records<object> | undefined, record: object) => slice(stored, { type: 'load', record });

beforeEach(() => jest.useFakeTimers({ now: new Date(2030, 0, 1, 23, 50) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['differs in a nested field', () => sit({}, { town: 'York' })],
  ['has a list in another order', () => sit({}, { photos: ['garden', 'hall'] })],
  ['has another undefined field', () => sit({ feedback: undefined })],
])('a reloaded record that %s replaces the stored one, an equal one does not', (_difference, changed) => {
  const stored = load({}, sit({ review: undefined }));
  expect(load(stored, sit({ review: undefined }))).toBe(stored);
  const next = load(stored, changed());
  expect(next).toStrictEqual({ 1: changed() });
  expect(load(next, changed())).toBe(next);
});

test('on a new day, an equal record replaces the stored one once', () => {
  const stored = load({}, sit());
  jest.setSystemTime(new Date(2030, 0, 2, 0, 10));
  const next = load(stored, sit());
  expect(next[1]).not.toBe(stored[1]);
  expect(load(next, sit())).toBe(next);
});
