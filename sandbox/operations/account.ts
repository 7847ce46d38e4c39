/*
 * Answers the requests about accounts: registration, settings, password, membership plan, devices,
 * subscriptions and the price list. Each handler first reads its input through a set of field
 * readers, then checks it against the marketplace, and only then changes the member, so a rejected
 * request leaves the records as they were. Changes are made directly on the member object, and
 * most replies are built from it afterwards by the view functions. A chosen plan is kept in
 * `incompletePlan`, apart from the membership that has been paid for.
 */
import type { RegistrationMethod } from '../../app/model/registrationMethods';
import { entry } from '../marketplace/entry';
import { newMember } from '../marketplace/newMember';
import { createMissingRecords } from '../marketplace/newRecords';
import { findPlan, PROMO_CODES, planOf, plansIn } from '../marketplace/plans';
import type { IncompletePlan, Member, Settings } from '../marketplace/records';
import { ErrorReply, invalid } from '../server/errorReply';
import {
  currency,
  email,
  flag,
  isRecord,
  listOf,
  number,
  optional,
  read,
  record,
  text,
  textOrEmpty,
} from '../server/input';
import { type MemberCall, open, signedIn } from '../server/operation';
import { accountOf, incompletePlanOf, membershipOf, settingsOf } from '../views/account';
import { isProvider, readProviderEmail } from './providerToken';
import { flags } from './wholeRecords';

/**
 * The shortest length that is accepted: seven characters pass, six don't.
 */
const PASSWORD_LENGTH = 7;

/**
 * Returns the password so that the check can stand inside an assignment, which then doesn't happen
 * if it throws. `field` is the input field that the error names, and it differs between
 * registration and a change of password.
 */
const newPassword = (field: string, given: string): string => {
  if (given.length < PASSWORD_LENGTH) throw invalid(field, 'This password is too short.');
  return given;
};

/**
 * Endings of the error code for an address that is already taken, by the method of the new
 * attempt. Apple shares the ending of e-mail. `satisfies` demands an entry for each registration
 * method.
 */
const alreadyCreated = {
  email: 'Email',
  facebook: 'Facebook',
  google: 'Google',
  apple: 'Email',
} satisfies Record<RegistrationMethod, string>;

/** Only optional fields can be emptied. */
const settingsFields = {
  firstName: text,
  lastName: textOrEmpty,
  email,
  phone: textOrEmpty,
  alerts: text,
  canContactPhone: flag,
  hasAcceptedPrivacyPolicy: flag,
  hasAcceptedTnc: flag,
  hasAcceptedCodeOfConduct: flag,
  hasAcceptedMarketingComms: flag,
  country: text,
};

const changedSettings = (body: unknown): Partial<Settings> => {
  if (!isRecord(body)) return read(body, {});
  // Keeps the readers of the fields that were sent, so an update can be partial. For { phone: '' }
  // only `phone` is read and emptied, and the other settings stay out of the result.
  const sent = Object.fromEntries(Object.entries(settingsFields).filter(([name]) => name in body));
  const changes = read(body, sent) as Partial<Settings>;
  // The reader accepts any text here, so the three choices of the type are enforced by hand.
  if (changes.alerts && !['daily', 'real', 'none'].includes(changes.alerts)) {
    throw invalid('alerts', `"${changes.alerts}" is not a valid choice.`);
  }
  return changes;
};

const promoCode = (code: string | undefined): string | undefined => {
  if (code === undefined) return undefined;
  // Members type codes by hand: " paws25 " becomes "PAWS25", which is also the form that gets
  // stored.
  const known = code.trim().toUpperCase();
  if (!entry(PROMO_CODES, known)) throw invalid('promoCode', 'This promo code is not valid.');
  return known;
};

