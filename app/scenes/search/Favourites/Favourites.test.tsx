/*
 * Tests the favourites scene against a simulated marketplace: which tabs a member gets, when their
 * lists load, and how filters are applied, kept and restored. Most tests sign in as the owner or
 * the sitter, act through the screen and then compare the requests sent or the filters in the
 * store. `createFavourites` must run before the scene is shown, because the first tab loads
 * immediately.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../../actions/actions';
import type { PlanTier } from '../../../model/enums';
import type { MembershipFlags } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import { reloadAfterAbsence } from '../../../shell/listeners/absences';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { stubSprings } from '../../../testing/stubSprings';
import { getAvailableTabs } from './tabs';

const clients = marketplaceForTests();
const asOwner = { clients, member: 'owner@example.com' };

stubSprings();

const press = async (text: string | RegExp) => userEvent.press(await screen.findByText(text));
/**
 * Counts the requests made for one list, which is how the tests tell a fresh load from a list that
 * is merely shown again.
 */
const requestCount = (list: string) => clients.sent(`search/profiles/${list}/`).length;

/** The premium owner has one favourite sitter, and two sitters have saved the owner's listing. */
function createFavourites() {
  const { marketplace } = clients.control();
  const { profile, newSitter } = clients.createOwnerAndSitter();
  const owner = clients.control().member('owner');
  owner.favourites.owner = [profile.id];
  // Both sitters save the same listing, so the tab "Saved your listing" has two entries with a
  // heart each.
  for (const name of ['Ivy Lane', 'Ada Fox'])
    newSitter(name).favourites.sitter = [marketplace.listingsOf(owner.id)[0].id];
}

// The third tab needs an owner with at least the standard tier: it is absent for basic and for a
// member without a tier. A member with both roles gets the sitter's tab first.
test.each<[Partial<MembershipFlags>, PlanTier | undefined, string[]]>([
  [{ isSitter: true }, 'premium', ['sitter']],
  [{ isOwner: true }, 'basic', ['owner']],
  [{ isOwner: true }, 'standard', ['owner', 'savedYourListing']],
  [{ isOwner: true, isSitter: true }, undefined, ['sitter', 'owner']],
  [{ isOwner: true, isSitter: true }, 'premium', ['sitter', 'owner', 'savedYourListing']],
])('the tabs of %j with the tier %s', (membership, tier, tabs) => {
  expect(getAvailableTabs(membership as MembershipFlags, tier)).toEqual(tabs);
});

test('a tab loads when it is first shown, and again in every new scene', async () => {
  createFavourites();
  const app = await showScene('Favourites', {}, asOwner);
  // Each round opens a new scene and shows both tabs repeatedly. The expected counts are 1 and 1
  // after the first round and 2 and 2 after the second, so returning to a tab within a scene adds
  // no request.
  for (const round of [1, 2]) {
    await screen.findByText('Gus');
    for (const tab of ['Sitters', 'Saved your listing', 'Sitters', 'Saved your listing']) await press(tab);
    await app.settled();
    expect([requestCount('favourites'), requestCount('favourited-you')]).toEqual([round, round]);
    // The tab pressed last is "Saved your listing", which has no filters.
    expect(screen.queryByLabelText('Filter')).toBeNull();
    await app.dispatch(actions.app.navigation.back());
    await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'Favourites' }));
  }
  await app.settled();
  // Two taps on this tab in each of two rounds make four events, even though only two of those
  // taps caused a load.
  const taps = app.dispatched(actions.app.trackAnalyticsEvent).map(({ data }) => data.properties);
  expect(
    taps.filter((tap) => JSON.stringify(tap)?.includes('favourites tab saved your listing')),
  ).toHaveLength(4);
});

