import { StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Palette, Size } from '../../../design/tokens';
import type { Listing } from '../../../model/records/listings';
import { getActiveAndInactiveListings } from '../../../model/search/activeListings';
import { texts } from '../../../texts/texts';
import { SitsCount } from '../results/SitsCount';
import { useMainSearch } from '../results/useMainSearch';

/** Between the header and the sits, if any of them accept applications: how many do. */
export function LatestSits({ listings }: { listings: readonly Listing[] }) {
  const { activeTotal, placeName } = useMainSearch();
  // The count comes by itself, or not at all: until then the first sits tell, which are those with dates.
  const hasSits = activeTotal ?? getActiveAndInactiveListings(listings)[0].length;
  if (!hasSits) return null;
  return (
    <Spacer white horizontal={Size.Padding.Base}>
      {!placeName && (
        <>
          <View style={styles.handle} />
          <Body bold darkGrey lines={1}>
            {texts.button.exploreLatestHouseSits}
          </Body>
        </>
      )}
      <SitsCount />
    </Spacer>
  );
}

const styles = StyleSheet.create({
  handle: {
    alignSelf: 'center',
    width: AppConfig.window.width / 8,
    height: 4,
    marginBottom: Size.Padding.Small,
    borderRadius: 2,
    backgroundColor: Palette.Utility.Grey.color(300),
  },
});
