/*
 * Takes a member through choosing a plan, a currency and a promotion code, up to the point of
 * paying. The steps share the member's incomplete plan: one step fills it in, and the next ones
 * read it back as the current terms. Until there is one, the terms come from the plan the member
 * already has. Requests that change the incomplete plan must not overlap, so steps that depend on
 * it wait for those in flight by doing nothing.
 */
import { actions } from '../../../../app/actions/actions';
import { getMembershipType, getOwnType } from '../../../../app/model/membership';
import { plansQuery } from '../../../../app/model/plansQuery';
import { webPages } from '../../../../app/model/webPages';
import { selectors } from '../../../../app/selectors/selectors';
import { availableCurrencies } from '../../../../app/texts/currencies';
import { isRunning, open, press, pressIfEnabled, state, store, topScene } from '../store';
import type { Step } from './step';

const { api, app } = actions;
const { createIncompleteMembershipPlan, updateIncompleteMembershipPlan } = api.account;

/** Opens the page of plans. Returns the plans on offer, and the currency and code that the member has chosen. */
function openPlans() {
  // The plans are read from the state below, so their page is opened with a forced reload first.
  open(
    { scene: 'AccountAllMembershipPlans' },
    app.scenes.accountAllMembershipPlans.load({ forceReload: true }),
  );
  // An empty object means that nothing has been chosen yet. The terms then fall back to the
  // current plan, but without its promotion code, which isn't carried over to the new purchase.
  const chosen = selectors.getAccountIncompleteMembershipPlan(state());
  const current = selectors.getAccountCurrentMembershipPlan(state());
  return {
    plans: selectors.getPlans(state()).filter(({ tier, months }) => tier === 'basic' && months === 12),
    terms: Object.keys(chosen).length ? chosen : { ...current, promoCode: undefined },
    ownType: getOwnType(getMembershipType(current)),
  };
}

/** Steps that lead to a payment. The payment itself is made on a page of the website. */
export const membership = {
  choosesPlan(me, random) {
    const { plans, terms } = openPlans();
    // While a change of currency is in flight, the terms just read may be out of date, so no plan
    // is chosen on them.
    if (!plans.length || isRunning(updateIncompleteMembershipPlan())) return undefined;
    const { id, membershipType } = random.pick(plans);
    const { currencyCode, promoCode } = terms;
    const data = { membershipPlanId: id, currencyCode, navigateToWebViewOnSuccess: true, isExpired: false };
    // Without a promotion code the spread adds nothing, and the request has no `promoCode` key at
    // all.
    const choice = createIncompleteMembershipPlan({
      data: { ...data, ...(promoCode && { promoCode: promoCode.code }) },
    });
    const isChosen = pressIfEnabled(
      choice,
      ({ members }) => members.get(me.id).incompletePlan?.membershipPlanId === id,
    );
    return isChosen ? { summary: `chooses the plan ${id}, for a ${membershipType}` } : undefined;
  },
  choosesCurrency(me, random) {
    const { plans, terms } = openPlans();
    if (!plans.length) return undefined;
    const { currencyCode } = random.pick(availableCurrencies);
    // The code stays in force when the currency changes. It goes both with the update and with the
    // query for new prices.
    const pricesPromoCode = terms.promoCode?.code;
    press(
      updateIncompleteMembershipPlan({ data: { currencyCode }, pricesPromoCode }),
      ({ members }) => members.get(me.id).incompletePlan?.currencyCode === currencyCode,
    );
    // Prices depend on the currency, so the plans are loaded again under a query for the new one.
    store.dispatch(api.plans.load({ filters: plansQuery(currencyCode, pricesPromoCode), forceReload: true }));
    return { summary: `wants to pay in ${currencyCode}` };
  },
  followsPromotion(_me, random) {
    const code = random.pick(['PAWS25', 'HALFPRICE', 'NOSUCHCODE']);
    const url = `http://marketplace/accounts/profile/complete/?promo=${code}`;
    // The link is handed to the app as an event, so the app's own handling of links decides what
    // happens with the code.
    store.dispatch(app.linking.linkOpened({ data: { url, calledFromHandler: true } }));
    return { summary: `follows a link with the code ${code}` };
  },
  pays() {
    const { plans, ownType } = openPlans();
    // Only a plan of the member's own type can be paid for. If several match, the first one is
    // taken.
    const plan = plans.find(({ membershipType }) => membershipType === ownType);
    // Both requests must have finished, or the payment could rest on a plan or currency that is
    // about to change.
    if (!plan || isRunning(createIncompleteMembershipPlan(), updateIncompleteMembershipPlan()))
      return undefined;
    // If the website is already on screen, a second copy isn't put on top of it.
    if (topScene()?.routeName !== 'WebView')
      open({ scene: 'WebView', params: { pageDetails: webPages.EXPLORE_PLANS_NO_TABS } });
    // `pays` gives the plan's id to the caller. No request is sent from here.
    return { summary: `pays for the plan ${plan.id}`, pays: plan.id };
  },
} satisfies Record<string, Step>;
