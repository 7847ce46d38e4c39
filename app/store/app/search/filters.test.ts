import type { UnknownAction } from 'redux';
import { actions } from '../../../actions/actions';
import type { Place } from '../../../model/search/storedFilters';
import { search } from './root';

const { search: app } = actions.app;
const { search: api } = actions.api;

const run = (...dispatched: UnknownAction[]) => dispatched.reduce(search, search(undefined, { type: '' }));

const france: Place = { featureClass: 'A', featureCode: 'PCLI', countrySlug: 'france', admin1Slug: 'paris' };
const bath: Place = { featureClass: 'P', featureCode: 'PPL', location: { lat: 51, lon: -2 } };
const inFrance = app.updateSearchListingFiltersLocation({ data: { searchType: 'default', place: france } });
const inBath = app.updateSearchListingFiltersLocation({ data: { searchType: 'city', place: bath } });
const filters = (data: object) =>
  app.updateSearchListingFilters({ data: { searchType: 'default', filters: {}, ...data } });

test('a place is stored as an area or a circle, and other filters stay', () => {
  const { listings } = run(filters({ filters: { carIncluded: true } }), inFrance, inBath);
  expect(listings.default).toEqual({
    carIncluded: true,
    place: france,
    geoHierarchy: { countrySlug: 'france' },
    geoPoint: null,
    geoBounds: null,
  });
  expect(listings.city.geoPoint).toEqual({ latitude: 51, longitude: -2, distance: '40km' });

  const place = { ...bath, featureClass: 'A', featureCode: 'CONT', continentSlug: 'europe' };
  const inEurope = app.updateSearchListingFiltersLocation({ data: { searchType: 'default', place } });
  expect(run(inEurope).listings.default).toMatchObject({ geoHierarchy: null, geoPoint: { latitude: 51 } });

  const anywhere = app.updateSearchListingFiltersLocation({
    data: { searchType: 'default', initialSearchType: 'city' },
  });
  expect(run(inFrance, inBath, anywhere).listings.default).toEqual({
    place: null,
    geoHierarchy: null,
    geoPoint: null,
    geoBounds: null,
  });
});

test.each([
  ['keep the place of the search', {}, france],
  ['keep the place of the search if their own is null', { filters: { place: null } }, france],
  ['take the place of the search that they start from', { initialSearchType: 'city' }, bath],
  ['replace the place with `overridePlaceFilters`', { overridePlaceFilters: true }, undefined],
])('filters %s', (_rule, data, place) => {
  const { listings } = run(inFrance, inBath, filters({ filters: { carIncluded: true }, ...data }));
  expect(listings.default.place).toBe(place);
});

test('an area of the map replaces the place', () => {
  const geoBounds = { north: 2, south: 1, east: 2, west: 1 };
  const bounds = app.updateSearchListingFiltersGeoBounds({ data: { searchType: 'default', geoBounds } });
  expect(run(inFrance, bounds).listings.default).toEqual({
    place: null,
    geoPoint: null,
    geoHierarchy: null,
    geoBounds,
  });
});

test('a search for sits stores its query in the form that the filter scene edits', () => {
  const searchFor = (searchType: string) =>
    api.loadListings({
      data: {
        searchType,
        rawFilters: {
          filters: {
            assignments: { dateFrom: '2030-01-01', reviewing: false, approximateDates: true },
            homeType: ['house'],
          },
          sort: [],
        },
      },
    });
  const { listings } = run(
    inFrance,
    filters({ filters: { christmasFilter: true } }),
    searchFor('default'),
    searchFor('beach'),
  );
  expect(listings.default).toEqual({
    assignments: { reviewing: false, dateOptions: ['approximateDates'] },
    homeType: ['house'],
    christmasFilter: true,
    place: france,
    sort: [],
  });
  expect(listings.beach.assignments?.dateFrom).toBe('2030-01-01');
});

test('a search for sitters stores its query as options, and a filter that is an empty object counts as set', () => {
  const query = {
    reviews: { quantityMinimum: 1 },
    hasExperience: true,
    travellingWithChildren: {},
    travellingWithPartner: {},
  };
  const { profiles } = run(
    api.loadProfiles({ data: { searchType: 'default', rawFilters: { filters: query, sort: [] } } }),
  );
  expect(profiles.default).toEqual({
    availability: {},
    sort: [],
    trustAndSafeties: ['memberReviews', 'houseSittingExperience'],
    profileFilters: ['familyFriendly', 'travellingWithPartner'],
  });
});

test('a country as the last place has no divisions', () => {
  const choose = (item: Place | 'worldwide') =>
    run(app.updateLastPlaceSearched({ data: { searchType: 'listings', search: 'x', item } })).places.listings
      .item;
  expect(choose(france)).toMatchObject({ countrySlug: 'france', admin1Slug: '', admin4Code: '' });
  expect(choose(bath)).toBe(bath);
  expect(choose('worldwide')).toBe('worldwide');
});
