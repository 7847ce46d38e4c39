import { actions } from '../../../../actions/actions';
import { openWebPage } from '../../../../actions/everyday';
import { Button } from '../../../../design/Button';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useMembership } from '../../../../hooks/useMembership';
import type { MembershipFlags } from '../../../../model/membership';
import { webPages } from '../../../../model/webPages';
import { texts } from '../../../../texts/texts';

const { modalNavigate } = actions.app.navigation;

function wayToMembership({ isPartialMember, isSitter }: MembershipFlags) {
  const { listingRenewMembership, listingGetMembershipIsSitter, listingExploreMembershipIsOwner } =
    texts.button;
  if (!isPartialMember)
    return { text: listingRenewMembership, go: () => modalNavigate({ scene: 'AccountSettingsMemberships' }) };
  return isSitter
    ? { text: listingGetMembershipIsSitter, go: () => openWebPage(webPages.EXPLORE_PLANS_NO_TABS) }
    : {
        text: listingExploreMembershipIsOwner,
        go: () => modalNavigate({ scene: 'AccountAllMembershipPlans' }),
      };
}

/** Stands in place of the apply button for those whose membership has ended, or has never begun. */
export function MembershipButton({ closeSelector }: { closeSelector: () => void }) {
  const dispatch = useAppDispatch();
  const { text, go } = wayToMembership(useMembership());

  function press() {
    dispatch(go());
    closeSelector();
  }

  return <Button accentColor icon="chevron-right" text={text} onPress={press} />;
}
