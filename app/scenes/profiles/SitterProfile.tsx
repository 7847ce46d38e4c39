/*
 * Gathers a sitter's own profile, photo, availabilities and confirmed sits from the store and
 * shows them as one page with a calendar. The load of the profile alone decides whether the page
 * appears; the other loads fill in their parts when they arrive. Before the calendar is drawn,
 * busy days from three sources are joined into one list without duplicates.
 */
import { useState } from 'react';
import { actions } from '../../actions/actions';
import { openWebPage } from '../../actions/everyday';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useEditProfile } from '../../hooks/useEditProfile';
import { useLoad, useLoadOnce } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import { getProfileName } from '../../model/profiles';
import { webPages } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { InventoryLoadingState } from '../../widgets/InventoryLoadingState';
import { NoData } from '../../widgets/NoData';
import { useShareIcon } from './headerIcons';
import { AvailabilityCalendar } from './profile/AvailabilityCalendar';
import { ProfileMainContent } from './profile/ProfileMainContent';
import { ProfilePage } from './profile/ProfilePage';

const { api, app } = actions;

/** A sitter's own profile, with buttons to edit the profile and the availability on the website. */
export function SitterProfile() {
  const testID = useScene('Profile');
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectors.getSitterProfile);
  const { profilePhoto } = useAppSelector(selectors.getAccountDetails);
  const availabilities = useAppSelector(selectors.getSitterProfileAvailabilities);
  const current = useAppSelector(selectors.getSitterProfileCurrentAssignments);
  const upcoming = useAppSelector(selectors.getSitterProfileUpcomingAssignments);
  const loadState = useLoad(api.sitter.loadProfile(), profile);
  // The states of these three loads are ignored, so a slow or failed one doesn't hide the profile.
  useLoadOnce(app.sitter.loadPastAssignments());
  useLoad(api.sitter.loadAvailabilities());
  useLoad(api.sitter.loadConfirmedAssignments());
  const editProfile = useEditProfile();
  // The hook has to run before the early return below, when there may be no profile yet, hence the
  // empty record.
  const shareIcon = useShareIcon('ownProfile', profile ?? {});
  const [isCalendarOpen, setCalendarOpen] = useState(false);

  // A load can be ready and still bring no profile. A profile without an id counts as none, and
  // the sitter is then offered the way to create it through the edit button.
  if (loadState !== 'ready' || !profile?.id) {
    const noProfile = (
      <NoData
        text={texts.scene.sitter.applicationGuidance.profile.text}
        primaryColor
        button={texts.title.editProfile}
        onPress={editProfile}
      />
    );
    return <InventoryLoadingState loadState={loadState} noData={noProfile} />;
  }

  function editAvailability() {
    // The calendar is closed before the web page opens, and this callback opens it again, so a
    // sitter who comes back finds the calendar as before.
    const onBackPress = () => setCalendarOpen(true);
    setCalendarOpen(false);
    dispatch(openWebPage(webPages.DASHBOARD, { title: texts.title.availability, onBackPress }));
  }

  // The server counts confirmed sits as busy days too. Duplicates must be removed: after a period that is listed twice, the bar
  // of the free days would begin with a straight edge instead of a round one.
  const busyPeriods = [
    ...(profile.unavailableDates ?? []),
    ...availabilities.filter(({ available }) => available === false),
    ...current,
    ...upcoming,
  ];
  // The key is made of both dates, so only periods with the same start and end become one. If days
  // 3 to 5 come from the profile and again from a current sit, one entry remains: it keeps the
  // first one's place but holds the sit's record. Days 3 to 5 and 4 to 6 both stay, as overlaps
  // aren't merged.
  const unavailableDates = new Map(
    busyPeriods.map((period) => [`${period.startDate} ${period.endDate}`, period]),
  );

  const { id } = profile;
  // Only references with a sentAt count: of three with two sent, the result is 2. A profile
  // without the list gives 0.
  const referencesCount = profile.references?.filter(({ sentAt }) => sentAt).length ?? 0;
  return (
    <Screen testID={testID()}>
      <ProfilePage
        title={getProfileName(profile)}
        avatar={profilePhoto}
        rightIcons={[shareIcon]}
        rightText={texts.button.edit}
        rightAction={editProfile}
        footerSize={Size.BottomNavigation.AbsoluteHeight}
      >
        <ProfileMainContent
          profile={{ ...profile, referencesCount }}
          onReviewsPress={() => dispatch(app.navigation.modalPush({ scene: 'SitterProfileReviews' }))}
          onVerificationsPress={() =>
            dispatch(
              app.navigation.modalNavigate({
                scene: 'SitterProfileVerifications',
                params: { profileId: id },
              }),
            )
          }
          onViewAvailabilityPress={() => setCalendarOpen(true)}
        />
      </ProfilePage>
      <AvailabilityCalendar
        visible={isCalendarOpen}
        onClose={() => setCalendarOpen(false)}
        onEdit={editAvailability}
        availableDates={availabilities}
        unavailableDates={[...unavailableDates.values()]}
      />
    </Screen>
  );
}
