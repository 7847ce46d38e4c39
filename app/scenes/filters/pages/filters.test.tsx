/*
 * Tests the pure helpers for the duration and the pets first, then both filter pages as whole
 * scenes. The scene tests put filters into the store, press controls by their labels and compare
 * the store before and after "Apply filters". `press`, `chosen` and `listingFilters` are shared by
 * them, and `stored` reads the state at the moment of the call.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../../actions/actions';
import { rangeLabel, stopsOf } from '../../../model/search/duration';
import { createListingsSearchQuery } from '../../../model/search/listingsQuery';
import type { ListingsFilters } from '../../../model/search/storedFilters';
import { experiments } from '../../../platform/experiments';
import { screenReader } from '../../../platform/screenReader';
import { selectors } from '../../../selectors/selectors';
import { showScene } from '../../../testing/showScene';
import { barHeights, durationAt, moveHandle } from './duration';
import { petChoiceOf } from './listingChoices';

const { search } = actions.app;

// Bounds between two stops are shown as the stop below: 20 days reads as 2 weeks. A maximum beyond
// the last length, or of 0, needs to give a sensible label too.
test.each([
  [undefined, '1 day+'],
  [{ minimum: 3, maximum: 14 }, '3 days - 2 weeks'],
  [{ minimum: 20, maximum: 400 }, '2 weeks - 6 months'],
  [{ minimum: 0, maximum: 0 }, '1 day+'],
])('the duration %j reads %p', (duration, label) => {
  expect(rangeLabel(stopsOf(duration))).toBe(label);
});

test('only the bound whose handle was moved is stored, and none if both are at their ends', () => {
  // The first handle stays at 0, so the null minimum is kept as it is. The other one moved from 6
  // to 3, which stands for 14 days.
  expect(durationAt({ start: 0, end: 3 }, { minimum: null })).toEqual({ minimum: null, maximum: 14 });
  expect(durationAt({ start: 0, end: 6 }, { minimum: 3, maximum: 7 })).toBeUndefined();
});

test('handles can meet but not cross, and separate again in either direction', () => {
  // 1 + 5 would be 6, but the second handle at 3 stops the first.
  expect(moveHandle({ start: 1, end: 3 }, 'start', 5)).toEqual({ start: 3, end: 3 });
  // Where the handles have met, the direction wins over the name: -2 moves the start from 6 to 4
  // although "end" was asked for.
  expect(moveHandle({ start: 6, end: 6 }, 'end', -2)).toEqual({ start: 4, end: 6 });
  expect(moveHandle({ start: 0, end: 0 }, 'start', 9)).toEqual({ start: 0, end: 6 });
  // 4 + 9 is limited to 5, one before the last stop, which is reserved for "no limit".
  expect(moveHandle({ start: 4, end: 6 }, 'start', 9)).toEqual({ start: 5, end: 6 });
});

test('the height of a bar is its share of the largest count, and never zero', () => {
  // `other` isn't a known length, so its 99 is left out and 40 is the largest count. 10 of 40
  // gives a height of 10, and the count of 0 gets the stub of 5.
  const counts = { 'no-limit': 10, '3-days': 0, other: 99, '4-7-days': 40 };
  expect(barHeights(Object.entries(counts).map(([slug, count]) => ({ slug, count })))).toEqual([10, 5, 40]);
  // Without buckets, each share is 0 / 0. The resulting NaN is falsy, so the stub height applies
  // here as well.
  expect(barHeights()).toEqual(Array(7).fill(5));
});

test('kinds of pets that are missing from the stored list count as wanted, unless the list has a wanted kind', () => {
  expect(petChoiceOf({ pets: [] })).toBe('all');
  expect(petChoiceOf({ pets: [{ type: 'cat' }, { type: 'dog', exclude: true }] })).toEqual(['cat']);
  // Nothing in the list is wanted, so the missing kinds count as wanted: nine kinds less the dog.
  expect(petChoiceOf({ pets: [{ type: 'dog', exclude: true }] })).toHaveLength(8);
});

/**
 * Presses one after the other, because each press has to see the state left by the previous one.
 * If a label occurs more than once, the last element is taken.
 */
async function press(...labels: string[]) {
  for (const label of labels) await userEvent.press(screen.getAllByLabelText(label).at(-1) as never);
}
/**
 * Lists checkboxes before switches, whatever their order on the screen, so expected lists must be
 * in that order.
 */
const chosen = () =>
  [
    ...screen.queryAllByRole('checkbox', { checked: true }),
    ...screen.queryAllByRole('switch', { checked: true }),
  ].map(({ props }) => props.accessibilityLabel ?? props['aria-label']);

/**
 * Stores the filters under "beach" and opens the page for that search. `stored('beach')` then
 * reads the edited search, and `stored()` the main one.
 */
async function listingFilters(filters: ListingsFilters) {
  const after = [search.updateSearchListingFilters({ data: { searchType: 'beach', filters } })];
  const app = await showScene(
    'SearchListingsFilters',
    { searchType: 'beach', callerScene: 'results' },
    { after },
  );
  const stored = (type?: string) => selectors.app.getSearchListingsFilters(app.state(), type);
  return { app, stored };
}

