/*
 * Combines the type of membership from the route with the chosen plan and the loaded prices in the
 * store. The page loads the plans itself when it opens, and `usePrices` tells whether the stored
 * ones can be shown. The footer button has two paths: it opens the website, or it asks for
 * confirmation and then sends a new incomplete plan with this page's type. Loading plans, changing
 * the currency and switching each have their own flag, and the button's loader combines them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import type { SceneProps } from '../../../model/navigation/params';
import { plansQuery } from '../../../model/plansQuery';
import type { MembershipPlan } from '../../../model/records/account';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { Loaded } from '../../../widgets/Loaded';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { Benefits } from './Benefits';
import { COLOURS } from './colours';
import { IncompletePlanPriceDetails } from './IncompletePlanPriceDetails';
import { PlansPage } from './PlansPage';
import { SwitchingMembershipPlansPopup } from './SwitchingMembershipPlansPopup';
import { useIsSwitchingPlan } from './useIsSwitchingPlan';
import { usePrices } from './usePrices';

const { createIncompleteMembershipPlan } = actions.api.account;
const { allMembershipPlans, membershipPlanDetails: words } = texts.scene.account;

function loadPlans({ currencyCode, promoCode }: MembershipPlan) {
  // `variation` is taken out here, and whatever else the query holds becomes the filters. Without
  // a promo code, `plansQuery` receives undefined for it.
  const { variation: _, ...filters } = plansQuery(currencyCode, promoCode?.code);
  // All loads of plans share one request status, whatever the promo code. Without progress, a page that is opened with a new promo
  // code would show the prices without it until the reply arrives.
  return actions.api.plans.load({ shadowUpdate: false, filters });
}

/** Presents one type of membership to a member who has never paid. They can buy it, or switch the free account to it. */
export function AccountMembershipPlanDetails({
  params: { membershipType },
}: SceneProps<'AccountMembershipPlanDetails'>) {
  const testID = useScene('AccountMembershipPlanDetails');
  const dispatch = useAppDispatch();
  const membership = useAppSelector(selectors.getAccountIncompleteMembershipPlan);
  const storedPlan = useAppSelector((state) => selectors.getPlan(state, membershipType));
  const { hasPrices, isChangingCurrency } = usePrices(membership, true);
  // Until there are prices, an empty object hides the stored plan. Its `id` is then undefined,
  // which also makes `opensWebsite` true, so a switch can't be sent without a plan ID.
  const plan = hasPrices ? storedPlan : {};
  const isSwitching = useIsSwitchingPlan();
  const chosenType = useAppSelector(selectors.app.getChosenType);
  // For the member's own type there is nothing to switch, so the button leads straight to the
  // website. For example, with `homeowner` chosen, the `homeowner` page opens the website, while
  // the `combined` page asks for confirmation once its plan is there.
  const isOwnType = chosenType === membershipType;
  // Without a loaded plan, the button opens the website, which offers every type.
  const opensWebsite = isOwnType || plan.id === undefined;

  // The load must not change with the currency, because `HeaderCurrencySelect` then loads the plans itself.
  const [initialMembership] = useState(membership);
  // `useState` keeps the membership of the first render, so later changes in the store don't reach
  // these filters. The resulting state controls the price area and, for another type than the
  // member's own, the button's loader. The website needs no loaded plan, so the member's own type
  // doesn't wait.
  const loadState = useLoad(loadPlans(initialMembership), hasPrices);

  const { onPress: send } = useSend(createIncompleteMembershipPlan);
  // The press only calls `switching.ask()`, and the popup takes its props from the same object.
  // The request belongs in this callback, because sending it from the press would skip the
  // question.
  const switching = useConfirmation(() => {
    // The ID and the promo code come from the plan shown, the currency from the member's chosen
    // plan. Spreading an undefined promo code adds no key, so `promoCode` is absent rather than
    // empty. Unlike the request on the page with all plans, this one doesn't set
    // `navigateToWebViewOnSuccess`.
    const data = {
      membershipPlanId: plan.id,
      currencyCode: membership.currencyCode,
      ...(plan.promoCode && { promoCode: plan.promoCode.code }),
    };
    send({ data });
  });

  // Only the price is inside `Loaded`, and `PlansPage` gets no load state, so the title,
  // description and benefits don't wait for the plans. A membership without a currency code is
  // passed on as null.
  return (
    <Screen testID={testID()}>
      <PlansPage footerSize={Size.Padding[12]} membership={membership.currencyCode ? membership : null}>
        <View style={styles.heading}>
          <Title center darkGrey>
            {allMembershipPlans[membershipType]}
          </Title>
          <Loaded small loadState={loadState} noData={null}>
            <IncompletePlanPriceDetails plan={plan} />
          </Loaded>
          <Body center darkGrey>
            {words.planDescriptions[membershipType]}
          </Body>
        </View>
        <View style={[styles.bar, { backgroundColor: COLOURS[membershipType] }]} />
        <Benefits membershipType={membershipType} />
      </PlansPage>
      <PinnedFooter style={styles.footer}>
        <Button
          accentColor
          icon="chevron-right"
          isLoading={isChangingCurrency || isSwitching || (!isOwnType && loadState === 'loading')}
          onPress={() =>
            opensWebsite ? dispatch(openWebPage(webPages.EXPLORE_PLANS_NO_TABS)) : switching.ask()
          }
          testID={testID('GetMembershipButton')}
          text={(isOwnType ? words.buttonText : words.buttonSwitchText)[membershipType]}
        />
      </PinnedFooter>
      <SwitchingMembershipPlansPopup
        {...switching.popup}
        newMembershipType={membershipType}
        selectedMembershipType={chosenType}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: Size.Padding.Tiny, paddingTop: Size.Padding.Big },
  bar: { height: Size.Padding.Tiny, marginVertical: Size.Padding.Base },
  footer: { paddingHorizontal: Size.Padding.Small },
});
