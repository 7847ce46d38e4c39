import { actions } from '../../actions/actions';
import type { ApiAction } from '../../actions/actionTypes';
import { isSuccess, request } from '../../actions/requests/request';
import type { GeoHierarchy } from '../../model/geo';
import type { Coordinates } from '../../model/records/common';
import { DEFAULT_FEATURE_CODES } from '../../model/search/options';
import { isPlaceOf, searchTextOf } from '../../model/search/savedSearches';
import type { Place } from '../../model/searchFilters';

const { search } = actions.api;

/** Apart from the member's own place search, whose list and progress they must not touch. */
const LOOKUP = { data: { id: 'lookup', searchType: 'lookup' }, forceReload: true };

function* placesOf(action: ApiAction) {
  const answer = yield* request<readonly Place[]>(action);
  return isSuccess(answer) && Array.isArray(answer.data) ? (answer.data as readonly Place[]) : [];
}

export function* findNearestPlace({ lat, lon }: Coordinates) {
  return (yield* placesOf(search.loadNearest({ ...LOOKUP, filters: { lat, lon } }))).at(0);
}

export function* findPlaceBySlugs(hierarchy: GeoHierarchy) {
  const filters = { search: searchTextOf(hierarchy), 'featureCode[]': DEFAULT_FEATURE_CODES };
  const places = yield* placesOf(search.loadPlaces({ ...LOOKUP, filters }));
  return places.find((place) => isPlaceOf(hierarchy, place));
}
