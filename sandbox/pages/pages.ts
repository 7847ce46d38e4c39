import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Marketplace } from '../marketplace/marketplace';
import { beginRecords } from '../marketplace/newRecords';
import { findPlan, plansIn } from '../marketplace/plans';
import type { Listing, Member, MembershipType } from '../marketplace/records';
import { emptyGuide } from '../marketplace/welcomeGuides';
import { type Access, ownListing, ownProfile } from '../operations/access';
import { day, number, read, text } from '../server/input';
import { tokenOf } from '../server/operation';
import { invalid, signedOut } from '../server/refusal';
import { closeButton, escaped, page } from './page';

const NAMES: Record<MembershipType, string> = {
  homeowner: 'Pet parent membership',
  housesitter: 'Sitter membership',
  combined: 'Combined membership',
};

const plansPage = ({ member }: Access): string => {
  const { currencyCode, promoCode } = member.incompletePlan ?? member.membership;
  const code = typeof promoCode === 'string' ? promoCode : undefined;
  const chosen = member.incompletePlan
    ? findPlan(member.incompletePlan.membershipPlanId, currencyCode)
    : member.membership;
  const money = new Intl.NumberFormat('en-GB', {
    style: 'currency',
    currency: currencyCode,
    maximumFractionDigits: 0,
  });
  const offers = plansIn(currencyCode, code)
    .filter(({ tier }) => tier !== 'classic')
    .sort(
      (a, b) =>
        Number(b.membershipType === chosen?.membershipType) -
        Number(a.membershipType === chosen?.membershipType),
    );
  return `<p>Cards are not needed here: every payment in the sandbox goes through.</p>${offers
    .map(
      ({ id: planId, membershipType, tier, price }) => `<section><h2>${escaped(NAMES[membershipType])}</h2>
<p>${escaped(tier)}, ${escaped(money.format(price))} / year</p>
<button type="button" data-action="pay" data-plan="${planId}" data-type="${membershipType}">Pay ${escaped(money.format(price))}</button></section>`,
    )
    .join('')}`;
};

interface Field {
  name: string;
  label: string;
  value?: string;
  type?: 'text' | 'date' | 'long';
}

const fieldMarkup = ({ name, label, value = '', type = 'text' }: Field): string =>
  `<label>${escaped(label)}${
    type === 'long'
      ? `<textarea name="${name}" rows="8" required>${escaped(value)}</textarea>`
      : `<input name="${name}" type="${type}" required value="${escaped(value)}">`
  }</label>`;

/** What a form sends changes the member's records; then the page closes. */
const form = (action: string, fields: Field[], button = 'Save and close'): string =>
  `<form action="${escaped(action)}">${fields.map(fieldMarkup).join('')}<button>${escaped(button)}</button></form>`;

const introductionFields = ({ title, introduction }: { title: string; introduction: string }): Field[] => [
  { name: 'title', label: 'Title', value: title },
  { name: 'introduction', label: 'Introduction', value: introduction, type: 'long' },
];

/** A page that says what the real site would do there. */
const placeholder = (sentence: string) => () =>
  `<p>${escaped(sentence)}</p><p class="note">This page belongs to the web site. The sandbox only shows that it opens.</p>${closeButton()}`;

const UNSAVED = 'Close without saving';

const guideForm = ({ id, title, welcomeGuide }: Listing): string => {
  const { address, houseRules } = welcomeGuide?.homeDetails ?? {};
  const value = (text: unknown) => (typeof text === 'string' ? text : '');
  return `<h2>${escaped(title || 'Your home')}</h2>${form(
    `/accounts/profile/listing/${id}/manual/_/homeowner/welcome/`,
    [
      { name: 'address', label: 'Address', value: value(address) },
      { name: 'houseRules', label: 'House rules', value: value(houseRules), type: 'long' },
    ],
    'Save the welcome guide',
  )}`;
};

const dashboard = ({ marketplace, member }: Access): string => {
  const { clock } = marketplace;
  const availability = form(
    '/accounts/profile/dashboard/availability/',
    [
      { name: 'startDate', label: 'I am free from', type: 'date', value: clock.day(14) },
      { name: 'endDate', label: 'until', type: 'date', value: clock.day(28) },
    ],
    'Add these dates',
  );
  const guides = marketplace.listingsOf(member.id).map(guideForm).join('');
  return (marketplace.profileOf(member.id) ? availability : '') + guides + closeButton();
};

/** Pages that need a member. */
const MEMBER_PAGES: Record<string, { title: string; content: (visit: Access) => string }> = {
  '/accounts/explore-plans': { title: 'Explore plans', content: plansPage },
  '/accounts/profile/settings/membership/': {
    title: 'Membership',
    content: ({ member: { membership } }) =>
      `<p>${escaped(NAMES[membership.membershipType])}, ${escaped(membership.tier ?? 'classic')}. It renews on ${escaped(membership.expiryDate ?? 'payment')}.</p>${closeButton()}`,
  },
  '/accounts/profile/housesitter/': {
    title: 'Edit profile',
    content: (visit) =>
      form('/accounts/profile/housesitter/', introductionFields(ownProfile(visit))) + closeButton(UNSAVED),
  },
  '/accounts/profile/homeowner/:listingId/': {
    title: 'Edit listing',
    content: (visit) => {
      const listing = ownListing(visit);
      return (
        form(`/accounts/profile/homeowner/${listing.id}/`, introductionFields(listing)) + closeButton(UNSAVED)
      );
    },
  },
  '/accounts/profile/dashboard/': { title: 'Dashboard', content: dashboard },
  '/accounts/profile/listing/:listingId/manual/_/homeowner/welcome/': {
    title: 'Welcome guide',
    content: (visit) => guideForm(ownListing(visit)) + closeButton(UNSAVED),
  },
  '/accounts/profile/listing/:listingId/manual/:assignmentId/homeowner/calendar/': {
    title: 'Reminders',
    content: placeholder('Reminders for the sitter.'),
  },
  '/accounts/profile/listing/:listingId/manual/:assignmentId/housesitter/calendar/': {
    title: 'Reminders',
    content: placeholder('What to do on which day.'),
  },
  '/user/verifications/': { title: 'Verifications', content: placeholder('Identity and background checks.') },
};

