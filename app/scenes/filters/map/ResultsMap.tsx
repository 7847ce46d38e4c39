/*
 * Draws the homes found by one search on a map and lets the member narrow the search from there.
 * Listings and facets are read from the store under one data key, and the facets decide between
 * cluster markers and pins with cards. A pressed pin or a swiped card leads to select, which marks
 * the home and moves the camera. A pressed cluster or the button leads to searchWithin, which
 * changes the bounds of the search, and the new results come back through the selectors.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { clearSearchedPlace, track } from '../../../actions/everyday';
import { Button } from '../../../design/Button';
import { disabledStyles } from '../../../design/disabledStyles';
import { Palette, Size } from '../../../design/tokens';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useProgress } from '../../../hooks/useProgress';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { toMapPoint } from '../../../model/geo';
import { getBounds } from '../../../model/geohash';
import type { Id } from '../../../model/records/common';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import type { GeoBounds } from '../../../platform/map/types';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import type { CarouselHandle } from '../../../widgets/Carousel';
import { LoadFailed } from '../../../widgets/LoadFailed';
import { PlacesMap } from '../../../widgets/Map';
import { cardHeight, cardWidth } from '../../search/shared/cardSizes';
import { getCenterOfGeoBoundsAsLatLong, getZoomLevelFromBounds, isWithin } from './geometry';
import { HorizontalFlatList } from './HorizontalFlatList';
import { MapCarouselListingCard } from './MapCarouselListingCard';
import { clusterMarkers, listingPins, type Marker } from './markers';
import { clustersOf, dataKeyOf } from './results';
import { useCamera } from './useCamera';

const { api, app } = actions;

type Props = {
  searchType: string;
  /** Called when an area of the map has replaced the place that the member had chosen. */
  onPlaceReplaced: () => void;
};

