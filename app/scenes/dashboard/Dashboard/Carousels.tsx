/*
 * Turns a `DashboardState` into a scroll view with a header and a column of carousels. `side`
 * picks the halves: 'owner' and 'sitter' show one, 'combined' shows both. The carousels get no
 * props, so the flags of the state decide only whether each one is mounted. An error or a small
 * loader comes last in the column.
 */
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
import type { DashboardState } from './dashboardState';

const HEADER_SIZE = Size.TopNavigation.TotalHeight;
const FOOTER_SIZE = 3 * Size.Padding.Big - Size.Padding.Base + Size.SafeArea.Bottom;
/**
 * The upper end equals the largest height of the header once loading is over.
 */
const BORDER_THRESHOLD = [HEADER_SIZE, 2 * HEADER_SIZE] as const;

type CarouselsProps = { dashboard: DashboardState; prompt: ReactNode; testID: TestID };

/** The scrolling home screen: the owner's side above the sitter's. */
export function Carousels({ dashboard, prompt, testID }: CarouselsProps) {
  const { side } = dashboard;
  // While loading, the header keeps its single height, is grey and has no border.
  const isLoading = dashboard.loadState === 'loading';
  // Keyed by `side`, so the lookup below needs an entry for each of its values.
  const scrollTestIDs = {
    owner: 'OwnerScrollView',
    combined: 'CombinedScrollView',
    sitter: testID('DashboardScrollView'),
  };
  // The prompt needs `listingIsKnown` as well: an owner whose listing failed to load must not be
  // told that it is incomplete. A failure takes precedence over the loader, and both appear below
  // the carousels, so the cards that have loaded stay on screen during a retry.
  return (
    <ScrollViewWithHeaderView
      headerMaxSize={isLoading ? HEADER_SIZE : 2 * HEADER_SIZE}
      footerSize={FOOTER_SIZE}
      loadState={dashboard.loadState}
      noData={<NoData text={texts.text.ownerAddDates} />}
      testID={scrollTestIDs[side]}
    >
      <NavigationHeaderView
        grey={isLoading || side === 'sitter' || dashboard.hasOwnerOpenAssignments}
        borderOpacity={isLoading ? 0 : null}
        borderThreshold={BORDER_THRESHOLD}
        rightView={!isLoading && dashboard.listingIsEmpty && <View />}
        testID="NavigationHeader"
      />
      <View key="carousels" style={styles.carousels}>
        {side !== 'sitter' && (
          <>
            {dashboard.listingIsKnown && !dashboard.listingIsPublished && (
              <Spacer vertical={Size.Padding.Small}>{prompt}</Spacer>
            )}
            {dashboard.hasOwnerOpenAssignments && <OwnerOpenAssignmentsCarousel />}
            {dashboard.hasOwnerConfirmedAssignments && <OwnerConfirmedAssignmentsCarousel />}
          </>
        )}
        {side !== 'owner' && (
          <>
            {dashboard.hasSitterConfirmedAssignments && <SitterConfirmedAssignmentsCarousel />}
            {dashboard.hasSitterApplications && <SitterApplications />}
          </>
        )}
        {dashboard.hasFailed ? <LoadFailed small /> : dashboard.isRetryingFirstLoad && <Loader small />}
      </View>
    </ScrollViewWithHeaderView>
  );
}

const styles = StyleSheet.create({
  carousels: { gap: Size.Padding.Big, paddingBottom: 2 * Size.Padding.Base },
});
