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

/** Shows how many sits accept applications, between the header and the results. Hidden if there are none. */
export function LatestSits({ listings }: { listings: readonly Listing[] }) {
  const { activeTotal, placeName } = useMainSearch();
  // The count is loaded separately, and that may fail. Until it arrives, the first page shows whether there are sits with
  // dates, because those come first.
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
