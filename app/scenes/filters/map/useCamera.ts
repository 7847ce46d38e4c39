/*
 * Works out from the store where the map opens, then holds the camera as state that the caller
 * changes by dispatching partial moves. Filters, facets and homes share one data key, so that
 * centre and zoom describe the same search.
 */
import { useReducer } from 'react';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import { toMapPoint } from '../../../model/geo';
import type { MapCamera } from '../../../platform/map/types';
import { selectors } from '../../../selectors/selectors';
import { dataKeyOf, firstZoom, getCenterCoordinate } from './results';

type Camera = Partial<MapCamera>;

/**
 * The position and the zoom level that the map is set to, at first those of the search. A move keeps the fields that it
 * doesn't contain.
 */
export function useCamera(searchType: string) {
  const dataKey = dataKeyOf(searchType);
  const { isSitter, isOwner } = useMembership();
  const profile = useAppSelector(selectors.getSitterProfile);
  // Only the first listing counts as an owner's home. For a member who is both, a loaded sitter
  // profile goes first.
  const [listing] = useAppSelector(selectors.getOwnerListings);
  const tab = searchType === 'savedSearch' ? searchType : 'listings';
  const center = getCenterCoordinate({
    searchType,
    filters: useAppSelector(selectors.app.getSearchListingsFilters, dataKey),
    lastPlace: useAppSelector(selectors.app.getLastPlaceSearchedItem, tab),
    phone: useAppSelector(selectors.app.getLocation),
    home: (isSitter && profile ? profile : isOwner ? listing : undefined)?.location?.coordinates,
  });
  const facets = useAppSelector(selectors.getSearchListingsFacets, dataKey);
  const homes = useAppSelector(selectors.getSearchListings, dataKey).flatMap(({ location }) =>
    location?.coordinates ? toMapPoint(location.coordinates) : [],
  );
  const zoom = firstZoom(facets, center, homes);
  // The initial value counts only on the first render; results that arrive later don't move the
  // map. Dispatching `{ zoom: 9 }` keeps the centre, but a field explicitly set to undefined
  // overwrites.
  return useReducer((current: Camera, move: Camera): Camera => ({ ...current, ...move }), { center, zoom });
}