test('a tab loads again if it is next shown after more than an hour', async () => {
  createFavourites();
  const app = await showScene('Favourites', {}, asOwner);
  await press('Saved your listing');
  await app.settled();
  const now = Date.now();
  // Both times count from the same moment. After 59 minutes the list is still fresh and the count
  // stays at 1; after 61 it is loaded again and becomes 2. "Sitters" is pressed first so that the
  // other tab is shown anew.
  for (const minutes of [59, 61]) {
    jest.spyOn(Date, 'now').mockReturnValue(now + minutes * 60_000);
    for (const tab of ['Sitters', 'Saved your listing']) await press(tab);
    await app.settled();
    expect(requestCount('favourited-you')).toBe(minutes < 60 ? 1 : 2);
  }
});

test('with `skipLoad` the sits are not loaded again, but an owner, who has no tab for them, sees the sitters', async () => {
  const sitter = await showScene('Favourites', { skipLoad: true }, { clients, member: 'sitter@example.com' });
  await sitter.settled();
  expect(clients.sent('search/listings/favourites/')).toHaveLength(0);
  // Nothing was requested and nothing was in the store, so the scene goes on waiting.
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await screen.unmount();

  createFavourites();
  await showScene('Favourites', { skipLoad: true }, asOwner);
  await screen.findByText('Gus');
});

test('favourites that do not match new filters disappear at once, and stay away if the load fails', async () => {
  createFavourites();
  const app = await showScene('Favourites', {}, asOwner);
  await screen.findByText('Gus');
  // Only the list of favourites fails, with an answer from the server and not a lost connection.
  const stopFailing = clients.control().fail({ path: '*/favourites/', effect: 'refuse', status: 500 });
  const filters = { selectedFilters: ['previously'], selectedSortBy: null };
  await app.dispatch(
    actions.app.search.updateFavouriteProfilesFilters({ data: { filters, searchType: 'favourite' } }),
  );
  // Checked before the new load has ended: the old result must not remain visible under filters it
  // wasn't loaded for.
  expect(screen.queryByText('Gus')).toBeNull();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await app.settled();
  // The failure must not bring the old list back either.
  expect(screen.queryByText('Gus')).toBeNull();
  stopFailing();
  await press('Try again');
  await screen.findByText('Gus');
});

test('the filters of a notification last for one visit, unless the member changes them', async () => {
  const app = await showScene('Favourites', {}, { clients, member: 'sitter@example.com' });
  // Reads the state anew on each call, so it can be used after every step.
  const chosen = () => selectors.getSearchListingsFilters(app.state(), 'favourite').selectedFilters;
  const push = { type: 'favourite-opendates', body: {} };
  const visitByPush = async () => {
    // Leaving for another scene first makes each arrival a new visit to the favourites.
    await app.dispatch(actions.app.navigation.reset('Conversations'));
    await app.dispatch(actions.app.notifications.notificationReceived({ data: push }));
    await app.settled();
    expect([app.scene(), chosen()]).toEqual(['Favourites', ['hasOpenAssignments']]);
  };
  const visit = async () => {
    await app.dispatch(actions.app.navigation.reset('Conversations'));
    await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'Favourites' }));
    await app.settled();
    return chosen();
  };
  const own = { selectedFilters: ['familyFriendly'], selectedSortBy: null };
  await app.dispatch(
    actions.app.search.updateFavouriteListingFilters({ data: { filters: own, searchType: 'favourite' } }),
  );
  await visitByPush();
  // Opening the filter page and closing it again doesn't count as a change, so the next visit has
  // the member's own filter back.
  await userEvent.press(screen.getByLabelText('Filter'));
  await userEvent.press(screen.getByLabelText('close'));
  expect(await visit()).toEqual(['familyFriendly']);

  await visitByPush();
  await userEvent.press(screen.getByLabelText('Filter'));
  // Here the member adds a filter to the one from the notification and confirms. Both are then
  // kept for later visits, in place of the earlier choice.
  await press('Featured as family-friendly');
  await press(/^See filtered/);
  expect(await visit()).toEqual(['hasOpenAssignments', 'familyFriendly']);
});

