/*
 * Adds a list's margins around a card. The row keeps `testID` for its own view and passes on the
 * other props, so the card falls back to its default.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Size } from '../../../design/tokens';
import { cardMargin } from './cardSizes';
import { ListingCardView } from './ListingCardView';

/** A listing's card as a row of a list. */
export const ListingRow = ({ testID, ...card }: ComponentProps<typeof ListingCardView>) => (
  <View style={styles.row} testID={testID}>
    <ListingCardView {...card} />
  </View>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: cardMargin, paddingVertical: Size.Padding[3.5] },
});