const chosenPlan = (member: Member, body: unknown): IncompletePlan => {
  const given = read(body, {
    membershipPlanId: optional(number),
    currencyCode: optional(currency),
    promoCode: optional(text),
  });
  const before = member.incompletePlan;
  // Each field falls back separately to the earlier choice, and the plan and currency then to the
  // current membership. A request with only a promo code therefore keeps the plan chosen before.
  // Leaving the code out keeps the earlier code.
  const plan: IncompletePlan = {
    membershipPlanId: given.membershipPlanId ?? before?.membershipPlanId ?? member.membership.id,
    currencyCode: given.currencyCode ?? before?.currencyCode ?? member.membership.currencyCode,
    promoCode: promoCode(given.promoCode) ?? before?.promoCode,
  };
  // The promo code isn't passed, because it changes a plan's price but not which ids exist.
  if (!findPlan(plan.membershipPlanId, plan.currencyCode)) throw invalid('membershipPlanId', 'Unknown plan.');
  return plan;
};

/** Without an earlier payment the chosen plan applies at once. Otherwise the paid plan stays until the next payment. */
const choosePlan = ({ marketplace, member, body }: MemberCall) => {
  // `chosenPlan` throws before the assignment, so an invalid choice leaves the earlier one in
  // place.
  member.incompletePlan = chosenPlan(member, body);
  const chosen = incompletePlanOf(member);
  // The expiry date is absent until the first payment. The plan is copied before
  // `createMissingRecords` runs, so that function sees the member with the new membership.
  if (!member.membership.expiryDate) {
    Object.assign(member.membership, chosen);
    createMissingRecords(marketplace, member);
  }
  return chosen;
};