/** Shows clusters if there are many homes, otherwise pins and a row of cards. */
export function ResultsMap({ searchType, onPlaceReplaced }: Props) {
  const dispatch = useAppDispatch();
  const dataKey = dataKeyOf(searchType);
  const listings = useAppSelector(selectors.getSearchListings, dataKey);
  const facets = useAppSelector(selectors.getSearchListingsFacets, dataKey);
  const { hasSucceeded, hasFailed, hasEnded } = useProgress(
    api.search.loadListings({ data: { id: dataKey } }),
  );
  const [camera, moveCamera] = useCamera(searchType);
  // Lets a pressed pin scroll the row to its card. It is empty while no carousel is mounted, hence
  // the optional call.
  const carousel = useRef<CarouselHandle>(null);
  const [selected, setSelected] = useState<Id>();
  /** The visible area after the member has moved the map, as long as a search in it is offered. */
  const [area, setArea] = useState<GeoBounds>();
  /** The area that is being searched. */
  const [searchedArea, setSearchedArea] = useState<GeoBounds>();
  // From the press on the button until the search has ended, this keeps the button disabled and
  // busy.
  const isSearchingArea = searchedArea !== undefined;

  const clusters = useMemo(() => clustersOf(facets), [facets]);
  // The selection matters for pins but not for clusters. Memoising keeps the same array when
  // something else changes, such as the dragged area.
  const markers = useMemo(
    () => (clusters ? clusterMarkers(clusters) : listingPins(listings, selected)),
    [clusters, listings, selected],
  );
  // With clusters there are no cards, even if the store holds listings, because a cluster stands
  // for a number of homes and has no card to scroll to.
  const hasCards = !clusters && listings.length > 0;
  useAnimatedLayout(hasCards);
  useAnimatedLayout(isSearchingArea);

  // Finishes a search started with the button. It relies on hasEnded being false once searchedArea
  // is set: a true value left from the previous search would clear the area at once.
  useEffect(() => {
    if (!searchedArea || !hasEnded) return;
    setSearchedArea(undefined);
    // After a failure the same search is offered again.
    if (!hasSucceeded) return;
    // The selected home may be missing from the new results, so the selection does not outlive
    // them.
    setSelected(undefined);
    // If the member has moved the map in the meantime, the new area still has to be searched.
    setArea((seen) => (seen === searchedArea ? undefined : seen));
  }, [searchedArea, hasEnded, hasSucceeded]);

  // The position is an index into listings, which the cards share. The pins carry the same index,
  // so both ways of selecting a home meet here.
  function select(position: number) {
    const { id, location } = listings[position];
    // A home without coordinates has a card but no point to move to. Swiping to it leaves the
    // previous pin selected and the camera where it was.
    if (!location?.coordinates) return;
    setSelected(id);
    const center = toMapPoint(location.coordinates);
    moveCamera({ center });
    // The map moves to a home outside the dragged area, so a search of that area is no longer offered. While the search is
    // running, its button stays to show the progress.
    if (area && !isSearchingArea && !isWithin(area, center)) setArea(undefined);
  }

  // The centre defaults to the middle of the bounds; a cluster passes its own location instead.
  // The zoom follows from the bounds in both cases, so the map shows the area that is being
  // searched.
  function searchWithin(geoBounds: GeoBounds, center = getCenterOfGeoBoundsAsLatLong(geoBounds)) {
    moveCamera({ center, zoom: getZoomLevelFromBounds(geoBounds) });
    const data = { id: searchType, searchType, geoBounds };
    dispatch(app.search.updateSearchListingFiltersGeoBounds({ data, skipBackNavigation: true }));
    // Clears the place that the area has replaced. Otherwise the search box and the counts would still name it.
    if (searchType === DEFAULT_SEARCH_TYPE) dispatch(clearSearchedPlace('listings'));
    onPlaceReplaced();
  }

  function onMarkerSelect(marker: Marker) {
    // Only pins have an index. Scrolling the row may report the end of a swipe as well, but by
    // then the home is already selected, and the handler of the carousel ignores a card whose id
    // is selected.
    if ('index' in marker) {
      carousel.current?.scrollToPage(marker.index);
      select(marker.index);
      return;
    }
    // A cluster's geohash names a rectangular cell. Its north-east and south-west corners become
    // the bounds of the search; without a cell the press does nothing.
    const cell = getBounds(marker.geohash);
    if (!cell) return;
    // A cluster starts its search at once, so an offer to search the area dragged before would be
    // out of date.
    setArea(undefined);
    searchWithin(
      { north: cell.ne.lat, east: cell.ne.lon, south: cell.sw.lat, west: cell.sw.lon },
      marker.location,
    );
  }

  // Stores the very object that is held in area. The effect compares the two by identity, so an
  // area set by a later drag counts as new.
  function searchArea(bounds: GeoBounds) {
    dispatch(track(EVENT_TYPES.REFRESHED_SIT_SEARCH_MAP_VIEW, { searchType }));
    searchWithin(bounds);
    setSearchedArea(bounds);
  }

  // Only the default search stores a dragged area, so the button does not appear for other search
  // types. The failure notice is left out while an area is set, because the button then already
  // offers another attempt.
  return (
    <>
      <PlacesMap
        scrollEnabled
        centerCoordinate={camera.center}
        items={markers}
        onChange={(bounds, isLoading) => !isLoading && searchType === DEFAULT_SEARCH_TYPE && setArea(bounds)}
        onMarkerSelect={onMarkerSelect}
        style={styles.map}
        zoomLevel={camera.zoom}
      />
      <View style={styles.bottom}>
        {area && (
          <View style={[styles.strip, !hasCards && styles.stripAtEdge]}>
            <Button
              primaryColor
              small
              square
              disabled={isSearchingArea}
              disabledStyle={disabledStyles.opaque}
              isLoading={isSearchingArea}
              onPress={() => searchArea(area)}
              text={texts.button.redoTheSearch}
            />
          </View>
        )}
        {hasFailed && !area && <LoadFailed small style={styles.failure} />}
        {hasCards && (
          <View style={styles.cards}>
            <HorizontalFlatList
              ref={carousel}
              data={listings}
              gap={Size.Padding.Small}
              inset={Size.Padding.Base}
              isLoading={!hasEnded}
              keyExtractor={({ id }, index) => `${id}-${index}`}
              label={texts.scene.search.tabs.listings}
              onSwipeEnd={(position) => listings[position].id !== selected && select(position)}
              pageWidth={cardWidth.small + Size.Padding.Small}
              renderItem={({ item }) => <MapCarouselListingCard id={item.id} />}
            />
          </View>
        )}
      </View>
    </>
  );
}

const LISTINGS_CAROUSEL_HEIGHT = cardHeight.small + Size.Padding.Base + Size.SafeArea.Bottom;

const styles = StyleSheet.create({
  map: StyleSheet.absoluteFill,
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  strip: { flexDirection: 'row', backgroundColor: Palette.Primary.color() },
  failure: {
    paddingBottom: Size.Padding.Base + Size.SafeArea.Bottom,
    backgroundColor: Palette.Utility.White.color(),
  },
  stripAtEdge: { paddingBottom: Size.SafeArea.Bottom },
  cards: { height: LISTINGS_CAROUSEL_HEIGHT, backgroundColor: Palette.Utility.White.color() },
});
