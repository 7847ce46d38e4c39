import { hasLastMinuteDates, isNewListing } from './listingNews';

beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 2, 6, 23, 30) }));
afterAll(() => jest.useRealTimers());

test.each([
  [new Date(2024, 2, 5, 0, 0).toISOString(), true],
  [new Date(2024, 2, 4, 23, 59).toISOString(), false],
  ['2024-03-05', true],
  ['soon', false],
  [undefined, false],
])('a listing published at %s is new: %s', (published, isNew) => {
  expect(isNewListing(published)).toBe(isNew);
});

test.each([
  ['2024-03-05', false],
  ['2024-03-06', true],
  ['2024-03-13', true],
  ['2024-03-14', false],
])('dates from %s are last-minute: %s', (startDate, isLastMinute) => {
  expect(hasLastMinuteDates([{}, { startDate }])).toBe(isLastMinute);
});