test('the favourites reload only once the server has accepted a heart on "Saved your listing"', async () => {
  createFavourites();
  const app = await showScene('Favourites', {}, asOwner);
  await app.settled();
  await press('Saved your listing');
  await app.settled();
  // Refuses just the first heart. The second one, on the other sitter, is accepted.
  clients.control().fail({ path: '*/owner/favourites/', method: 'POST', effect: 'refuse', times: 1 });
  // The scene has already loaded the favourites once. The refused heart leaves the count at 1, and
  // the accepted one raises it to 2. The loop number also picks the heart: index 0 first, then
  // index 1.
  for (const loads of [1, 2]) {
    await userEvent.press(screen.getAllByLabelText('Save to favourites')[loads - 1]);
    await app.settled();
    await app.settled();
    expect(requestCount('favourites')).toBe(loads);
  }
  await press('Sitters');
  // Either name will do, as the order of the two sitters doesn't matter here.
  expect(screen.getByText(/Ivy|Ada/)).toBeOnTheScreen();
});

test('after the app has started, a member who has never paid sees which sits are favourites', async () => {
  const { home, make } = clients.createOwnerAndSitter();
  // `expiresIn: null` creates a sitter without any membership, past or present.
  const sitter = make.sitter({ name: 'Pavel Novak', expiresIn: null });
  sitter.favourites.sitter = [home.id];
  const app = await showScene('Favourites', {}, { clients, member: sitter.settings.email });
  await app.settled();
  expect(screen.getByLabelText('Remove from favourites')).toBeOnTheScreen();
  // The saved ids are requested exactly once, although this member has no paid access.
  expect(clients.sent('/sitter/favourites/')).toHaveLength(1);
});

test('filters take effect at once; the button keeps them, and leaving the page otherwise restores the earlier ones', async () => {
  createFavourites();
  const app = await showScene('Favourites', {}, asOwner);
  const stored = () => selectors.getSearchProfilesFilters(app.state(), 'favourite');
  const openFilters = () => userEvent.press(screen.getByLabelText('Filter'));

  await app.settled();
  await openFilters();
  await press('Number of reviews');
  // The button shows the number of matches. Pressing it is what makes the new sorting permanent.
  await press('See filtered favourites (1)');
  const kept = { selectedFilters: [], selectedSortBy: 'reviews' };
  expect(stored()).toEqual(kept);

  await openFilters();
  await press('Reviewed sitters');
  // The number changes before the button is pressed, so the filter is already in effect.
  await screen.findByText('See filtered favourites (0)');
  expect(screen.getByLabelText('All')).toBeChecked();
  await press('Reset');
  // Reset also acts on the store at once, yet closing the page undoes it and returns to the
  // sorting by reviews.
  expect(stored()).toEqual({ selectedFilters: [], selectedSortBy: null });
  await userEvent.press(screen.getByLabelText('close'));
  await app.settled();
  expect(stored()).toEqual(kept);
  expect(screen.getByText('Gus')).toBeOnTheScreen();

  await openFilters();
  await press('Reviewed sitters');
  // Leaves by navigation and not by the close button, which must restore the filters in the same
  // way.
  await app.dispatch(actions.app.navigation.back());
  await app.settled();
  expect(stored()).toEqual(kept);

  // The next member must not get them.
  await openFilters();
  await press('Reviewed sitters');
  // Logging out closes the page as well. Restoring the earlier filters at that point would write
  // them into the state that has just been cleared, so the expected result is an empty object.
  await app.dispatch(actions.app.logout());
  await app.settled();
  expect([app.scene(), stored()]).toEqual(['Intro', {}]);
});

test('the filter page loads the number of matches on reconnecting, even if the list below it has failed', async () => {
  createFavourites();
  // The list fails before the filter page opens, so no number of matches is known and the button
  // shows "…".
  const stopFailing = clients.control().fail({ path: '*/search/profiles/favourites/', effect: 'fail' });
  const app = await showScene('Favourites', {}, asOwner);
  await app.settled();
  await userEvent.press(screen.getByLabelText('Filter'));
  await screen.findByText('See filtered favourites (…)');
  stopFailing();
  // Simulates the return of the connection. The number must then arrive while the filter page is
  // on top, without anyone retrying the list below.
  reloadAfterAbsence(app.store, Date.now());
  await screen.findByText('See filtered favourites (1)');
});
