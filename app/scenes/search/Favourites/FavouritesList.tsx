import { type Animated, StyleSheet } from 'react-native';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import type { FavouriteToggle } from '../shared/Heart';
import { ListingRow } from '../shared/ListingRow';
import { inPairs, type ProfilePair, ProfileRow } from '../shared/ProfileRow';
import { useCardPress } from '../shared/useCardPress';
import { usePaging } from '../shared/usePaging';
import { NoDataMessage } from './NoDataMessage';
import { type FavouritesTab, FIRST_PAGE, TABS } from './tabs';

type Props = {
  tab: FavouritesTab;
  scrollY: Animated.Value;
  headerHeight: number;
  onToggleFavourite?: FavouriteToggle;
};

/** The cards of one tab. Those that are held stay while it loads, and when that fails. */
export function FavouritesList({ tab, scrollY, headerHeight, onToggleFavourite }: Props) {
  const { getHeld, getTotal, getCursor, load, request, cardScene, cardEvent, empty } = TABS[tab];
  const dispatch = useAppDispatch();
  const held = useAppSelector<[], readonly { id: Id }[]>(getHeld);
  const total = useAppSelector(getTotal) ?? 0;
  const cursor = useAppSelector<[], Id | undefined>(getCursor);

  const onCardPress = useCardPress(cardScene, cardEvent);

  const rows = tab === 'sitter' ? held.map(({ id }): ProfilePair => [id]) : inPairs(held);
  const paging = usePaging({
    request,
    isAlwaysTheSame: true,
    held,
    total,
    rows: rows.length,
    loadPage: (page) =>
      dispatch(load(page ? { ...page, startingAfter: cursor ?? page.startingAfter } : FIRST_PAGE)),
  });

  return (
    <FlatListWithHeaderView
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
