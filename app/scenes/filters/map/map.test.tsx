/*
 * Checks the geometry and the choice of clusters, zoom and centre with tables of numbers, and then
 * the map scene with test clients. The native map is replaced by a mock that draws nothing. The
 * scene tests therefore act as the member by calling the handlers last passed to the map and the
 * carousel, and read pins and camera from the same props.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../../actions/actions';
import { selectors } from '../../../selectors/selectors';
import { clientsForTests } from '../../../testing/client';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';
import { Carousel } from '../../../widgets/Carousel';
import { PlacesMap } from '../../../widgets/Map';
import { getCenterOfGeoBoundsAsLatLong, getZoomLevelFromBounds } from './geometry';
import type { Marker } from './markers';
import { clustersOf, firstZoom, getCenterCoordinate } from './results';

jest.mock('../../../widgets/Map', () => ({ PlacesMap: jest.fn(() => null) }));
// Wraps the real carousel, so the cards are still rendered while their props are recorded.
jest.mock('../../../widgets/Carousel', () => ({
  Carousel: jest.fn(jest.requireActual('../../../widgets/Carousel').Carousel),
}));

const clients = clientsForTests();
/**
 * The order is north, east, south, west. All four are plain numbers, so a swapped pair would go
 * unnoticed by the compiler.
 */
const bounds = (north: number, east: number, south: number, west: number) => ({ north, east, south, west });

// The second row crosses the 180th meridian: -170 - 170 + 360 is 20 degrees, 400 / 256 / (20 /
// 360) is about 28.1, and its base-2 logarithm of 4.81 gives zoom 4. The fourth reaches the pole,
// where the projected height is infinite and has to be capped. The fifth is a single point, whose
// infinite zoom is cut to 21.
test.each([
  [bounds(60, 10, 40, -10), 50.412, -2.122, 4],
  [bounds(10, -170, -10, 170), 0, 180, 4],
  [bounds(52.03125, 0, 50.625, -1.40625), 51.33, -0.714, 8],
  [bounds(90, 45, 45, 0), 67.5, 0, 3],
  [bounds(51, 1, 51, 1), 51, 1, 21],
  // The area that the window shows at zoom 10, except for a rounding error.
  [bounds(0.1, 0.54931641, -0.1, 0), 0, 0.275, 10],
])('%j has its centre at %d, %d and fits at zoom %d', (area, latitude, longitude, zoom) => {
  expect(getCenterOfGeoBoundsAsLatLong(area)).toEqual({
    latitude: expect.closeTo(latitude, 2),
    longitude: expect.closeTo(longitude, 2),
  });
  expect(getZoomLevelFromBounds(area, { width: 400, height: 800 })).toBe(zoom);
});

/**
 * The slug is the same for all cells; these tests vary the level and the counts.
 */
const cells = (...counts: number[]) => counts.map((count) => ({ slug: 'gc', count }));

// The first two rows mark the limit: 60 + 40 homes stay pins, 60 + 41 become clusters. At geohash4
// and geohash5 even 150 homes are not clustered. The last row puts an empty level before a filled
// one.
test.each([
  [{ geohash2: cells(60, 40) }, false, 4],
  [{ geohash2: cells(60, 41) }, true, 4],
  [{ geohash1: cells(150) }, true, undefined],
  [{ geohash5: cells(150) }, false, 10],
  [{ geohash3: [], geohash4: cells(150) }, false, 6],
])('%j: clusters %p, first zoom %p', (facets, isClustered, zoom) => {
  expect([clustersOf(facets) !== null, firstZoom(facets)]).toEqual([isClustered, zoom]);
});

