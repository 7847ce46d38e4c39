import { useState } from 'react';
import { Animated } from 'react-native';
import { actions } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { Screen } from '../../../design/Screen';
import { withNativeOffset } from '../../../design/scrolling/scrolling';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoadOnce } from '../../../hooks/useLoad';
import { useMembership } from '../../../hooks/useMembership';
import { LIST_VALIDITY } from '../../../hooks/usePages';
import { useScene } from '../../../hooks/useScene';
import { isOlderThan } from '../../../model/dates';
import type { SceneProps } from '../../../model/navigation/params';
import { FAVOURITE_SEARCH_TYPE } from '../../../model/search/searchTypes';
import type { FavouriteChoices } from '../../../model/search/storedFilters';
import { selectors } from '../../../selectors/selectors';
import type { FavouriteToggle } from '../shared/Heart';
import { useFirstLoad } from '../useFirstLoad';
import { FavouritesHeader, headerHeight } from './FavouritesHeader';
import { FavouritesList } from './FavouritesList';
import { type FavouritesTab, FIRST_PAGE, getAvailableTabs, TABS } from './tabs';

/** Every tab begins at its top. */
const atTop = (tab: FavouritesTab) => ({ tab, scrollY: withNativeOffset(new Animated.Value(0)) });

/**
 * Reloads the favourite sitters once the server has accepted the change made with a heart. An earlier load might miss
 * that change.
 */
function useReloadAfterHeart(): FavouriteToggle {
  const [change, setChange] = useState<Parameters<FavouriteToggle>[0]>();
  const isStored = useAppSelector(
    (state) => change && selectors.isOwnerSitterProfileFavourite(state, change.data.id) === change.newValue,
  );
  useLoadOnce(isStored ? TABS.owner.createLoad(FIRST_PAGE) : null);
  return setChange;
}

/** The sits and sitters that a member has saved, and the sitters who have saved the member's listing. */
export function Favourites({ params: { skipLoad } }: SceneProps<'Favourites'>) {
  const testID = useScene('Favourites');
  const dispatch = useAppDispatch();
  const membership = useMembership();
  const plan = useAppSelector(selectors.getAccountCurrentMembershipPlan);
  const [tabs] = useState(() => getAvailableTabs(membership, plan?.tier));
  const [{ tab, scrollY }, select] = useState(() => atTop(tabs[0]));
  // With `skipLoad`, the caller has already requested the favourite sits. The other tabs still have to load.
  const [loadTimes] = useState(
    () => new Map<FavouritesTab, number>(skipLoad ? [['sitter', Date.now()]] : []),
  );
  const reloadAfterHeart = useReloadAfterHeart();

  // The choices to return to, if a notification has replaced them for one visit.
  const { own: ownChoices } = useAppSelector(selectors.getSearchListingsFilters, FAVOURITE_SEARCH_TYPE);
  const loadByOwnChoices = (filters: FavouriteChoices) =>
    actions.app.search.updateFavouriteListingFilters({
      data: { filters, searchType: FAVOURITE_SEARCH_TYPE },
    });

  function visit(next: FavouritesTab) {
    dispatch(trackTap(TABS[next].tapDescription));
    // `usePages` reloads only the tab on screen, so the others load again when they are next shown.
    const date = loadTimes.get(next);
    if (date && !isOlderThan({ date, hours: LIST_VALIDITY })) return;
    dispatch(
      next === 'sitter' && ownChoices ? loadByOwnChoices(ownChoices) : TABS[next].createLoad(FIRST_PAGE),
    );
    loadTimes.set(next, Date.now());
  }
  useFirstLoad(() => visit(tab), !loadTimes.has(tab));

  function onTabPress(next: FavouritesTab) {
    if (next === tab) return;
    visit(next);
    select(atTop(next));
  }

  const { filtersScene } = TABS[tab];
  return (
    <Screen testID={testID()}>
      <FavouritesHeader
        tabs={tabs}
        selectedTab={tab}
        scrollY={scrollY}
        onTabPress={onTabPress}
        onFiltersPress={
          filtersScene ? () => dispatch(actions.app.navigation.modal({ scene: filtersScene })) : undefined
        }
      />
      <FavouritesList
        key={tab}
        tab={tab}
        scrollY={scrollY}
        headerHeight={headerHeight(tabs)}
        onToggleFavourite={tab === 'savedYourListing' ? reloadAfterHeart : undefined}
      />
    </Screen>
  );
}
