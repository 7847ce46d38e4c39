import { getDaysOfTheWeek, getMonthName, getMonthYear, parseDate } from './calendarDates';

test('a day may be given as text, as an object or as numbers', () => {
  const day = new Date(2024, 2, 5);
  expect(parseDate('2024-03-05')).toEqual(day);
  expect(parseDate('2024-03-05T23:30:00Z')).toEqual(day);
  expect(parseDate(2024, 3, 5)).toEqual(day);
  expect(parseDate({ year: '2024', month: 3, day: '5' })).toEqual(day);
  expect(parseDate(day.getTime())).toEqual(day);
  expect(parseDate(2024, 2, 30).getTime()).toBeNaN();
  expect(parseDate({ year: 2024, month: 2, day: 30 }).getTime()).toBeNaN();
});

test('the names of weekdays and months are right even if `Intl` formats in another time zone', () => {
  const { DateTimeFormat } = Intl;
  const inAlaska = (locale?: Intl.LocalesArgument, options?: Intl.DateTimeFormatOptions) =>
    new DateTimeFormat(locale, { ...options, timeZone: 'America/Anchorage' });
  jest.spyOn(Intl, 'DateTimeFormat').mockImplementation(inAlaska);
  expect(getDaysOfTheWeek().map(({ short }) => short)).toEqual(['M', 'T', 'W', 'T', 'F', 'S', 'S']);
  expect(getDaysOfTheWeek(3)[6]).toEqual({ short: 'Sun', full: 'Sunday' });
  expect(getMonthName(new Date(2024, 2, 5), true)).toBe('Mar');
  expect(getMonthYear('2024-03-01')).toBe('March 2024');
});
