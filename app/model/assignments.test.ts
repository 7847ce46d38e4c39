import * as predicates from './assignments';

const { isDeletedAssignment: _deleted, isVacant: _vacant, ...phases } = predicates;
const phasesOf = (sit: Parameters<typeof predicates.isOpenAssignment>[0]) =>
  Object.entries(phases).flatMap(([name, holds]) =>
    holds(sit) ? [name.replace(/^is(.*)Assignment$/, '$1')] : [],
  );

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['2024-04-30', ['Confirmed', 'Upcoming']],
  ['2024-05-01', ['Confirmed', 'Current']],
  ['2024-05-10', ['Confirmed', 'Current']],
  ['2024-05-11', ['Confirmed', 'Past']],
])('on %s a confirmed sit of 1 to 10 May is %j', (now, expected) => {
  jest.setSystemTime(new Date(`${now}T15:00:00`));
  for (const sitter of [
    { isConfirmed: true },
    { profileId: '7', isConfirmed: false },
    { profile: { id: '7' } },
  ]) {
    expect(phasesOf({ startDate: '2024-05-01', endDate: '2024-05-10', ...sitter })).toEqual(expected);
  }
});

test.each([
  ['2024-04-30', {}, ['Open', 'OpenOrLastMinute', 'OpenPublished']],
  ['2024-05-01', {}, ['OpenOrLastMinute', 'OpenPublished']],
  ['2024-05-01', { isReviewing: true }, ['OpenOrLastMinute']],
  ['2024-05-01', { isPrivate: true }, ['OpenOrLastMinute']],
  ['2024-04-30', { isDeleted: true }, []],
  ['2024-05-02', {}, []],
])('on %s a sit without a sitter from 1 May with %j is %j', (now, flags, expected) => {
  jest.setSystemTime(new Date(`${now}T15:00:00`));
  expect(phasesOf({ startDate: '2024-05-01', endDate: '2024-05-10', ...flags })).toEqual(expected);
});

test('a sit that is absent or has no dates is in no phase', () => {
  expect(phasesOf(undefined)).toEqual([]);
  expect(phasesOf({})).toEqual([]);
  expect(phasesOf({ isConfirmed: true })).toEqual(['Confirmed']);
});