test('the homes of one town fill the map, distant ones stay visible, and clusters keep their zoom', () => {
  const [london, dover] = [
    { latitude: 51.51, longitude: -0.13 },
    { latitude: 51.13, longitude: 1.31 },
  ];
  const near = { latitude: 51.55, longitude: -0.05 };
  const few = { geohash4: cells(2) };
  // One home nearby allows zoom 11. Adding distant Dover lowers it to 8, so that both stay in
  // view.
  expect(firstZoom(few, london, [near])).toBe(11);
  expect(firstZoom(few, london, [near, dover])).toBe(8);
  // With 150 homes the result is 8, although the same nearby home led to 11 when there were two.
  expect(firstZoom({ geohash4: cells(150) }, london, [near])).toBe(8);

  // A fresh module registry gives this block its own AppConfig. The window has to be changed
  // before results is required, and the other tests keep the normal size.
  jest.isolateModules(() => {
    const { AppConfig }: typeof import('../../../config/AppConfig') = require('../../../config/AppConfig');
    // The size of an unfolded phone, on which the cards leave no height for the map.
    Object.assign(AppConfig.window, { width: 700, height: 720 });
    expect(require('./results').firstZoom(few, london, [near])).toBe(8);
  });
});

// Each source has a latitude of its own, so the expected number tells which one was used: 1 the
// searched point, 2 the last place, 3 the phone, 4 the home. The saved point has its latitude as
// text and must still give the number 1. A phone latitude of 0 is passed over in favour of the
// home.
test.each([
  ['the point searched', { filters: { geoPoint: { latitude: 1, longitude: 1 } } }, 1],
  ['the point of a saved search', { filters: JSON.parse('{"geoPoint": {"latitude": "1.0"}}') }, 1],
  ['the region chosen', { filters: { geoHierarchy: { countrySlug: 'france' } } }, 2],
  [
    'no region of another search',
    { searchType: 'staycation', filters: { geoHierarchy: { countrySlug: 'spain' } } },
    undefined,
  ],
  ['the phone', { filters: { geoHierarchy: {} }, lastPlace: 'worldwide' as const }, 3],
  ['the home', { phone: { latitude: 0, longitude: 3 } }, 4],
  ['nothing, for a group', { searchType: 'beach' }, undefined],
])('the map opens on %s', (_, known, latitude) => {
  const center = getCenterCoordinate({
    searchType: 'default',
    filters: {},
    lastPlace: { countrySlug: 'france', location: { lat: 2, lon: 2 } },
    phone: { latitude: 3, longitude: 3 },
    home: { lat: 4, lon: 4 },
    ...known,
  });
  expect(center?.latitude).toBe(latitude);
});

/**
 * Read anew on each call, because every render passes new props and handlers. A stored copy would
 * act on an old state.
 */
const map = () => jest.mocked(PlacesMap<Marker>).mock.lastCall?.[0] as PlacesMap<Marker>['props'];
const cards = () => jest.mocked(Carousel<{ id: string }>).mock.lastCall?.[0];
/**
 * The second argument says that the map is not loading; ResultsMap ignores changes reported while
 * it is.
 */
const drag = (area = bounds(52, 0, 51, -3)) => act(() => map().onChange?.(area, false));

test('pins and cards stay in sync, even if the server repeats a home and another has no coordinates', async () => {
  const at = (id: string, lat?: number) => ({ id, location: { coordinates: lat && { lat, lon: 1 } } });
  // The repeated home must yield one card, and b, which has no latitude, a card but no pin.
  const results = [at('a', 10), at('a', 10), at('b'), at('c', 30)];
  const found = success(settings.search.loadListings, { results }, { searchType: 'beach', id: 'beach' });
  await showScene('SearchMap', { searchType: 'beach' }, { after: [found] });
  expect(cards()?.data.map(({ id }) => id)).toEqual(['a', 'b', 'c']);
  // The index of a pin is the position of its card. Home c is therefore the second pin but has
  // index 2.
  expect(map().items).toMatchObject([{ index: 0 }, { index: 2 }]);

  await act(() => map().onMarkerSelect?.(map().items[1]));
  // Card 1 is b, which has no coordinates, so c stays selected and the camera remains at latitude
  // 30.
  await act(() => cards()?.onSwipeEnd?.(1, false));
  expect(map()).toMatchObject({
    centerCoordinate: { latitude: 30 },
    items: [{ selected: false }, { selected: true }],
  });
  await act(() => cards()?.onSwipeEnd?.(0, false));
  expect(map()).toMatchObject({
    centerCoordinate: { latitude: 10 },
    items: [{ selected: true }, { selected: false }],
  });

  // The search type is beach, and a dragged area is offered for searching only in the default
  // search.
  await drag();
  expect(screen.queryByText('Redo the search')).toBeNull();
});

