/*
 * Floats the filter and map buttons over the member's own search of sits. Both buttons get the
 * same search type, so the filter page and the map concern the same search.
 */
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { FilterButton, FloatingButtons, MapButton } from '../shared/FloatingButtons';
import { useMainSearch } from './useMainSearch';

/** "Filter" and "Map" over the results of the member's own search of sits. */
export function MainSearchButtons({ activateMapArea }: { activateMapArea?: () => void }) {
  const dispatch = useAppDispatch();
  const { filtersCount } = useMainSearch();
  const params = { searchType: DEFAULT_SEARCH_TYPE };
  // Without a callback the prop is left out entirely, not passed as undefined.
  return (
    <FloatingButtons aboveTabs>
      <FilterButton
        count={filtersCount}
        onPress={() => dispatch(actions.app.navigation.modal({ scene: 'SearchListingsFilters', params }))}
      />
      <MapButton {...params} {...(activateMapArea && { activateMapArea })} />
    </FloatingButtons>
  );
}
