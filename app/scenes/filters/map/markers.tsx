/*
 * Turns search results into items for the map, either a cluster for a cell or a pin for a home.
 * Entries without coordinates drop out through `flatMap`, since an empty array adds nothing.
 */
import { toMapPoint } from '../../../model/geo';
import type { Id } from '../../../model/records/common';
import type { Listing } from '../../../model/records/listings';
import type { Facets } from '../../../store/api/search/entries';
import { images } from '../../../texts/assets';
import type { MapItem } from '../../../widgets/Map';
import { ClusterPin } from './ClusterPin';

/** A cluster has the geohash of its cell, a pin the position of its card. */
export type Marker = MapItem & ({ geohash: string } | { index: number });

/**
 * The count is also the view's key, so a cell whose count changes mounts a new `ClusterPin`.
 */
export const clusterMarkers = (cells: Facets[string]): Marker[] =>
  cells.flatMap(({ slug, count, coordinates }) =>
    coordinates
      ? {
          id: slug,
          geohash: slug,
          location: toMapPoint(coordinates),
          title: '',
          view: <ClusterPin key={count} count={count} />,
        }
      : [],
  );

/** A home without coordinates has a card, but no pin. */
export const listingPins = (listings: readonly Listing[], selectedId: Id | undefined): Marker[] =>
  listings.flatMap(({ id, location, title: label }, index) => {
    // `index` still counts the skipped homes: if the second of three has no coordinates, the pins
    // get 0 and 2, matching the full list.
    if (!location?.coordinates) return [];
    const selected = id === selectedId;
    const source = selected ? images.mapSelectedPin : images.mapUnselectedPin;
    return {
      id: String(id),
      index,
      location: toMapPoint(location.coordinates),
      title: '',
      label,
      selected,
      source,
    };
  });
