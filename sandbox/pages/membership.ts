import { beginRecords } from '../marketplace/newRecords';
import { findPlan, plansIn } from '../marketplace/plans';
import type { Member, MembershipType, Plan } from '../marketplace/records';
import type { Access } from '../operations/access';
import { number, read } from '../server/input';
import { invalid } from '../server/refusal';
import { capitalised, closeButton, form, html, note, submit } from './markup';
import type { Department } from './site';

const NAMES: Record<MembershipType, string> = {
  homeowner: 'Pet parent membership',
  housesitter: 'Sitter membership',
  combined: 'Combined membership',
};

const PAYMENT = '/accounts/explore-plans/payment/';

/** A code counts for the plan that was chosen with it, not for renewals. */
const termsOf = ({ incompletePlan, membership }: Member) =>
  incompletePlan ?? {
    membershipPlanId: membership.id,
    currencyCode: membership.currencyCode,
    promoCode: undefined,
  };

const offer = ({ id, membershipType, tier, price, currencyCode }: Plan) => {
  const amount = price.toLocaleString('en-GB', {
    style: 'currency',
    currency: currencyCode,
    maximumFractionDigits: 0,
  });
  const plan = html`<input type="hidden" name="planId" value="${id}"><input type="hidden" name="membershipType" value="${membershipType}">`;
  return html`<section><h3>${capitalised(tier)}</h3>${note(`${amount} a year`)}${form(PAYMENT, [plan, submit(`Pay ${amount}`)])}</section>`;
};

/** The kind of membership that the member has chosen comes first. */
const offers = ({ member }: Access) => {
  const { membershipPlanId, currencyCode, promoCode } = termsOf(member);
  const { membershipType: chosen } = findPlan(membershipPlanId, currencyCode) ?? member.membership;
  const plans = plansIn(currencyCode, promoCode).filter(
    ({ tier, months }) => tier !== 'classic' && months === 12,
  );
  const types = new Set([chosen, ...plans.map(({ membershipType }) => membershipType)]);
  return html`${note('Cards are not needed here: every payment in the sandbox goes through.')}${[
    ...types,
  ].map(
    (type) =>
      html`<h2>${NAMES[type]}</h2>${plans.filter(({ membershipType }) => membershipType === type).map(offer)}`,
  )}`;
};

const standing = ({ marketplace, member: { membership } }: Access): string => {
  const { expiryDate, isAutorenewing } = membership;
  if (!expiryDate) return 'It begins when you have paid.';
  const date = new Date(`${expiryDate}T12:00:00`).toLocaleDateString('en-GB', { dateStyle: 'long' });
  if (expiryDate < marketplace.clock.today()) return `It ended on ${date}.`;
  return `It ${isAutorenewing ? 'renews' : 'ends'} on ${date}.`;
};

const summary = (visit: Access) => {
  const { membershipType, tier } = visit.member.membership;
  return html`<h2>${NAMES[membershipType]}</h2><section>${tier && html`<h3>${capitalised(tier)}</h3>`}${note(standing(visit))}</section>${closeButton()}`;
};

/** One year from today, also for a membership that still runs. */
const pay = ({ marketplace, member }: Access, body: unknown): void => {
  const { currencyCode, promoCode } = termsOf(member);
  const plan = findPlan(read(body, { planId: number }).planId, currencyCode, promoCode);
  if (!plan) throw invalid('planId', 'Unknown plan.');
  member.membership = {
    ...plan,
    startDate: marketplace.clock.day(0),
    expiryDate: marketplace.clock.day(365),
    discount: Math.round(100 - (plan.price / plan.originalPrice) * 100),
    promoCode: promoCode ? { code: promoCode } : undefined,
    transactionId: `order-${marketplace.partId()}`,
    isOnFreeTrial: Boolean(plan.freeDays || plan.freeMonths),
    isAutorenewing: true,
  };
  member.incompletePlan = undefined;
  beginRecords(marketplace, member);
};

const plans = { title: 'Explore plans', content: offers };

export const membership: Department = {
  pages: {
    '/accounts/explore-plans': plans,
    '/accounts/explore-plans/': plans,
    '/accounts/profile/settings/membership/': { title: 'Membership', content: summary },
  },
  changes: { [PAYMENT]: pay },
};
