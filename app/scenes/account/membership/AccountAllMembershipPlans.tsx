import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { Screen } from '../../../design/Screen';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useProgress } from '../../../hooks/useProgress';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import { type MembershipType, PlanTiers } from '../../../model/enums';
import { getMembershipType, getOwnType } from '../../../model/membership';
import type { Plan } from '../../../model/records/account';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { PlanCard } from './PlanCard';
import { PlansPage } from './PlansPage';
import { useSwitching } from './useSwitching';

const OTHER_TYPES: Record<MembershipType, readonly MembershipType[]> = {
  housesitter: ['homeowner', 'combined'],
  homeowner: ['housesitter', 'combined'],
  combined: ['homeowner', 'housesitter'],
};

const { createIncompleteMembershipPlan } = actions.api.account;
const { getMembershipButtons, renewMembershipButtons, switchMembershipButtons } =
  texts.scene.account.allMembershipPlans;

const basicYearOf = (plans: readonly Plan[], type: MembershipType) =>
  plans.find(
    ({ membershipType, tier, months }) =>
      membershipType === type && tier === PlanTiers.BASIC && months === 12,
  );

/** The plans on offer: loaded at the first opening, and at later ones while none in the currency are held. */
function usePlans(currencyCode: string | undefined) {
  const plans = useAppSelector(selectors.getPlans);
  const load = actions.app.scenes.accountAllMembershipPlans.load({ forceReload: true });
  const isLoaded = useProgress(load).hasSucceeded;
  const [mustLoad] = useState(!isLoaded || !plans.some((plan) => plan.currencyCode === currencyCode));
  return { plans, answer: useLoad(mustLoad ? load : null, isLoaded) };
}

/** The three types of membership, the member's own first. Each leads to the site, where it is paid. */
export function AccountAllMembershipPlans() {
  const testID = useScene('AccountAllMembershipPlans');
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(selectors.getAccountIncompleteMembershipPlan);
  const current = useAppSelector(selectors.getAccountCurrentMembershipPlan);
  const { isSwitching, isChangingCurrency, isPricedOtherwise } = useSwitching();
  const [switchingTo, setSwitchingTo] = useState<MembershipType>();

  // The code that a past payment had counts for no other.
  const membership = Object.keys(chosen).length > 0 ? chosen : { ...current, promoCode: undefined };
  const { plans, answer } = usePlans(membership.currencyCode);
  const ownType = getOwnType(getMembershipType(membership));
  const { isActive, isPartialMember } = getMembershipType(current);
  const isExpired = !isActive && !isPartialMember;

  const pay = () =>
    dispatch(
      openWebPage(webPages.EXPLORE_PLANS_NO_TABS, { title: isExpired ? texts.title.renewMembership : '' }),
    );

  const { onPress: send } = useSend(createIncompleteMembershipPlan);
  function switchTo({ id, membershipType }: Plan) {
    const { currencyCode, promoCode } = membership;
    const data = {
      membershipPlanId: id,
      currencyCode,
      navigateToWebViewOnSuccess: true,
      isExpired,
      ...(promoCode && { promoCode: promoCode.code }),
    };
    setSwitchingTo(membershipType);
    send({ data });
  }

  return (
    <Screen testID={testID()}>
      <PlansPage footerSize={Size.Padding.Big} answer={answer} membership={isExpired ? null : membership}>
        <PlanCard
          button={{
            text: (isExpired ? renewMembershipButtons : getMembershipButtons)[ownType],
            disabled: isSwitching || isPricedOtherwise,
            isLoading: isChangingCurrency || (isSwitching && ownType === switchingTo),
            onPress: pay,
          }}
          membershipType={ownType}
          plan={basicYearOf(plans, ownType)}
        />
        {OTHER_TYPES[ownType].map((type) => {
          const plan = basicYearOf(plans, type);
          return (
            <PlanCard
              key={type}
              button={{
                text: switchMembershipButtons[type],
                disabled: !plan || isSwitching || isPricedOtherwise,
                isLoading: isChangingCurrency || (isSwitching && type === switchingTo),
                onPress: () => plan && switchTo(plan),
              }}
              membershipType={type}
              // Without its plan the card has no price: that of the chosen plan is another type's.
              plan={plan ?? {}}
            />
          );
        })}
      </PlansPage>
    </Screen>
  );
}
