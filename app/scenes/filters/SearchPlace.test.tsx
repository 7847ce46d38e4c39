/*
 * Tests the place search at two levels. The first group uses a client without a prepared server
 * and looks at which requests are dispatched, with fake timers to control the typing pause. The
 * others choose a row as a signed-in member and then check the stored filters and the name of the
 * last place. Most begin with a last search for Bath, which the scene puts into its field.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import { clientsForTests } from '../../testing/client';
import { showScene } from '../../testing/showScene';

// The permission is refused, so the scene's own request for the location yields no position, and a
// test that needs one dispatches it itself.
jest.mock('../../platform/location', () => ({ location: { requestPermission: async () => false } }));

const { api, app } = actions;
const clients = clientsForTests();
const params = { selectedTab: 'listings', searchType: 'default' } as const;
const field = () => screen.getByLabelText('Where would you like to go?');
const inBath = app.search.updateLastPlaceSearched({
  data: { searchType: 'listings', search: 'Bath', item: { name: 'Bath' } },
});

describe('the place search loads', () => {
  // Must come before the scene is shown, so that its debounce runs on the fake clock.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('the last place at once, then the typed text once the typing pauses', async () => {
    const client = await showScene('SearchPlace', params, { after: [inBath] });
    // The search texts of the dispatched requests, in order.
    const sentRequests = () =>
      client.dispatched(api.search.loadPlaces).map(({ filters }) => (filters as { search: string }).search);
    await userEvent.clear(field());
    await userEvent.type(field(), 'Londo');
    // Bath was requested on opening. Neither the cleared field nor the typed letters have caused a
    // request yet, as the clock hasn't reached the end of the pause.
    expect(sentRequests()).toEqual(['Bath']);
    // Equals `TYPING_PAUSE` in the scene, so a longer pause there needs a longer wait here.
    await act(() => jest.advanceTimersByTime(250));
    expect(sentRequests()).toEqual(['Bath', 'Londo']);
  });

  test('the nearest places once the position is known', async () => {
    const client = await showScene('SearchPlace', params);
    // With no last search and no position there is nothing to load, and this row is all the member
    // can choose.
    expect(screen.getByText('Anywhere')).toBeOnTheScreen();
    await client.dispatch(app.updateLocation({ data: { latitude: 51, longitude: -2 } }));
    expect(client.dispatched(api.search.loadNearest)).toMatchObject([{ filters: { lat: 51, lon: -2 } }]);
    // An empty field must lead to the nearest places alone, not to a text search for ''.
    expect(client.dispatched(api.search.loadPlaces)).toEqual([]);
  });
});

test.each([
  ['Lon', 'London, United Kingdom', { geoPoint: { distance: '40km' } }],
  ['', 'Anywhere', {}],
])('after typing %p, a press on %p searches there and keeps the other filters', async (typed, row, where) => {
  // `carIncluded` must survive the choice, whereas the country stands for an earlier place and
  // must go.
  const filters = { carIncluded: true, geoHierarchy: { countrySlug: 'france' } };
  const after = [
    inBath,
    app.search.updateSearchListingFilters({ data: { ...params, filters, updateOnly: true } }),
  ];
  const client = await showScene('SearchPlace', params, { clients, member: 'sitter@example.com', after });
  await screen.findByText('Anywhere');
  // In the empty case the field isn't touched, so it still shows Bath and "Anywhere" is on offer.
  // Once a text is pasted, that row disappears at once, before any request.
  if (typed) {
    await userEvent.paste(field(), typed);
    expect(screen.queryByText('Anywhere')).toBeNull();
  }
  // The wait covers both the typing pause and the reply.
  await userEvent.press(await screen.findByText(row));
  await client.settled();
  const searched = selectors.app.getSearchListingsFilters(client.state());
  expect(searched).toMatchObject({ carIncluded: true, ...where });
  expect(searched.geoHierarchy).toBeFalsy();
  // Gives the row's name for 'Lon' and '' for the empty case, since "Anywhere" is stored with an
  // empty name.
  expect(selectors.app.getLastPlaceSearchedName(client.state(), 'listings')).toBe(typed && row);
  expect(screen.queryByLabelText('Where would you like to go?')).toBeNull();
});

test('"Anywhere" can be chosen even if the places fail to load', async () => {
  const client = await showScene('SearchPlace', params, {
    clients,
    member: 'sitter@example.com',
    after: [inBath],
  });
  expect(screen.getByText('Anywhere')).toBeOnTheScreen();
  // Set after the scene has opened, so that it hits the search for the pasted text.
  clients.control().fail({ path: '/locis/*', effect: 'fail' });
  await userEvent.paste(field(), 'Lon');
  // Waits until the failure shows, because "Anywhere" is hidden while the search is still under
  // way.
  await screen.findByText('Try again');
  await userEvent.press(screen.getByText('Anywhere'));
  await client.settled();
  expect(selectors.app.getLastPlaceSearchedName(client.state(), 'listings')).toBe('');
});
