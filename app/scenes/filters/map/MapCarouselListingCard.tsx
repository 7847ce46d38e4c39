import { StyleSheet } from 'react-native';
import { Size } from '../../../design/tokens';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Id } from '../../../model/records/common';
import { ListingCardView } from '../../search/shared/ListingCardView';
import { useCardPress } from '../../search/shared/useCardPress';

/** A home's small card below the map. It omits the place, which the map shows. */
export function MapCarouselListingCard({ id }: { id: Id }) {
  const onCardPress = useCardPress('SitterOwnerListing', EVENT_TYPES.VIEWED_LISTING_FROM_MAP_VIEW);
  return <ListingCardView small id={id} onCardPress={onCardPress} showLocation={false} style={styles.card} />;
}

const styles = StyleSheet.create({ card: { marginVertical: Size.Padding.Base / 2 } });