export const accountOperations = [
  open('POST account/', ({ marketplace, body, query }) => {
    const given = read(body, { settings: record, membershipPlan: record });
    const method = query.get('method') ?? 'email';
    // A password is required only for registration by e-mail, since the other methods rely on a
    // provider's token.
    const settings = read(given.settings, {
      email,
      firstName: text,
      lastName: optional(text),
      password: method === 'email' ? text : optional(text),
      hasAcceptedPrivacyPolicy: flag,
    });
    const { membershipPlanId, currencyCode } = read(given.membershipPlan, {
      membershipPlanId: optional(number),
      currencyCode: currency,
    });
    if (method === 'email') newPassword('password', settings.password ?? '');
    else if (!isProvider(method)) throw invalid('method', `"${method}" is not a valid choice.`);
    else readProviderEmail(method, body, settings.email);
    if (marketplace.memberByEmail(settings.email)) {
      // For "google" the error is apiErrorAuthAccountAlreadyCreatedGoogle.
      const how = alreadyCreated[method as keyof typeof alreadyCreated];
      throw invalid('email', `apiErrorAuthAccountAlreadyCreated${how}`);
    }
    // Without a plan in the request the member may be an owner or a sitter, so they get a combined plan.
    const plan =
      membershipPlanId === undefined
        ? planOf('combined', 'basic', currencyCode)
        : findPlan(membershipPlanId, currencyCode);
    // Only an unknown id from the request ends here, as `planOf` throws by itself. Without an id,
    // pounds give plan 32 at 129.
    if (!plan) throw invalid('membershipPlanId', 'Unknown plan.');
    const member = newMember(marketplace, {
      ...plan,
      firstName: settings.firstName,
      email: settings.email,
      password: settings.password ?? '',
      settings: {
        lastName: settings.lastName ?? '',
        hasAcceptedPrivacyPolicy: settings.hasAcceptedPrivacyPolicy,
      },
      facebookUserId: method === 'facebook' ? read(body, { userId: text }).userId : undefined,
    });
    createMissingRecords(marketplace, member);
    return accountOf(marketplace, member);
  }),

  signedIn('GET account/', ({ marketplace, member }) => accountOf(marketplace, member)),

  signedIn('GET account/settings/', ({ member }) => settingsOf(member)),
  signedIn('PUT account/settings/', ({ marketplace, member, body }) => {
    const changes = changedSettings(body);
    const holder = changes.email === undefined ? undefined : marketplace.memberByEmail(changes.email);
    // Members may send their own address again; only another member's address is refused.
    if (holder && holder !== member) throw invalid('email', 'apiErrorAuthAccountAlreadyCreatedEmail');
    // Later sources win, so the lower-case address replaces the one in `changes`. Without an
    // address the last source is undefined, which Object.assign ignores.
    Object.assign(member.settings, changes, changes.email && { email: changes.email.toLowerCase() });
    return settingsOf(member);
  }),

  signedIn('PUT account/details/', ({ marketplace, member, body }) => {
    member.referAFriendCode = read(body, { referAFriendCode: text }).referAFriendCode;
    return accountOf(marketplace, member).details;
  }),

  signedIn('PUT account/settings/change-password/', ({ marketplace, member, body }) => {
    member.password = newPassword('newPassword', read(body, { newPassword: text }).newPassword);
    // Must come before `begin`, which writes this count into the token. Going from 0 to 1
    // invalidates the tokens that contain 0, and with the order reversed the new token would be
    // invalid as well.
    member.passwordChanges += 1;
    return marketplace.sessions.begin(member);
  }),

  /** The reply is the same for known and unknown addresses. Otherwise anybody could find out who is a member. */
  open('POST /api/v2/account/password-reset/', ({ body }) => {
    read(body, { email });
  }),

  signedIn('GET account/membership-plan/', ({ member }) => membershipOf(member)),
  signedIn('GET account/membership-plan/subscribed/', ({ member }) => membershipOf(member)),
  signedIn('GET account/membership-plan/incomplete/', ({ member }) => incompletePlanOf(member)),
  signedIn('POST account/membership-plan/incomplete/', choosePlan),
  signedIn('PUT account/membership-plan/incomplete/', choosePlan),

  signedIn('PUT account/app/', ({ member, body }) => {
    const device = read(body, { deviceId: text, deviceType: text, appVersion: optional(text) });
    // A device that registers again replaces its old entry and moves to the end, so each id occurs
    // once.
    member.devices = [...member.devices.filter(({ deviceId }) => deviceId !== device.deviceId), device];
  }),

  signedIn('GET account/notifications/subscriptions/', ({ member }) => member.subscriptions),
  signedIn('PUT account/notifications/subscriptions/', ({ member, body }) => {
    // The names come from the member's present subscriptions, and the result replaces the whole
    // object.
    member.subscriptions = read(body, flags(Object.keys(member.subscriptions)));
    return member.subscriptions;
  }),

  signedIn('GET account/card/', ({ marketplace, member }) => {
    if (!member.membership.expiryDate) throw new ErrorReply(404, { card: ['Not found.'] });
    // Counted from the marketplace's clock, so the card doesn't run out as time passes: in 2030 it
    // expires in 2032.
    return { expiryMonth: 11, expiryYear: marketplace.clock.now().getFullYear() + 2 };
  }),

  signedIn('POST account/refer-a-friend/email/', ({ marketplace, body }) => {
    const { emailAddresses } = read(body, { emailAddresses: listOf(email) });
    // One known address rejects the whole list.
    const known = emailAddresses.find((address) => marketplace.memberByEmail(address));
    if (known) throw invalid('emailAddresses', 'This person is already a member.');
  }),

  open('GET plans/', ({ query }) => {
    const tiers = query.getAll('tiers');
    const code = query.get('promo_code')?.toUpperCase();
    const promotion = entry(PROMO_CODES, code);
    // An empty currency also means pounds. With PAWS25 in USD, the homeowner's standard plan goes
    // from 119 to 169, then to 127 after the discount, and `promoCode.price` repeats that 127. An
    // unknown code isn't an error here: prices stay full and `promoCode` is left out.
    return plansIn(query.get('currency_code') || 'GBP', code)
      .filter(({ tier }) => tiers.length === 0 || tiers.includes(tier))
      .map((plan) => ({
        ...plan,
        ...(promotion && { promoCode: { code, ...promotion, price: plan.price } }),
      }));
  }),
];
