/*
 * Draws the header above the applicants and decides where the owner can go from the dates.
 * `DatesHeader` sets the height and the optional lines around the dates, and `Dates` chooses
 * between plain dates, a link to the editor and a chevron to the sit's page. The list that
 * contains the header takes its maximum size from `headerSizeOf` too, so the height has to be
 * changed there and nowhere else.
 */
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useRoute } from '../../../hooks/useRoute';
import { isOpenAssignment } from '../../../model/assignments';
import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';
import { DateRangeListItem } from '../../../widgets/DateRangeListItem';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';

/** If the listing isn't published, the header needs an additional line. */
export const headerSizeOf = (isPublished: boolean) => (isPublished ? 192 : 208);

/**
 * The sit is partial because the header is drawn before the sit has loaded. Without an `id` the
 * grey area keeps its height but stays empty.
 */
type Props = { sit: Partial<Assignment>; isPublished: boolean };

/** The dates. While they are open, a link leads to their editor; later a chevron leads to the sit's page. */
export function DatesHeader({ sit, isPublished }: Props) {
  return (
    <NavigationHeaderView grey style={{ height: headerSizeOf(isPublished) }}>
      <View style={styles.content}>
        {sit.id && (
          <>
            {!isPublished && (
              <Body small darkGrey>
                {texts.title.pendingDates}
              </Body>
            )}
            <Dates sit={sit} ids={{ assignmentId: sit.id, listingId: sit.listingId ?? '' }} />
            {sit.isPrivate && (
              <Body small accentColor style={styles.privateMark}>
                {texts.text.privateDates}
              </Body>
            )}
          </>
        )}
      </View>
    </NavigationHeaderView>
  );
}

/**
 * Deleted dates are handled first, so they get neither a link nor a chevron, even if
 * `isOpenAssignment` would accept them. The editor also receives the route key of this page as
 * `callerScene`; the sit's page needs just the two ids.
 */
function Dates({ sit, ids }: { sit: Partial<Assignment>; ids: SitParams }) {
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const { modal } = actions.app.navigation;
  const range = { withDateNames: true, startDate: sit.startDate, endDate: sit.endDate };

  if (sit.isDeleted) return <DateRangeListItem {...range} />;
  return isOpenAssignment(sit) ? (
    <DateRangeListItem
      {...range}
      linkText={texts.button.edit}
      linkProps={{ darkGrey: true }}
      onLinkPress={() => dispatch(modal({ scene: 'DatesEdit', params: { ...ids, callerScene: key } }))}
    />
  ) : (
    <DateRangeListItem
      {...range}
      buttonIcon="chevron-right"
      iconButtonStyle={{ testLabel: texts.popup.sitConfirmed.button }}
      onButtonPress={() => dispatch(modal({ scene: 'OwnerAssignment', params: ids }))}
    />
  );
}

/**
 * The top padding keeps the text clear of the navigation bar, so `justifyContent` centres it in
 * the space that is left below the bar and not in the whole header.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    justifyContent: 'center',
    paddingTop: Size.TopNavigation.TotalHeight,
    paddingHorizontal: Size.Padding.Base,
  },
  privateMark: { marginTop: Size.Padding[0.5] },
});
