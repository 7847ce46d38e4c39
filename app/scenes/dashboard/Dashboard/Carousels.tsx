import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TestID } from '../../../design/base/useTestID';
import { Loader } from '../../../design/Loader';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { texts } from '../../../texts/texts';
import { LoadFailed } from '../../../widgets/LoadFailed';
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
  const { side } = home;
  const isLoading = home.answer === 'loading';
  const scrollTestIDs = {
    owner: 'OwnerScrollView',
    combined: 'CombinedScrollView',
    sitter: testID('DashboardScrollView'),
  };
  return (
    <ScrollViewWithHeaderView
      headerMaxSize={isLoading ? HEADER_SIZE : 2 * HEADER_SIZE}
      footerSize={FOOTER_SIZE}
      answer={home.answer}
      noData={<NoData text={texts.text.ownerAddDates} />}
      testID={scrollTestIDs[side]}
    >
      <NavigationHeaderView
        grey={isLoading || side === 'sitter' || home.hasOwnerOpenAssignments}
        borderOpacity={isLoading ? 0 : null}
        borderThreshold={BORDER_THRESHOLD}
        rightView={!isLoading && home.listingIsEmpty && <View />}
        testID="NavigationHeader"
      />
      <View key="carousels" style={styles.carousels}>
        {side !== 'sitter' && (
          <>
            {home.listingIsKnown && !home.listingIsPublished && (
              <Spacer vertical={Size.Padding.Small}>{prompt}</Spacer>
            )}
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
        {home.hasFailed ? <LoadFailed small /> : home.isTriedAgain && <Loader small />}
      </View>
    </ScrollViewWithHeaderView>
  );
}

const styles = StyleSheet.create({
  carousels: { gap: Size.Padding.Big, paddingBottom: 2 * Size.Padding.Base },
});
