/*
 * Shows a sitter's profile to other members and decides which bar, if any, lies at its bottom. The
 * id from the params selects the stored profile and also starts its load; until that load is
 * ready, a loading state takes the place of the page. The calendar is a sibling of the page,
 * opened from the content through local state.
 */
import { useState } from 'react';
import { actions } from '../../actions/actions';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useMembership } from '../../hooks/useMembership';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { getProfileName } from '../../model/profiles';
import { selectors } from '../../selectors/selectors';
import { InventoryLoadingState } from '../../widgets/InventoryLoadingState';
import { useHeartIcon, useShareIcon } from './headerIcons';
import { AvailabilityCalendar } from './profile/AvailabilityCalendar';
import { InvitationBar, MembershipBar } from './profile/InvitationBar';
import { ProfileMainContent } from './profile/ProfileMainContent';
import { ProfilePage } from './profile/ProfilePage';

const { modalNavigate, modalPush } = actions.app.navigation;

/**
 * Room for the bar, added to the safe area in the footer size so that the end of the content can
 * scroll clear of it.
 */
const BAR_ROOM = Size.ButtonHeight.Bigger + Size.Padding.Big;

/** The public page of a sitter, with the bar from which an owner begins an invitation. */
export function OwnerSitterProfile({ params }: SceneProps<'OwnerSitterProfile'>) {
  // In links and pushes, the id may be a number.
  const id = String(params.id);
  const testID = useScene('OwnerProfile');
  const dispatch = useAppDispatch();
  const { isOwner, isPartialMember } = useMembership();
  const profile = useAppSelector(selectors.getSearchProfile, id);
  const loadState = useLoad(actions.api.search.loadProfile({ forceReload: true, data: { id } }), profile);
  // Hooks must run in the same order on every render, so the icons are made before the early
  // return, when the profile may not have loaded yet. The heart comes as a list of one or none,
  // hence the spread.
  const rightIcons = [...useHeartIcon('owner', id), useShareIcon('profile', profile)];
  const [isCalendarOpen, setCalendarOpen] = useState(false);

  if (loadState !== 'ready') return <InventoryLoadingState loadState={loadState} />;

  // This concerns the invitation only: a partial member gets the membership bar even if
  // invitations are disabled. The two bars can't appear together, since the invitation bar
  // requires a member who isn't partial, and also an active sitter.
  const mayInvite = isOwner && !params.disableInvitation;
  return (
    <Screen testID={testID()}>
      <ProfilePage
        title={getProfileName(profile)}
        avatar={profile.sitterAvatarPhoto}
        rightIcons={rightIcons}
        footerSize={Size.SafeArea.Bottom + (mayInvite || isPartialMember ? BAR_ROOM : 0)}
      >
        <ProfileMainContent
          profile={profile}
          onReviewsPress={() => dispatch(modalPush({ scene: 'OwnerProfileReviews', params: { id } }))}
          onVerificationsPress={() =>
            dispatch(
              modalNavigate({
                scene: 'SitterProfileVerifications',
                params: { profileId: id, viewingInSearch: true },
              }),
            )
          }
          onViewAvailabilityPress={() => setCalendarOpen(true)}
        />
      </ProfilePage>
      <AvailabilityCalendar
        visible={isCalendarOpen}
        onClose={() => setCalendarOpen(false)}
        availableDates={profile.availableDates}
        unavailableDates={profile.unavailableDates}
      />
      {isPartialMember && <MembershipBar isOwner={isOwner} />}
      {!isPartialMember && mayInvite && profile.sitterIsActive && <InvitationBar profileId={id} />}
    </Screen>
  );
}
