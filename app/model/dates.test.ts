import { parseISO } from 'date-fns/parseISO';
import {
  checkIfDatesOverlapping,
  dateAfter,
  dateBefore,
  dateSameOrAfter,
  datesOverlapping,
  daysBetween,
  getFormattedDateRange,
  getLocalDate,
  instant,
  isOlderThan,
  parseDate,
  secondsBetween,
  today,
  toISODate,
  yearsBetween,
} from './dates';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 1, 18) }));
afterEach(() => jest.useRealTimers());

test('a calendar day is the local midnight that begins it', () => {
  expect(parseDate('2024-05-01')).toEqual(new Date(2024, 4, 1));
  expect(parseDate('2024-05-01T10:00:00Z')).toEqual(new Date(Date.UTC(2024, 4, 1, 10)));
  expect(parseDate('2024-02-30').getTime()).toBeNaN();
  expect(getLocalDate('2024-02-30')).toEqual(new Date(2024, 2, 1));
  expect(toISODate(new Date(2024, 2, 7, 23, 30))).toBe('2024-03-07');
});

test('a day without a time is parsed as by `parseISO`', () => {
  const days = [
    '2024-02-29',
    '2023-02-29',
    '2024-04-31',
    '2024-13-01',
    '2024-01-00',
    '0050-01-01',
    '2024-05',
  ];
  expect(days.map(instant)).toEqual(days.map((day) => parseISO(day).getTime()));
});

test('an end date of today lasts until midnight', () => {
  jest.setSystemTime(new Date(2024, 4, 1, 23, 59));
  expect(dateSameOrAfter('2024-05-01', today())).toBe(true);
  jest.setSystemTime(new Date(2024, 4, 2));
  expect(dateSameOrAfter('2024-05-01', today())).toBe(false);
});

test.each([undefined, null, '', 'soon'])('every comparison with the date %p is false', (date) => {
  const comparisons = [dateBefore, dateAfter, dateSameOrAfter].map((compare) => compare(date, today()));
  expect(comparisons).toEqual([false, false, false]);
  expect(isOlderThan({ date, seconds: 30 })).toBe(false);
  expect(daysBetween(date, today())).toBeNull();
});

test('days and years are counted on the calendar', () => {
  expect(daysBetween(new Date(), '2024-05-03')).toBe(2);
  expect(daysBetween(new Date(), '2024-04-30')).toBe(-1);
  // The clocks of Europe and of North America change within these spans.
  expect(daysBetween('2024-03-30', '2024-04-01')).toBe(2);
  expect(daysBetween('2024-03-09', '2024-03-11')).toBe(2);
  expect(yearsBetween(new Date(1990, 0, 1), new Date(2024, 5, 1))).toBe(34);
  expect([yearsBetween('2022-01-01', '2022-12-31'), yearsBetween('2022-01-01', '2023-01-01')]).toEqual([
    0, 1,
  ]);
});

test('an age is measured from the current time', () => {
  expect(isOlderThan({ date: Date.now() - 31_000, seconds: 30 })).toBe(true);
  expect(isOlderThan({ date: Date.now() - 30_000, seconds: 30 })).toBe(false);
  expect(secondsBetween('2024-05-01T10:00:00', '2024-05-01T10:20:00')).toBe(1200);
});

test.each([
  ['2024-03-05', '2024-04-12', '05 Mar - 12 Apr 2024'],
  ['2023-12-28', '2024-01-04', '28 Dec 2023 - 04 Jan 2024'],
  ['2024-03-05', undefined, '05 Mar 2024'],
  [undefined, undefined, null],
])('the range from %p to %p reads %p', (start, end, text) => {
  expect(getFormattedDateRange(start, end)).toBe(text);
});

test('ranges that only touch do not overlap', () => {
  expect(checkIfDatesOverlapping('2024-05-01', '2024-05-10', '2024-05-10', '2024-05-12')).toBe(false);
  const sits = [{}, { startDate: '2024-05-09', endDate: '2024-05-12' }];
  expect(datesOverlapping('2024-05-01', '2024-05-10', sits)).toBe(true);
  expect(datesOverlapping('2024-05-01', '2024-05-10', [])).toBe(false);
  const may = { startDate: '2024-05-01', endDate: '2024-05-31' };
  for (const odd of [{ startDate: '2024-05-20', endDate: '2024-05-10' }, { startDate: '2024-05-10' }]) {
    expect(datesOverlapping(odd.startDate, odd.endDate, [may])).toBe(false);
    expect(datesOverlapping(may.startDate, may.endDate, [odd])).toBe(false);
  }
});
