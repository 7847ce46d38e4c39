import { actions } from '../../../../actions/actions';
import { openWebPage } from '../../../../actions/everyday';
import { Button } from '../../../../design/Button';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useMembership } from '../../../../hooks/useMembership';
import type { MembershipFlags } from '../../../../model/membership';
import { webPages } from '../../../../model/webPages';
import { texts } from '../../../../texts/texts';

const { modalNavigate } = actions.app.navigation;

function getMembershipOffer({ isPartialMember, isSitter }: MembershipFlags) {
  const { listingRenewMembership, listingGetMembershipIsSitter, listingExploreMembershipIsOwner } =
    texts.button;
  if (!isPartialMember)
    return {
      text: listingRenewMembership,
      createAction: () => modalNavigate({ scene: 'AccountSettingsMemberships' }),
    };
  return isSitter
    ? { text: listingGetMembershipIsSitter, createAction: () => openWebPage(webPages.EXPLORE_PLANS_NO_TABS) }
    : {
        text: listingExploreMembershipIsOwner,
        createAction: () => modalNavigate({ scene: 'AccountAllMembershipPlans' }),
      };
}

/** Shown instead of the apply button if the membership has expired, or has never begun. */
export function MembershipButton({ closeSelector }: { closeSelector: () => void }) {
  const dispatch = useAppDispatch();
  const { text, createAction } = getMembershipOffer(useMembership());

  function press() {
    dispatch(createAction());
    closeSelector();
  }

  return <Button accentColor icon="chevron-right" text={text} onPress={press} />;
}
