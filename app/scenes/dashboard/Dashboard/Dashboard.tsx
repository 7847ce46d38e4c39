/*
 * Turns the summary from `getDashboardState` into one of five bodies: a call to renew, a
 * newcomer's call to search, a failure notice, the listing prompt or the carousels.
 * `useDashboardLoads` starts the requests, their results reach the store, and the selector then
 * yields a new `content`. Taps leave as dispatched actions, so the component keeps no state of its
 * own.
 */
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { actions } from '../../../actions/actions';
import { openWebPage, trackTap } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useDay } from '../../../hooks/useDay';
import { useScene } from '../../../hooks/useScene';
import { webPages } from '../../../model/webPages';
import { texts } from '../../../texts/texts';
import { LoadFailed } from '../../../widgets/LoadFailed';
import { CallToAction } from './CallToAction';
import { Carousels } from './Carousels';
import { CompleteListingPrompt } from './CompleteListingPrompt';
import { getDashboardState } from './dashboardState';
import { useDashboardLoads } from './useDashboardLoads';

const { modal, reset } = actions.app.navigation;

/** The member's home screen: their dates, sits and applications, or how to get some. */
export function Dashboard() {
  const testID = useScene('Dashboard');
  const dispatch = useAppDispatch();
  // The day becomes the `key` of the carousels below. When it changes, React discards them and
  // mounts new ones with fresh local state.
  const day = useDay();
  useDashboardLoads();
  // The selector builds a new object on each call, so comparing by reference would render again
  // after every store change. `shallowEqual` compares field by field, which works as long as each
  // field stays a plain value.
  const dashboard = useSelector(getDashboardState, shallowEqual);
  const { content, listingId } = dashboard;

  function renewMembership() {
    dispatch(openWebPage(webPages.EXPLORE_PLANS, { title: texts.title.renewMembership }));
  }

  function completeListing() {
    dispatch(trackTap('Dashboard Complete Listing CTA'));
    // Without a listing there is no id to build an edit page from, so the tap falls back to the
    // general dashboard page.
    dispatch(openWebPage(listingId ? webPages.getEditListing(listingId) : webPages.DASHBOARD));
  }

  const prompt = <CompleteListingPrompt {...dashboard} onCompleteListingPressed={completeListing} />;
  // Carousels allow new dates for the sides 'owner' and 'combined'. A prompt allows them only
  // while the listing is in review, so an owner who is still filling in a draft gets no button.
  // The button also needs `listingId`, because it passes the id on to the scene it opens.
  const mayAddDates =
    content === 'carousels'
      ? dashboard.side !== 'sitter'
      : content === 'prompt' && dashboard.listingIsInReview;

  return (
    <Screen testID={testID()}>
      {content === 'inactive' && (
        <CallToAction
          button={{
            secondary: true,
            darkGrey: true,
            text: texts.button.sortMyMembership,
            testID: testID('SortMyMembership', 'Button'),
            onPress: renewMembership,
          }}
        >
          <Body center darkGrey>
            {texts.text.expiredMemberDashboard}
          </Body>
        </CallToAction>
      )}
      {content === 'newcomer' && (
        <CallToAction
          button={{
            primaryColor: true,
            text: texts.button.searchSits,
            testID: testID('SearchSits', 'Button'),
            onPress: () => dispatch(reset('SitterSearchListings')),
          }}
        >
          <Title center darkGrey lines={1}>
            {texts.text.sitterNewcomerTitle}
          </Title>
          <Body center small grey>
            {texts.text.sitterNewcomer}
          </Body>
        </CallToAction>
      )}
      {content === 'failed' && <LoadFailed />}
      {content === 'prompt' && <View style={styles.centred}>{prompt}</View>}
      {content === 'carousels' && (
        <Carousels key={day} dashboard={dashboard} prompt={prompt} testID={testID} />
      )}
      {mayAddDates && listingId && (
        <Button
          primaryColor
          leftIcon
          icon="add"
          text={texts.button.addDates}
          width={Size.ButtonWidth.Smaller}
          horizontal={Size.Padding[1.5]}
          style={styles.addDates}
          testID={testID('AddDates', 'Button')}
          onPress={() => dispatch(modal({ scene: 'DatesNew', params: { listingId } }))}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, justifyContent: 'center' },
  addDates: {
    position: 'absolute',
    right: Size.Padding.Small,
    bottom: Size.BottomNavigation.AbsoluteHeight + Size.Padding.Small,
    borderRadius: uiConstants.BORDER_RADIUS_BIG,
  },
});
