import { actions } from '../../actions/actions';
import type { ApiAction } from '../../actions/actionTypes';
import { isSuccess, request } from '../../actions/requests/request';
import { isRejected } from '../../actions/requests/statusCodes';
import type { GeoHierarchy } from '../../model/geo';
import type { Coordinates } from '../../model/records/common';
import { DEFAULT_FEATURE_CODES } from '../../model/search/options';
import { isPlaceOf, searchTextOf } from '../../model/search/savedSearches';
import type { Place } from '../../model/search/storedFilters';

const { search } = actions.api;

/** Apart from the member's own place search, whose list and progress they must not touch. */
const LOOKUP = { data: { id: 'lookup', searchType: 'lookup' }, forceReload: true };

/** False: the server knows none. Nothing: it was out of reach or down, and may know one at another time. */
function* findFirstPlace(action: ApiAction, fits: (place: Place) => boolean = () => true) {
  const done = yield* request<readonly Place[]>(action);
  if (done && isRejected(done)) return false;
  if (!isSuccess(done)) return undefined;
  return done.data?.find(fits) ?? false;
}

export const findNearestPlace = ({ lat, lon }: Coordinates) =>
  findFirstPlace(search.loadNearest({ ...LOOKUP, filters: { lat, lon } }));

export function findPlaceBySlugs(hierarchy: GeoHierarchy) {
  const filters = { search: searchTextOf(hierarchy), 'featureCode[]': DEFAULT_FEATURE_CODES };
  return findFirstPlace(search.loadPlaces({ ...LOOKUP, filters }), (place) => isPlaceOf(hierarchy, place));
}