// The last column is the number of calls expected. The cross runs close and then unmounts the
// scene, whereas the back button only unmounts it, so a count of 1 in both cases shows that the
// callback is neither lost nor repeated.
test.each([
  ['cross', 'redo', 1],
  ['back button', 'redo', 1],
  ['cross', 'cluster', 1],
  ['cross', 'nothing', 0],
])('leaving the map with the %s after pressing %s', async (way, pressed, calls) => {
  const activateMapArea = jest.fn();
  const params = { searchType: 'default', activateMapArea };
  const app = await showScene('SearchMap', params, { clients, member: 'sitter@example.com' });
  const london = { searchType: 'listings', search: 'London', item: {} };
  await app.dispatch(actions.app.search.updateLastPlaceSearched({ data: london }));
  await app.dispatch(actions.app.search.searchListings({ data: { searchType: 'default' } }));
  await app.settled();
  await drag();
  if (pressed === 'cluster') {
    const cell = { id: 'gc', geohash: 'gc', title: '', location: { latitude: 52, longitude: 0 } };
    await act(() => map().onMarkerSelect?.(cell));
    await app.settled();
  }
  if (pressed === 'redo') {
    // The late reply leaves time to see the button busy before the search ends.
    clients.control().fail({ path: '/api/v3/search/listings/', effect: 'late', delay: 600 });
    await userEvent.press(screen.getByText('Redo the search'));
    expect(screen.getByRole('button', { name: 'Redo the search' })).toBeBusy();
    await app.settled();
    expect(screen.queryByText('Redo the search')).toBeNull();
    // The dragged area lies between latitudes 51 and 52, so pins outside that band would belong to
    // the old results.
    expect(map().items.every(({ location }) => location.latitude > 51 && location.latitude < 52)).toBe(true);
  }
  if (way === 'cross') await userEvent.press(screen.getByLabelText('Back'));
  else await app.dispatch(actions.app.navigation.back());
  expect(activateMapArea).toHaveBeenCalledTimes(calls);
  // London survives only if no area has replaced it.
  expect(selectors.app.getLastPlaceSearchedName(app.state(), 'listings')).toBe(calls ? '' : 'London');
  // The event belongs to the button; a press on a cluster searches without tracking it.
  expect(app.events().includes('Refreshed Sit Search Map View')).toBe(pressed === 'redo');
});

test('a press on a cluster narrows a saved search only until the map closes', async () => {
  const app = await showScene('SavedSearch', {}, { clients, member: 'sitter@example.com' });
  await app.settled();
  await userEvent.press(screen.getByText('Anywhere in England'));
  await app.settled();
  const found = () => selectors.getSearchListingsTotal(app.state(), 'savedSearch');
  // Taken before the map opens, as the total to which the saved search has to return.
  const all = found();
  await userEvent.press(screen.getByText('Map'));
  const cell = { id: 'gcpv', geohash: 'gcpv', title: '', location: { latitude: 51, longitude: 0 } };
  await act(() => map().onMarkerSelect?.(cell));
  await app.settled();
  expect(found()).toBeLessThan(all);
  await app.dispatch(actions.app.navigation.back());
  await app.settled();
  expect(found()).toBe(all);

  await userEvent.press(screen.getByText('Map'));
  await act(() => map().onMarkerSelect?.(cell));
  await app.settled();
  // Forgets the requests made so far, so that the last check sees just those caused by logging
  // out. Closing the map that way must not reload the saved search.
  clients.control().requests.clear();
  await app.dispatch(actions.app.logout());
  await app.settled();
  expect(clients.requests()).toEqual([]);
});

