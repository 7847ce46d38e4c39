/*
 * Shows a sitter's own search of sits under a header that scrolls away and a bar that replaces it.
 * The search itself lives in the store: this scene dispatches changes to it, and reads it back
 * through useMainSearch and useListingResults. What it keeps locally is the scroll offset, shared
 * by the list and both headers, and whether the map's area was activated. Resetting the search is
 * one function, used for the first load, the header's icon and the back button, so that all three
 * clear the same things.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { actions } from '../../../actions/actions';
import { clearSearchedPlace } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { Screen } from '../../../design/Screen';
import { withNativeOffset } from '../../../design/scrolling/scrolling';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useBackPress } from '../../../hooks/useBackPress';
import { useMembership } from '../../../hooks/useMembership';
import { useScene } from '../../../hooks/useScene';
import { idsOf } from '../../../model/lists';
import type { SceneProps } from '../../../model/navigation/params';
import type { Id } from '../../../model/records/common';
import { NEWEST_FIRST } from '../../../model/search/listingsQuery';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { isContentReady } from '../../../widgets/Loaded';
import { MainSearchButtons } from '../results/MainSearchButtons';
import { aboveFooter, FOOTER_SIZE, listingSections, NoResults } from '../results/sections';
import { useListingResults } from '../results/useListingResults';
import { useMainSearch } from '../results/useMainSearch';
import { loadSavedSearchesOnly, useSaveSearch } from '../saved/useSaveSearch';
import { useFirstLoad } from '../useFirstLoad';
import { CollapsedBar, FullHeader, SITTER_HEADER_HEIGHT } from './HeaderSitter';
import { LatestSits } from './LatestSits';
import { useSwipeEvent } from './useSwipeEvent';

const { search, navigation } = actions.app;

/** No search has the type "listings". Starting from its filters, which are empty, clears all filters. */
const searchAnywhere = () =>
  search.updateSearchListingFiltersLocation({
    forceReload: true,
    skipBackNavigation: true,
    data: { id: 'listings', initialSearchType: 'listings', searchType: DEFAULT_SEARCH_TYPE },
  });

/** The first scene of a sitter: the sits of their own search. Each visit begins without a place and without filters. */
export function SitterSearchListings({ params: { skipLoad } }: SceneProps<'SitterSearchListings'>) {
  const testID = useScene('SitterSearchListingsComponent');
  const dispatch = useAppDispatch();
  const { isSitter, isActive, isPartialMember } = useMembership();
  const { placeName, hasArea, isMapArea, filtersCount } = useMainSearch();
  const { reset: resetSwipe, ...swipe } = useSwipeEvent();
  const list = useRef<FlatListWithHeaderView<Id>>(null);
  // Passing a function creates the animated value once. A new value on each render would cut the
  // headers off from the offset that the list reports.
  const [scrollY] = useState(() => withNativeOffset(new Animated.Value(0)));

  const [mapAreaActive, setMapAreaActive] = useState(false);
  // Activating the map's area scrolls past the full header, so that the results come up at the
  // top; deactivating it returns to the start. The effect depends on the flag alone, so setting it
  // to true again doesn't move the list.
  useEffect(() => {
    list.current?.scrollToOffset({ offset: mapAreaActive ? SITTER_HEADER_HEIGHT : 0, animated: false });
  }, [mapAreaActive]);

  // The state change takes effect with the next render, so the swipe state is already reset when
  // the effect above scrolls to the top. Otherwise that scroll could be tracked as a swipe of the
  // member.
  function resetSearchToAnywhere() {
    setMapAreaActive(false);
    dispatch(clearSearchedPlace('listings'));
    dispatch(searchAnywhere());
    resetSwipe();
  }

  // With `skipLoad` the stored search stays as it is, but the saved searches of an active sitter
  // are loaded all the same.
  const hasRequested = useFirstLoad(() => {
    if (!skipLoad) resetSearchToAnywhere();
    if (isSitter && isActive) dispatch(loadSavedSearchesOnly());
  });
  // The condition holds on Android while there is something to clear: two filters without a place
  // are enough, whereas a search with no place, area or filters gives false.
  useBackPress(resetSearchToAnywhere, AppConfig.isAndroid && Boolean(placeName || hasArea || filtersCount));

  const showSavedSearches = () => dispatch(navigation.modalNavigate({ scene: 'SavedSearch' }));
  const { saveButton, dialogs } = useSaveSearch(showSavedSearches, testID('SaveSearchFilters'));
  const { listings, paging, renderListing } = useListingResults(
    DEFAULT_SEARCH_TYPE,
    hasRequested,
    NEWEST_FIRST,
  );

  const header = {
    scrollY,
    // If the member chooses "Anywhere" in the place search, the filters lose the map's area, but `mapAreaActive` stays true.
    mapAreaActive: mapAreaActive && isMapArea,
    onReset: resetSearchToAnywhere,
    saveButton,
  };
  // Partial members get one flat list of ids. For the others the listings are split into sections,
  // whose headers already tell the two groups apart. The swipe handlers are spread after the
  // paging props and so win over handlers of the same name.
  return (
    <Screen testID={testID()}>
      <FlatListWithHeaderView
        ref={list}
        {...paging}
        {...swipe}
        {...(isPartialMember ? { data: idsOf(listings) } : { sections: listingSections(listings) })}
        bottomLoaderStyle={aboveFooter}
        footerSize={FOOTER_SIZE}
        headerMaxSize={0}
        keyExtractor={String}
        ListHeaderComponent={
          <>
            <FullHeader {...header} onSavedSearchPress={showSavedSearches} />
            {isContentReady(paging) && <LatestSits listings={listings} />}
          </>
        }
        noData={<NoResults />}
        renderItem={({ item, index }) => renderListing(item, testID(`ListingsSearchItem${index}`, 'View'))}
        scrollY={scrollY}
      >
        <CollapsedBar {...header} />
      </FlatListWithHeaderView>
      <MainSearchButtons activateMapArea={() => setMapAreaActive(true)} />
      {dialogs}
    </Screen>
  );
}
