import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import type { TestID } from '../../../hooks/useTestID';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { NoData } from '../../../widgets/NoData';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { OwnerConfirmedAssignmentsCarousel } from '../carousels/OwnerConfirmedAssignmentsCarousel';
import { OwnerOpenAssignmentsCarousel } from '../carousels/OwnerOpenAssignmentsCarousel';
import { SitterApplications } from '../carousels/SitterApplications';
import { SitterConfirmedAssignmentsCarousel } from '../carousels/SitterConfirmedAssignmentsCarousel';
import type { Home } from './home';

const HEADER_SIZE = Size.TopNavigation.TotalHeight;
const FOOTER_SIZE = 3 * Size.Padding.Big - Size.Padding.Base + Size.SafeArea.Bottom;
const BORDER_THRESHOLD = [HEADER_SIZE, 2 * HEADER_SIZE] as const;

type CarouselsProps = { home: Home; prompt: ReactNode; testID: TestID };

/** The scrolling home screen: the owner's side above the sitter's. */
export function Carousels({ home, prompt, testID }: CarouselsProps) {
  const { side, isLoaded } = home;
  const scrollTestIDs = {
    owner: 'OwnerScrollView',
    combined: 'CombinedScrollView',
    sitter: testID('DashboardScrollView'),
  };
  const isBare =
    home.listingIsPublished &&
    !home.hasOwnerOpenAssignments &&
    !home.hasOwnerConfirmedAssignments &&
    (side === 'owner' || !(home.hasSitterConfirmedAssignments || home.hasSitterApplications));
  return (
    <ScrollViewWithHeaderView
      headerMinSize={HEADER_SIZE}
      headerMaxSize={isLoaded ? 2 * HEADER_SIZE : HEADER_SIZE}
      footerSize={FOOTER_SIZE}
      isLoading={!isLoaded}
      middle={isBare}
      testID={scrollTestIDs[side]}
    >
      <NavigationHeaderView
        grey={!isLoaded || side === 'sitter' || home.hasOwnerOpenAssignments}
        borderOpacity={isLoaded ? null : 0}
        borderThreshold={BORDER_THRESHOLD}
        rightView={isLoaded && home.listingIsEmpty && <View />}
        testID="NavigationHeader"
      />
      <View key="carousels" style={styles.carousels}>
        {isBare && <NoData text={texts.text.ownerAddDates} />}
        {side !== 'sitter' && (
          <>
            {!home.listingIsPublished && <Spacer vertical={Size.Padding.Small}>{prompt}</Spacer>}
            {home.hasOwnerOpenAssignments && <OwnerOpenAssignmentsCarousel />}
            {home.hasOwnerConfirmedAssignments && <OwnerConfirmedAssignmentsCarousel />}
          </>
        )}
        {side !== 'owner' && (
          <>
            {home.hasSitterConfirmedAssignments && <SitterConfirmedAssignmentsCarousel />}
            {home.hasSitterApplications && <SitterApplications />}
          </>
        )}
      </View>
    </ScrollViewWithHeaderView>
  );
}

const styles = StyleSheet.create({
  carousels: { gap: Size.Padding.Big, paddingBottom: 2 * Size.Padding.Base },
});
