/*
 * Lists the results of a search for sitters in pairs, with a floating filter button. The pairs and
 * the paging come from useProfileResults, and the paging's retry function is also what
 * useSearchWhenLocated calls to search again once the phone's position arrives late. When nothing
 * is found, the chosen place and the filters together decide which empty state is shown.
 */
import { actions } from '../../../actions/actions';
import { clearSearchedPlace } from '../../../actions/everyday';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { NoData } from '../../../widgets/NoData';
import { aboveFooter, FOOTER_SIZE } from '../results/sections';
import { FilterButton, FloatingButtons } from '../shared/FloatingButtons';
import { useProfileResults } from '../shared/useProfileResults';
import { JOIN_CARD, JoinCard, withJoinCard } from './JoinCard';
import { useSearchWhenLocated } from './useSearchWhenLocated';

const { search } = actions.app;

/** Leaves room for the hearts, which reach above their cards. */
const rowStyle = { paddingTop: Size.Padding.Base };

function NobodyNearby() {
  const dispatch = useAppDispatch();

  // The place kept for the sitters tab is cleared before the new search starts. The new filters
  // name just the search type, with no place or coordinates.
  function searchAnywhere() {
    dispatch(clearSearchedPlace('sitters'));
    dispatch(
      search.updateSearchProfilesFiltersLocation({
        forceReload: true,
        skipBackNavigation: true,
        data: { id: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE },
      }),
    );
  }

  return (
    <NoData
      primaryColor
      button={texts.title.anywhere}
      onPress={searchAnywhere}
      text={texts.text.noProfilesResultsNearby}
      title={texts.title.noSittersNearby}
    />
  );
}

export function SittersTab({ hasRequested }: { hasRequested: boolean }) {
  const { isOwner, isPartialMember } = useMembership();
  const { pairs, paging, renderPair, filterButton } = useProfileResults(DEFAULT_SEARCH_TYPE, hasRequested);
  // Spread after the paging props, so its scroll handler wins over one of the same name there.
  // Without it, a late position would repeat the search while the member is already scrolling.
  const scrollProps = useSearchWhenLocated(hasRequested, paging.onRetry);

  // The member has chosen a place, or "Anywhere". The search box shows which.
  const hasChosenPlace = useAppSelector(selectors.app.getLastPlaceSearchedItem, 'sitters') !== null;
  const { geoPoint } = useAppSelector(selectors.getSearchProfilesFilters, DEFAULT_SEARCH_TYPE);
  // A geoPoint alone isn't enough: with no chosen place it gives true and the button for searching
  // anywhere, but with a chosen place it gives false and the plain text.
  const isAroundPhone = Boolean(geoPoint) && !hasChosenPlace;

  return (
    <>
      <FlatListWithHeaderView
        {...paging}
        {...scrollProps}
        bottomLoaderStyle={aboveFooter}
        data={isPartialMember && isOwner ? withJoinCard(pairs) : pairs}
        footerSize={FOOTER_SIZE}
        headerMaxSize={0}
        keyExtractor={String}
        noData={isAroundPhone ? <NobodyNearby /> : <NoData text={texts.text.noResults} />}
        renderItem={({ item }) => (item === JOIN_CARD ? <JoinCard /> : renderPair(item, rowStyle))}
      />
      <FloatingButtons aboveTabs>
        <FilterButton {...filterButton} />
      </FloatingButtons>
    </>
  );
}