test('the choices of a sitter are added to the search that was edited, and stored as the main search', async () => {
  const geoHierarchy = { countrySlug: 'france' };
  const { app, stored } = await listingFilters({ geoHierarchy, carIncluded: true });
  // The first press on dogs replaces "all" with that one kind, and the second removes it, which
  // leaves the cats. The car was included before, so its press turns the switch off.
  await press('Dogs', 'Cats', 'Dogs', 'House', 'High-speed wifi', 'Use of car included');
  // One step moves the first handle from stop 0 to stop 1, a minimum of 3 days.
  await fireEvent(screen.getByLabelText('Shortest sit'), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });
  expect(chosen()).toEqual(['Cats', 'House', 'High-speed wifi']);
  expect(stored('beach').carIncluded).toBe(true);

  await userEvent.press(screen.getByText('Apply filters'));
  // The place isn't edited on the page, so finding it here shows that it was taken over from the
  // "beach" search.
  expect(stored()).toMatchObject({
    geoHierarchy,
    assignments: { durationInDays: { minimum: 3 } },
    homeType: ['house'],
    wifiAvailable: ['high speed'],
    carIncluded: false,
  });
  // A stored entry exists for each kind, so the excluded ones are filtered out before comparing.
  expect(stored().pets?.filter(({ exclude }) => !exclude)).toEqual([{ type: 'cat', exclude: false }]);
  expect(app.dispatched(search.updateSearchListingFilters).at(-1)?.callerScene).toBe('results');
});

test('"Clear" empties the page and stores nothing; if it is applied, no filter is left', async () => {
  const filters = {
    pets: [{ type: 'dog' }],
    familyFriendly: true,
    assignments: { durationInDays: { maximum: 7 } },
  };
  const { stored } = await listingFilters(filters);
  await userEvent.press(screen.getByText('Clear'));
  expect(chosen()).toEqual(['All pets']);
  expect(screen.getByText('1 day+')).toBeOnTheScreen();
  expect(stored('beach')).toEqual(filters);

  await userEvent.press(screen.getByText('Apply filters'));
  // The cleared page stores null dates, empty lists and false switches. None of them may reach the
  // request as a filter.
  expect(createListingsSearchQuery({ filters: stored() }).getRequestData().filters).toEqual({
    activeMembership: true,
    assignments: {},
  });
});

test('the Christmas filter replaces the dates, and leaves none when it is turned off', async () => {
  // One mocked answer is enough, because the page asks for the flag once, when it mounts.
  jest.spyOn(experiments, 'isFeatureEnabled').mockReturnValueOnce(true);
  const { stored } = await listingFilters({ assignments: { dateFrom: '2040-03-01', dateTo: '2040-03-09' } });
  const year = new Date().getFullYear();
  await press('Christmas sits');
  expect(screen.getByRole('button', { name: 'From' })).toBeDisabled();
  await userEvent.press(screen.getByText('Apply filters'));
  // The dates of March 2040 are gone: the range starts in the current year and ends in the next.
  expect(stored().assignments).toEqual({ dateFrom: `${year}-12-17`, dateTo: `${year + 1}-01-04` });
  await press('Christmas sits');
  expect(screen.getByRole('button', { name: 'From' })).toBeEnabled();
});

test('dates that are picked or cleared in the calendar are dropped without "Done", which screen readers announce', async () => {
  const announce = jest.spyOn(screenReader, 'announce').mockImplementation();
  const { stored } = await listingFilters({ assignments: { dateFrom: '2040-03-01', dateTo: '2040-03-09' } });
  await press('To 09 Mar 2040');
  expect(screen.getByText('Done')).toBeOnTheScreen();
  expect(announce).not.toHaveBeenCalled();
  // The page has a "Clear" of its own, so the last one is pressed, which belongs to the calendar.
  await userEvent.press(screen.getAllByText('Clear').at(-1) as never);
  expect(announce.mock.calls).toEqual([['Now press Done, the last button on this page']]);
  // The calendar was closed without "Done". That the button still carries the date proves the
  // clearing was dropped.
  await press('close', 'From 01 Mar 2040');
  await userEvent.press(screen.getAllByText('Clear').at(-1) as never);
  await userEvent.press(screen.getByText('Done'));
  expect(screen.getByRole('button', { name: 'From' })).toBeOnTheScreen();

  await press('From');
  expect(screen.queryByText('Done')).toBeNull();
  await press('close');
  await userEvent.press(screen.getByText('Apply filters'));
  // Only the "From" calendar was cleared and confirmed, yet both dates must be null.
  expect(stored().assignments).toMatchObject({ dateFrom: null, dateTo: null });
});

test('an owner can filter for sitters with experience, and "Clear" turns the switches off', async () => {
  // The empty maximum has to be stored as null, while the minimum is kept.
  const filters = { age: { minimum: '65+', maximum: '' }, profileFilters: ['familyFriendly'] };
  const after = [search.updateSearchProfilesFilters({ data: { searchType: 'default', filters } })];
  const app = await showScene('SearchProfilesFilters', { searchType: 'default' }, { after });
  await press('Dogs', 'Member reviews', 'Travelling with partner');
  await userEvent.press(screen.getByText('Apply filters'));
  expect(selectors.app.getSearchProfilesFilters(app.state())).toMatchObject({
    age: { minimum: '65+', maximum: null },
    animalExperience: ['dog'],
    trustAndSafeties: ['memberReviews'],
    profileFilters: ['familyFriendly', 'travellingWithPartner'],
  });
  await userEvent.press(screen.getByText('Clear'));
  expect(chosen()).toEqual(['Any pet']);
});
