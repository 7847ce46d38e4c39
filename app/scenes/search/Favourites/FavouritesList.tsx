import { useRef } from 'react';
import { type Animated, StyleSheet } from 'react-native';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { usePages } from '../../../hooks/usePages';
import type { Id } from '../../../model/records/common';
import { FAVOURITE_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import type { FavouriteToggle } from '../shared/Heart';
import { ListingRow } from '../shared/ListingRow';
import { inPairs, type ProfilePair, ProfileRow } from '../shared/ProfileRow';
import { useCardPress } from '../shared/useCardPress';
import { useOnChange } from '../useOnChange';
import { NoDataMessage } from './NoDataMessage';
import { type FavouritesTab, FIRST_PAGE, TABS } from './tabs';

type Props = {
  tab: FavouritesTab;
  scrollY: Animated.Value;
  headerHeight: number;
  onToggleFavourite?: FavouriteToggle;
};

/** The cards of one tab. While it loads, or if that fails, stored cards that match the member's filters stay visible. */
export function FavouritesList({ tab, scrollY, headerHeight, onToggleFavourite }: Props) {
  const { getFavourites, list, load, createLoad, cardScene, cardEvent, empty } = TABS[tab];
  const favourites = useAppSelector<[], readonly { id: Id }[]>(getFavourites);
  const onCardPress = useCardPress(cardScene, cardEvent);

  const rows = tab === 'sitter' ? favourites.map(({ id }): ProfilePair => [id]) : inPairs(favourites);
  const paging = usePages({ list, load, rows, createLoad: (page) => createLoad(page ?? FIRST_PAGE) });

  const view = useRef<FlatListWithHeaderView<ProfilePair>>(null);
  const choices = useAppSelector(
    tab === 'sitter' ? selectors.getSearchListingsFilters : selectors.getSearchProfilesFilters,
    FAVOURITE_SEARCH_TYPE,
  );
  // The new rows may have replaced the old ones while the filter page covered the list, which keeps its scroll offset.
  useOnChange(choices, () => view.current?.scrollToOffset({ offset: 0, animated: false }));

  return (
    <FlatListWithHeaderView
      ref={view}
      {...paging}
      bottomLoaderStyle={styles.loader}
      data={rows}
      footerSize={Size.BottomNavigation.AbsoluteHeight + Size.Padding.Base}
      headerMaxSize={headerHeight}
      keyExtractor={String}
      noData={<NoDataMessage {...empty} />}
      renderItem={({ item }) =>
        tab === 'sitter' ? (
          <ListingRow id={item[0]} onCardPress={onCardPress} />
        ) : (
          <ProfileRow
            pair={item}
            onCardPress={onCardPress}
            onToggleFavourite={onToggleFavourite}
            style={styles.pair}
          />
        )
      }
      scrollY={scrollY}
    />
  );
}

const styles = StyleSheet.create({
  pair: { paddingTop: Size.Padding[5], paddingHorizontal: Size.Padding[2.5] },
  loader: { marginBottom: Size.BottomNavigation.AbsoluteHeight },
});
