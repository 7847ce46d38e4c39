import { useEffect, useState } from 'react';
import { actions } from '../../actions/actions';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import { idsOf } from '../../model/lists';
import type { SceneProps } from '../../model/navigation/params';
import { getGroupFiltersCount } from '../../model/search/filtersCount';
import { DEFAULT_SEARCH_TYPE, LISTINGS_RECOMMENDATION } from '../../model/search/searchTypes';
import type { ListingsFilters } from '../../model/search/storedFilters';
import { textFor } from '../../texts/textFor';
import { texts } from '../../texts/texts';
import { FlatListWithHeaderView } from '../../widgets/FlatListWithHeaderView';
import { isContentReady } from '../../widgets/Loaded';
import { NoData } from '../../widgets/NoData';
import { aboveFooter } from './results/sections';
import { useListingResults } from './results/useListingResults';
import { FilterButton, FloatingButtons, MapButton } from './shared/FloatingButtons';
import { ResultsHeader, SEARCH_BOX_TOP } from './shared/ResultsHeader';
import { useFirstLoad } from './useFirstLoad';

const { app } = actions;
const { search } = texts.scene;

const TITLE_HEADER_SIZE = Size.SafeArea.Top + Size.Padding.Big + Size.Padding.Base;
const BOX_HEADER_SIZE = SEARCH_BOX_TOP + Size.TopNavigation.Height + Size.Padding.Small;
const FOOTER_SIZE = Size.ButtonHeight.Base + Size.SafeArea.Bottom;

/**
 * These searches show a title. The others show a search box: a place or filters chosen there lead to the member's own
 * search.
 */
const TITLED: readonly string[] = [
  LISTINGS_RECOMMENDATION.recommendations,
  LISTINGS_RECOMMENDATION.savedSearch,
];

/** The sits of a recommended group, of a saved search, or at the dates that a notification named. */
export function SearchListings({ params }: SceneProps<'SearchListings'>) {
  const { searchType = DEFAULT_SEARCH_TYPE, forcedUpdate, skipLoad } = params;
  const testID = useScene('SearchListings');
  const dispatch = useAppDispatch();
  const { key } = useRoute();

  // Unless `forcedUpdate`, the stored results are shown, and only the counts for the filter page's chart are loaded.
  const hasRequested = useFirstLoad(() => {
    if (skipLoad) return;
    const options = forcedUpdate ? {} : { facetsOnly: true, forceReload: true };
    dispatch(app.search.searchListings({ ...options, data: { id: searchType, searchType } }));
  });
  const { listings, filters, paging, renderListing } = useListingResults(searchType, hasRequested);

  const isTitled = TITLED.includes(searchType);
  const headerSize = isTitled ? TITLE_HEADER_SIZE : BOX_HEADER_SIZE;
  const title = params.title || textFor(search.recommendations, searchType) || search.title.default;

  const openFilters = () =>
    dispatch(
      app.navigation.modal({ scene: 'SearchListingsFilters', params: { searchType, callerScene: key } }),
    );

  // The map leaves its area in the filters, which this page doesn't show: homes would be missing without a hint. So the
  // earlier filters are restored, and the search is repeated. This is done in an effect, because a logout closes the map
  // too, and then nothing may be sent.
  const [filtersBeforeArea, restoreFilters] = useState<ListingsFilters>();
  useEffect(() => {
    if (!filtersBeforeArea) return;
    const all = { filters: filtersBeforeArea, searchType, updateOnly: true, overridePlaceFilters: true };
    dispatch(app.search.updateSearchListingFilters({ data: all }));
    dispatch(app.search.searchListings({ data: { id: searchType, searchType } }));
  }, [filtersBeforeArea, dispatch, searchType]);

  return (
    <Screen testID={testID()}>
      <FlatListWithHeaderView
        {...paging}
        bottomLoaderStyle={aboveFooter}
        data={idsOf(listings)}
        footerSize={FOOTER_SIZE}
        headerMaxSize={headerSize}
        keyExtractor={String}
        noData={<NoData text={texts.text.noResults} />}
        renderItem={({ item }) => renderListing(item)}
      >
        <ResultsHeader
          height={headerSize}
          searchType={searchType}
          selectedTab="listings"
          title={isTitled ? title : undefined}
        />
      </FlatListWithHeaderView>
      {isContentReady(paging) && (
        <FloatingButtons>
          {!isTitled && (
            <FilterButton count={getGroupFiltersCount({ listingsFilters: filters })} onPress={openFilters} />
          )}
          <MapButton
            searchType={searchType}
            {...(searchType !== DEFAULT_SEARCH_TYPE && {
              activateMapArea: () => restoreFilters({ ...filters }),
            })}
          />
        </FloatingButtons>
      )}
    </Screen>
  );
}
