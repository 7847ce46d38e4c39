/*
 * Provides the two bars that can stand at the bottom of a sitter's profile: one starts an
 * invitation, the other leads to membership plans. The invitation depends on the owner's listings,
 * whose loading state decides whether a missing approval can be reported yet. Both bars leave the
 * profile by dispatching a navigation action; the message about approval is local state.
 */
import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { Button } from '../../../design/Button';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoadState } from '../../../hooks/useProgress';
import type { Id } from '../../../model/records/common';
import { webPages } from '../../../model/webPages';
import { isReadyOrEmpty } from '../../../selectors/app/progress';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { OwnerInviteWithoutConfirmedListingModal } from '../../../widgets/WithoutConfirmedListingModal';

const { modalNavigate } = actions.app.navigation;

/** Begins an invitation. An owner with several homes chooses one of them first. */
export function InvitationBar({ profileId }: { profileId: Id }) {
  const dispatch = useAppDispatch();
  const listings = useAppSelector(selectors.getOwnerListings);
  const isAnyApproved = useAppSelector(selectors.app.getOwnerHasOneOrMoreApprovedListing);
  // Needed to tell an owner without approved listings from one whose listings are still on their
  // way; `listings` alone looks the same in both cases.
  const loadState = useLoadState(actions.api.owner.loadListings(), listings);
  const [isModalVisible, setModalVisible] = useState(false);

  function invite() {
    // If the listings haven't loaded yet, `OwnerListingSelect` loads them.
    if (!isAnyApproved && isReadyOrEmpty(loadState)) return setModalVisible(true);
    const scene = 'InvitationAssignmentsSelect';
    // Counts all listings, not just the approved ones. An owner with an unapproved and an approved
    // home has two and gets the list, which turns down the unapproved one. A list that is still
    // empty also leads there.
    dispatch(
      listings.length === 1
        ? modalNavigate({ scene, params: { profileId, listingId: listings[0].id } })
        : modalNavigate({
            scene: 'OwnerListingSelect',
            params: { nextScene: scene, nextSceneParams: { profileId } },
          }),
    );
  }

  // Serves as both `onClose` and `onSuccess`, so either outcome simply hides the message and
  // leaves the owner on the profile.
  const close = () => setModalVisible(false);
  return (
    <>
      <PinnedFooter>
        <Button small primaryColor text={texts.button.inviteToSit} onPress={invite} />
      </PinnedFooter>
      <OwnerInviteWithoutConfirmedListingModal visible={isModalVisible} onClose={close} onSuccess={close} />
    </>
  );
}

/** Replaces `InvitationBar` for a member who has never paid. */
export function MembershipBar({ isOwner }: { isOwner: boolean }) {
  const dispatch = useAppDispatch();
  // An owner is sent to a web page, anyone else to a scene within the app.
  const explore = () =>
    dispatch(
      isOwner
        ? openWebPage(webPages.EXPLORE_PLANS_NO_TABS)
        : modalNavigate({ scene: 'AccountAllMembershipPlans' }),
    );
  return (
    <PinnedFooter>
      <Button
        small
        accentColor
        icon="chevron-right"
        text={
          isOwner ? texts.button.sitterGetMembershipIsOwner : texts.button.sitterExploreMembershipIsSitter
        }
        onPress={explore}
      />
    </PinnedFooter>
  );
}
