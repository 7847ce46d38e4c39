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

/**
 * Lookups have a search type of their own, so that they don't change the list and the progress of the member's own
 * place search.
 */
const LOOKUP = { data: { id: 'lookup', searchType: 'lookup' }, forceReload: true };

/**
 * Returns false if the server knows no such place. Returns undefined if the lookup has failed, because another attempt
 * may find one.
 */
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
