import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { track } from '../../../actions/everyday';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Id } from '../../../model/records/common';
import type { CardPress } from '../../search/shared/CardPressArea';
import { ListingCardView } from '../../search/shared/ListingCardView';
import { useCardPress } from '../../search/shared/useCardPress';

/** A home's small card under the map, which tells where it is. */
export function MapCarouselListingCard({ id }: { id: Id }) {
  const dispatch = useAppDispatch();
  const open = useCardPress('SitterOwnerListing');
  const onCardPress: CardPress = useCallback(
    (card) => {
      dispatch(track(EVENT_TYPES.VIEWED_LISTING_FROM_MAP_VIEW));
      open(card);
    },
    [dispatch, open],
  );
  return <ListingCardView small id={id} onCardPress={onCardPress} showLocation={false} style={styles.card} />;
}

const styles = StyleSheet.create({ card: { marginVertical: Size.Padding.Base / 2 } });
