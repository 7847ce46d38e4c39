/*
 * Lets a member choose and pay for a plan, and see, stop or resume the renewal of the current one.
 * The plans page posts a plan id to `pay`, which replaces the whole membership on the member's
 * record. The membership page posts an `intent` that only switches renewal on or off. Terms come
 * from an unfinished purchase if there is one, otherwise from the current membership, so the page
 * and the payment agree on currency and promo code.
 */
import { createMissingRecords } from '../marketplace/newRecords';
import { findPlan, plansIn } from '../marketplace/plans';
import type { Member, MembershipType, Plan } from '../marketplace/records';
import type { Access } from '../operations/access';
import { GENERAL, invalid } from '../server/errorReply';
import { number, read, text } from '../server/input';
import { capitalised, closeButton, form, html, list, longDate, note, submit } from './markup';
import type { SiteSection } from './site';
import { addedBenefits, includedIn } from './tiers';

const NAMES: Record<MembershipType, string> = {
  homeowner: 'Pet parent membership',
  housesitter: 'Sitter membership',
  combined: 'Combined membership',
};

/**
 * Both paths are used twice, as the `action` of a form and as a key of `changes`. The two must be
 * equal, or the form posts to an address that nothing handles.
 */
const PAYMENT = '/accounts/explore-plans/payment/';
const MEMBERSHIP = '/accounts/profile/settings/membership/';

/** A promo code applies to the plan that was chosen with it, not to renewals. */
const termsOf = ({ incompletePlan, membership }: Member) =>
  incompletePlan ?? {
    membershipPlanId: membership.id,
    currencyCode: membership.currencyCode,
    promoCode: undefined,
  };

const money = (amount: number, currency: string) =>
  amount.toLocaleString('en-GB', {
    style: 'currency',
    currency,
    currencyDisplay: 'narrowSymbol',
    maximumFractionDigits: 0,
  });

/**
 * A plan with 14 free days gives 14, one with 2 free months gives 60, and one with neither gives
 * 0, which `pay` reads as "no trial".
 */
const trialDays = ({ freeDays, freeMonths = 0 }: Plan) => freeDays ?? freeMonths * 30;

/** The price of the plan with the date of the payment, and the text of the button. */
const termsAndButton = ({ price, originalPrice, currencyCode, freeDays, freeMonths }: Plan) => {
  const amount = money(price, currencyCode);
  // This is tested before the trials, since a free first year has no price to announce and has to
  // show what follows it.
  if (price === 0) return [`A year free, then ${money(originalPrice, currencyCode)}`, 'Start my free year'];
  if (!freeDays && !freeMonths) return [`${amount} a year`, `Pay ${amount}`];
  const trial = freeDays ? `${freeDays} days` : `${freeMonths} months`;
  return [`${trial} free, then ${amount} a year`, 'Start my free trial'];
};

const offer = (offered: Plan) => {
  const { id, membershipType, tier } = offered;
  const [terms, button] = termsAndButton(offered);
  // The page script turns `planId` into a number, as `pay` requires. `membershipType` is sent only
  // for the analytics event, and `pay` takes the type from the plan it finds.
  const plan = html`<input type="hidden" name="planId" value="${id}"><input type="hidden" name="membershipType" value="${membershipType}">`;
  return html`<section><h3>${capitalised(tier)}</h3>${note(terms)}${list(addedBenefits(membershipType, tier))}${form(PAYMENT, [plan, submit(button)])}</section>`;
};

/**
 * Days are compared as text. The comparison is strict, so a membership that expires today still
 * counts as running.
 */
const isOver = ({ marketplace, member }: Access) =>
  (member.membership.expiryDate ?? '') < marketplace.clock.today();

const renewalText = (visit: Access): string => {
  const { expiryDate, isAutorenewing, originalPrice, currencyCode } = visit.member.membership;
  // This has to come first, because `longDate` needs a day to format.
  if (!expiryDate) return 'It begins when you have paid.';
  const date = longDate(expiryDate);
  if (isOver(visit)) return `It ended on ${date}.`;
  return isAutorenewing
    ? `It renews on ${date}, for ${money(originalPrice, currencyCode)}.`
    : `It ends on ${date} and won’t renew. Until then, all of this is yours:`;
};