const OPEN_PAGES: Record<string, { title: string; sentence: string }> = {
  '/terms-and-conditions/': { title: 'Terms and conditions', sentence: 'Be kind to homes, pets and people.' },
  '/privacy-policy/': {
    title: 'Privacy policy',
    sentence: 'What happens in the sandbox stays in the sandbox.',
  },
  '/how-it-works/find-a-sitter': {
    title: 'Find a sitter',
    sentence: 'Add your dates, read, choose, travel.',
  },
  '/how-it-works/find-a-house-sit': { title: 'Find a house sit', sentence: 'Search, apply, pack, stroke.' },
  '/hc/en-gb': { title: 'Help and support', sentence: 'Answers to questions that many members ask.' },
  '/community/': { title: 'Community forum', sentence: 'Members talk to members here.' },
  '/in/:id': { title: 'Profile on a business network', sentence: 'A linked profile of a sitter.' },
  '/users/show/:id': { title: 'Profile on a travel site', sentence: 'A linked profile of a sitter.' },
};

/** One year from today, also for a membership that still runs. */
const pay = (marketplace: Marketplace, member: Member, planId: number): void => {
  const { currencyCode, promoCode } = member.incompletePlan ?? { ...member.membership, promoCode: undefined };
  const plan = findPlan(planId, currencyCode, promoCode);
  if (!plan) throw invalid('planId', 'Unknown plan.');
  member.membership = {
    ...plan,
    startDate: marketplace.clock.day(0),
    expiryDate: marketplace.clock.day(365),
    discount: Math.round(100 - (plan.price / plan.originalPrice) * 100),
    promoCode: promoCode ? { code: promoCode } : undefined,
    transactionId: `order-${marketplace.partId()}`,
    isOnFreeTrial: false,
    isAutorenewing: true,
  };
  member.incompletePlan = undefined;
  beginRecords(marketplace, member);
};

export const servePages = (server: FastifyInstance, grounds: { marketplace: Marketplace }) => {
  const visitOf = (request: FastifyRequest): Access => {
    const { marketplace } = grounds;
    const member = marketplace.sessions.memberOf(tokenOf(request.headers));
    if (!member) throw signedOut();
    return { marketplace, member, params: request.params as Record<string, string> };
  };

  for (const [path, { title, content }] of Object.entries(MEMBER_PAGES)) {
    const answer = (request: FastifyRequest) => {
      const visit = visitOf(request);
      return page({ title, content: content(visit), pass: visit.marketplace.pagePass(visit.member) });
    };
    for (const url of path.endsWith('/') ? [path] : [path, `${path}/`]) {
      server.get(url, (request, reply) => reply.type('text/html').send(answer(request)));
    }
  }
  for (const [path, { title, sentence }] of Object.entries(OPEN_PAGES)) {
    server.get(path, (_request, reply) =>
      reply.type('text/html').send(page({ title, content: placeholder(sentence)() })),
    );
  }

  /** Changes that a member's own page sends back. */
  const change = (path: string, make: (visit: Access, body: unknown) => void) => {
    server.post(path, ({ params, body }) => {
      const { marketplace } = grounds;
      const member = marketplace.members.find(marketplace.pagePasses.get(read(body, { pass: text }).pass));
      if (!member) throw signedOut();
      make({ marketplace, member, params: params as Record<string, string> }, body);
      return {};
    });
  };
  const introduction = (body: unknown) => read(body, { title: text, introduction: text });

  change('/accounts/explore-plans/payment/', ({ marketplace, member }, body) =>
    pay(marketplace, member, read(body, { planId: number }).planId),
  );
  change('/accounts/profile/housesitter/', (visit, body) => {
    Object.assign(ownProfile(visit), introduction(body), { isPartiallyFilled: false, isIncomplete: false });
  });
  change('/accounts/profile/dashboard/availability/', (visit, body) => {
    const dates = read(body, { startDate: day, endDate: day });
    if (dates.endDate < dates.startDate) throw invalid('endDate', 'The end cannot be before the start.');
    ownProfile(visit).availabilities.push({ id: visit.marketplace.partId(), ...dates, isAvailable: true });
  });
  change('/accounts/profile/homeowner/:listingId/', (visit, body) => {
    Object.assign(ownListing(visit), introduction(body), { isIncomplete: false });
  });
  change('/accounts/profile/listing/:listingId/manual/_/homeowner/welcome/', (visit, body) => {
    const listing = ownListing(visit);
    listing.welcomeGuide ??= emptyGuide();
    Object.assign(listing.welcomeGuide.homeDetails, read(body, { address: text, houseRules: text }));
  });
};
