/*
 * Shows one line of facts about a sit from whatever part of it has loaded. Place and count are
 * independent: either can be missing without hiding the other.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Palette, Size } from '../../../design/tokens';
import { isVacant } from '../../../model/assignments';
import { locationName } from '../../../model/places';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';

/** A grey band with the home's place and, while the dates have no sitter, the number of applicants. */
export function InformationListItem({ sit }: { sit: Partial<Assignment> }) {
  const place = locationName(sit.listingLocation);
  // The stored count wins, even when it is 0, because `??` skips only null and undefined. A count
  // of 0 with three loaded applications shows 0; without a stored count the same applications give
  // 3. If neither is known, the number is left out.
  const count = sit.pendingApplicationsCount ?? sit.applications?.applications.length;
  return (
    <View style={styles.band}>
      <Body small darkGrey flex lines={1} ellipsize="tail">
        {place && texts.format(texts.title.myHomeLocation, place)}
      </Body>
      {isVacant(sit) && count !== undefined && (
        <Body small darkGrey>
          {texts.format(texts.title.applicantsCount, count)}
        </Body>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    gap: Size.Padding.Small,
    paddingHorizontal: Size.Padding.Base,
    paddingVertical: Size.Padding.Small,
    backgroundColor: Palette.Utility.Grey.color(100),
  },
});