const renewal = (visit: Access) => {
  // `false` prints nothing in a template, so an ended membership shows no button.
  if (isOver(visit)) return false;
  const button = visit.member.membership.isAutorenewing
    ? submit('Stop renewing it', { intent: 'stop', isQuiet: true })
    : submit('Renew it after all', { intent: 'resume' });
  return form(MEMBERSHIP, [button], { stays: true });
};

const summary = (visit: Access) => {
  const { membershipType, tier } = visit.member.membership;
  return html`<h2>${NAMES[membershipType]}</h2><section>${tier && html`<h3>${capitalised(tier)}</h3>`}${note(renewalText(visit))}${list(includedIn(membershipType, tier))}${renewal(visit)}</section>`;
};

/** The app opens this page if the membership doesn't renew automatically. The member can turn that on again here. */
const lapsing = (visit: Access) =>
  !isOver(visit) && !visit.member.membership.isAutorenewing && summary(visit);

/** The plans on offer. Those of the chosen type come first. */
const offers = (visit: Access) => {
  const { member } = visit;
  const { membershipPlanId, currencyCode, promoCode } = termsOf(member);
  // The chosen plan may not be found in this currency. The type of the current membership then
  // decides the order.
  const { membershipType: chosen } = findPlan(membershipPlanId, currencyCode) ?? member.membership;
  const plans = plansIn(currencyCode, promoCode).filter(
    ({ tier, months }) => tier !== 'classic' && months === 12,
  );
  // A set keeps the order of insertion and drops repeats. If a sitter membership is chosen and the
  // plans run homeowner, housesitter, combined, the order becomes housesitter, homeowner,
  // combined.
  const types = new Set([chosen, ...plans.map(({ membershipType }) => membershipType)]);
  return html`${note('This marketplace runs on your own computer: no card is charged. Whoever joins agrees to our terms and conditions.')}${lapsing(visit)}${[
    ...types,
  ].map(
    (type) =>
      html`<h2>${NAMES[type]}</h2>${plans.filter(({ membershipType }) => membershipType === type).map(offer)}`,
  )}`;
};

/** Starts a year, or a free trial, from today, even if the membership hasn't ended. */
const pay = ({ marketplace, member }: Access, body: unknown): void => {
  const { currencyCode, promoCode } = termsOf(member);
  // The promo code comes from the member's record and not from the request, so the price is the
  // one that the page offered.
  const plan = findPlan(read(body, { planId: number }).planId, currencyCode, promoCode);
  if (!plan) throw invalid('planId', 'Unknown plan.');
  // Without a trial, 0 falls through to 365 days. The discount is a percentage: a price of 60
  // instead of 120 gives 50.
  member.membership = {
    ...plan,
    startDate: marketplace.clock.day(0),
    expiryDate: marketplace.clock.day(trialDays(plan) || 365),
    discount: Math.round(100 - (plan.price / plan.originalPrice) * 100),
    promoCode: promoCode ? { code: promoCode } : undefined,
    transactionId: `order-${marketplace.partId()}`,
    isOnFreeTrial: trialDays(plan) > 0,
    isAutorenewing: true,
  };
  // From here on `termsOf` falls back to the new membership, so the promo code isn't applied to a
  // later purchase.
  member.incompletePlan = undefined;
  member.settings.hasAcceptedTnc = true;
  createMissingRecords(marketplace, member);
};

const plans = { title: 'Explore plans', content: offers };

export const membership: SiteSection = {
  pages: {
    '/accounts/explore-plans': plans,
    '/accounts/explore-plans/': plans,
    [MEMBERSHIP]: { title: 'Membership', content: (visit) => html`${summary(visit)}${closeButton()}` },
  },
  changes: {
    [PAYMENT]: pay,
    [MEMBERSHIP]: (visit, body) => {
      const { intent } = read(body, { intent: text });
      // A page that was opened earlier can still show the button after the membership has ended,
      // so the rule is checked here too.
      if (isOver(visit)) throw invalid(GENERAL, 'This membership has ended.');
      visit.member.membership.isAutorenewing = intent === 'resume';
    },
  },
};
