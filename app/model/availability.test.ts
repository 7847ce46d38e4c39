import { addDays } from 'date-fns/addDays';
import {
  type Availability,
  type CalendarDateRange,
  generateAvailabilityCalendarDates,
  generateAvailabilityCalendarDatesNew,
} from './availability';
import { toISODate } from './dates';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 1, 18) }));
afterEach(() => jest.useRealTimers());

/** "05-01..05-09" reads from 1 to 9 May 2024. */
const period = (text: string) => {
  const [startDate, endDate] = text.split('..').map((day) => `2024-${day}`);
  return { startDate, endDate };
};
const availability = (available: string, unavailable: string): Availability => {
  const [availableDates, unavailableDates] = [available, unavailable].map((texts) =>
    texts.split(' ').filter(Boolean).map(period),
  );
  return { availableDates, unavailableDates };
};
const inWords = (ranges: CalendarDateRange[]) =>
  ranges
    .map(({ startDate, endDate, state }) => `${state} ${startDate.slice(5)}..${endDate.slice(5)}`)
    .join(', ');

test.each([
  ['', '', ''],
  ['05-01..05-30', '05-10..05-12', 'active 05-01..05-09, inactive 05-10..05-12, active 05-13..05-30'],
  ['05-01..05-10', '05-10..05-12', 'active 05-01..05-09, inactive 05-10..05-12'],
  ['05-12..05-20', '05-10..05-12', 'inactive 05-10..05-12, active 05-13..05-20'],
  ['05-11..05-12', '05-10..05-15', 'inactive 05-10..05-15'],
  ['05-01..05-10 05-11..05-20', '', 'active 05-01..05-20'],
  ['05-01..05-10', '05-11..05-20', 'active 05-01..05-10, inactive 05-11..05-20'],
  ['04-10..04-30 04-25..05-08', '', 'active 05-01..05-08'],
  ['05-01..05-10 05-05..05-15', '', 'active 05-01..05-10, active 05-05..05-15'],
  ['05-05..05-08 05-10..05-12', '05-01..05-20', 'inactive 05-01..05-20, active 05-10..05-12'],
  // An unavailable period across two that overlap each other.
  [
    '05-05..05-07 05-02..05-08',
    '05-05..05-07',
    'active 05-02..05-04, active 05-08..05-08, inactive 05-05..05-07',
  ],
])('available %p and unavailable %p are shown as %p', (available, unavailable, shown) => {
  expect(inWords(generateAvailabilityCalendarDates(availability(available, unavailable)))).toBe(shown);
});

test.each([
  ['', '', 'active 05-01..05-01'],
  ['06-10..06-20', '', 'inactive 05-01..06-09, active 06-10..06-20, inactive 06-21..05-01'],
  ['', '06-10..06-20', 'active 05-01..06-09, inactive 06-10..06-20, active 06-21..05-01'],
  ['05-01..05-10 05-05..05-15', '', 'active 05-01..05-15, inactive 05-16..05-01'],
])('available %p and unavailable %p cover ten years with %p', (available, unavailable, shown) => {
  const ranges = generateAvailabilityCalendarDatesNew(availability(available, unavailable));
  expect(inWords(ranges)).toBe(shown);
  expect(ranges.at(-1)?.endDate).toBe('2034-05-01');
});

test('invalid periods are left out, times count as their local day, and no range ends after the ten years', () => {
  const availableDates = [
    { startDate: '2024-05-03T10:00:00', endDate: '2024-05-03' },
    { startDate: '2024-05-09', endDate: '2024-05-07' },
    { startDate: null },
    {},
  ];
  const known = { startDate: '2024-05-03', endDate: '2024-05-03', state: 'active' };
  expect(generateAvailabilityCalendarDates({ availableDates, unavailableDates: null })).toEqual([known]);
  const far = { startDate: '2034-04-01', endDate: '2040-01-01' };
  const beyond = { startDate: '2041-01-01', endDate: '2042-01-01' };
  expect(generateAvailabilityCalendarDatesNew({ availableDates: [far, beyond] })).toEqual([
    { startDate: '2024-05-01', endDate: '2034-03-31', state: 'inactive' },
    { startDate: '2034-04-01', endDate: '2034-05-01', state: 'active' },
  ]);
});

test('for random periods each day has the state that the sitter has set, and unavailable wins over available', () => {
  let seed = 1;
  const random = (below: number) => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % below;
  };
  const days = Array.from({ length: 24 }, (_, day) => toISODate(addDays(new Date(2024, 4, 1), day)));
  const somePeriods = () =>
    Array.from({ length: random(5) }, () => {
      const start = random(20);
      return { startDate: days[start], endDate: days[start + random(4)] };
    });
  const findPeriod = (periods: { startDate: string; endDate: string }[], day: string) =>
    periods.find(({ startDate, endDate }) => startDate <= day && day <= endDate);

  for (let round = 0; round < 500; round += 1) {
    const given = { availableDates: somePeriods(), unavailableDates: somePeriods() };
    const gap = given.availableDates.length ? 'inactive' : 'active';
    const expected = days.map((day) =>
      findPeriod(given.unavailableDates, day)
        ? 'inactive'
        : findPeriod(given.availableDates, day) && 'active',
    );
    const statesBy = (ranges: CalendarDateRange[]) =>
      days.map((day) => (findPeriod(ranges, day) as CalendarDateRange | undefined)?.state);
    expect({ given, shown: statesBy(generateAvailabilityCalendarDates(given)) }).toEqual({
      given,
      shown: expected,
    });
    expect({ given, shown: statesBy(generateAvailabilityCalendarDatesNew(given)) }).toEqual({
      given,
      shown: expected.map((state) => state ?? gap),
    });
  }
});