test('if the map is moved during "Redo the search", the new area can be searched', async () => {
  const app = await showScene(
    'SearchMap',
    { searchType: 'default' },
    { clients, member: 'sitter@example.com' },
  );
  // An area without homes, so its results can be told apart from those of the second area.
  await drag(bounds(2, 2, 1, 1));
  clients.control().fail({ path: '/api/v3/search/listings/', effect: 'late', delay: 600 });
  await userEvent.press(screen.getByText('Redo the search'));
  // Moves the map while the first search is still waiting for its reply. The area then differs
  // from the searched one, and the end of that search must not withdraw the offer.
  await drag();
  await app.settled();
  expect(map().items).toEqual([]);
  await userEvent.press(screen.getByRole('button', { name: 'Redo the search' }));
  await app.settled();
  expect(map().items).not.toEqual([]);
  expect(screen.queryByText('Redo the search')).toBeNull();
});

test('"Redo the search" stays while a home in the dragged area is selected, and until the search has ended', async () => {
  const app = await showScene(
    'SearchMap',
    { searchType: 'default' },
    { clients, member: 'sitter@example.com' },
  );
  await app.dispatch(actions.app.search.searchListings({ data: { searchType: 'default' } }));
  await app.settled();
  const offer = () => screen.queryByRole('button', { name: 'Redo the search' });
  const pressPin = (index: number) => act(() => map().onMarkerSelect?.(map().items[index]));
  const [{ latitude, longitude }, other] = map().items.map(({ location }) => location);
  // A box of 0.001 degrees to each side of the first home: selecting that home stays inside,
  // selecting the other is meant to leave it.
  const around = bounds(latitude + 0.001, longitude + 0.001, latitude - 0.001, longitude - 0.001);
  expect([other.latitude, other.longitude]).not.toEqual([latitude, longitude]);
  await drag(around);
  await pressPin(0);
  expect(offer()).toBeTruthy();
  // Selects the second home, whose position is outside the box, so the offer disappears.
  await act(() => cards()?.onSwipeEnd?.(1, false));
  expect(offer()).toBeNull();

  await drag(around);
  // The stalled reply is held until release is called, which keeps the search running while the
  // pins are pressed.
  const release = clients.control().fail({ path: '/api/v3/search/listings/', effect: 'stall' });
  await userEvent.press(screen.getByText('Redo the search'));
  await pressPin(0);
  // The same move outside the area as before, but now the button has to stay, since it shows the
  // progress.
  await pressPin(1);
  expect(offer()).toBeBusy();
  release();
  await app.settled();
  expect(offer()).toBeNull();
});

test('"Redo the search" is offered again after a failure', async () => {
  const app = await showScene(
    'SearchMap',
    { searchType: 'default' },
    { clients, member: 'sitter@example.com' },
  );
  await drag();
  // The refusal ends the search without success: the searched area is cleared while the dragged
  // one remains, so the button becomes usable again.
  clients.control().fail({ path: '/api/v3/search/listings/', effect: 'refuse', status: 500 });
  await userEvent.press(screen.getByText('Redo the search'));
  await app.settled();
  expect(screen.getByRole('button', { name: 'Redo the search' })).toBeEnabled();
});

test('after a failed search, the map searches again, and does not show the homes of an earlier search', async () => {
  const app = await showScene('SitterSearchListings', {}, { clients, member: 'sitter@example.com' });
  await app.settled();
  const stopFailing = clients
    .control()
    .fail({ path: '/api/v3/search/listings/', effect: 'refuse', status: 500 });
  // This search fails although the scene has loaded homes before, so the map opens on a failed
  // search and has to repeat it.
  await app.dispatch(actions.app.search.searchListings({ data: { searchType: 'default' } }));
  await app.settled();
  // Has to come before the map opens, otherwise the repeated search would be refused too.
  stopFailing();
  const params = { searchType: 'default' };
  await app.dispatch(actions.app.navigation.modal({ scene: 'SearchMap', params }));
  expect(map().items).toEqual([]);
  await app.settled();
  expect(map().items.length).toBeGreaterThan(0);
});
