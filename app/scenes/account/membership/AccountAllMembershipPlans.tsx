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
import { LoadFailed } from '../../../widgets/LoadFailed';
import { PlanCard } from './PlanCard';
import { PlansPage } from './PlansPage';
import { useIsSwitchingPlan } from './useIsSwitchingPlan';
import { usePrices } from './usePrices';

const OTHER_TYPES: Record<MembershipType, readonly MembershipType[]> = {
  housesitter: ['homeowner', 'combined'],
  homeowner: ['housesitter', 'combined'],
  combined: ['homeowner', 'housesitter'],
};

const { createIncompleteMembershipPlan } = actions.api.account;
const { getMembershipButtons, renewMembershipButtons, switchMembershipButtons } =
  texts.scene.account.allMembershipPlans;

const yearlyBasicPlanOf = (plans: readonly Plan[], type: MembershipType) =>
  plans.find(
    ({ membershipType, tier, months }) =>
      membershipType === type && tier === PlanTiers.BASIC && months === 12,
  );

/**
 * Loads the plans each time the page opens, because the stored prices may be days old. They are shown until the reply arrives.
 * Returns the load state until the page can be shown, then undefined.
 */
function useInitialPlansLoad(hasPrices: boolean) {
  const load = actions.app.scenes.accountAllMembershipPlans.load({ forceReload: true });
  const isLoaded = useProgress(load).hasSucceeded;
  const [shadowUpdate] = useState(isLoaded && hasPrices);
  const loadState = useLoad({ ...load, shadowUpdate }, isLoaded);
  // Once shown, the page stays. Otherwise "Try again" would replace all buttons with a loader.
  const [isOpen, open] = useState(false);
  if (!isOpen && loadState !== 'loading') open(true);
  return isOpen ? undefined : loadState;
}

/** The three types of membership, the member's own first. Each button leads to the website, where the membership is paid. */
export function AccountAllMembershipPlans() {
  const testID = useScene('AccountAllMembershipPlans');
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(selectors.getAccountIncompleteMembershipPlan);
  const current = useAppSelector(selectors.getAccountCurrentMembershipPlan);
  const isSwitching = useIsSwitchingPlan();
  const [switchingTo, setSwitchingTo] = useState<MembershipType>();

  // The promo code of a past payment isn't valid for a new one.
  const membership = Object.keys(chosen).length > 0 ? chosen : { ...current, promoCode: undefined };
  const { hasPrices, isChangingCurrency, loadState } = usePrices(membership);
  const storedPlans = useAppSelector(selectors.getPlans);
  const plans = hasPrices ? storedPlans : [];
  const initialLoadState = useInitialPlansLoad(hasPrices);
  const membershipType = useAppSelector(selectors.app.getChosenType);
  const ownType = getOwnType(getMembershipType({ membershipType }));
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
      <PlansPage
        footerSize={Size.Padding.Big}
        loadState={initialLoadState}
        membership={isExpired ? null : membership}
      >
        {loadState === 'failed' && <LoadFailed small />}
        <PlanCard
          button={{
            text: (isExpired ? renewMembershipButtons : getMembershipButtons)[ownType],
            disabled: isSwitching,
            isLoading: isChangingCurrency || (isSwitching && ownType === switchingTo),
            onPress: pay,
          }}
          membershipType={ownType}
          plan={yearlyBasicPlanOf(plans, ownType)}
        />
        {OTHER_TYPES[ownType].map((type) => {
          const plan = yearlyBasicPlanOf(plans, type);
          return (
            <PlanCard
              key={type}
              button={{
                text: switchMembershipButtons[type],
                disabled: isSwitching,
                isLoading: isChangingCurrency || (isSwitching && type === switchingTo),
                // Without a loaded plan, the button opens the website, which offers every type.
                onPress: () => (plan ? switchTo(plan) : pay()),
              }}
              membershipType={type}
              // An empty plan shows no price. Without a plan the card would show the price of the chosen one, which is of
              // another type.
              plan={plan ?? {}}
            />
          );
        })}
      </PlansPage>
    </Screen>
  );
}
