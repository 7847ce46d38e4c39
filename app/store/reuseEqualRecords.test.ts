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
  ['says something else inside', () => sit({}, { town: 'York' })],
  ['has a list in another order', () => sit({}, { photos: ['garden', 'hall'] })],
  ['has another empty field in place of one', () => sit({ feedback: undefined })],
])('only a record that %s takes the place of the held one', (_difference, changed) => {
  const stored = load({}, sit({ review: undefined }));
  expect(load(stored, sit({ review: undefined }))).toBe(stored);
  const next = load(stored, changed());
  expect(next).toStrictEqual({ 1: changed() });
  expect(load(next, changed())).toBe(next);
});

test('an equal one does so once on each new day, when the sit is nearer', () => {
  const stored = load({}, sit());
  jest.setSystemTime(new Date(2030, 0, 2, 0, 10));
  const next = load(stored, sit());
  expect(next[1]).not.toBe(stored[1]);
  expect(load(next, sit())).toBe(next);
});
