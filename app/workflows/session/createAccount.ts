import { put, select } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import type { ApiDone, AppAction } from '../../actions/actionTypes';
import { showPopup, showToast, track } from '../../actions/everyday';
import { perform } from '../../actions/requests/perform';
import { isSuccess } from '../../actions/requests/request';
import { isTurnedDown, isUnclear } from '../../actions/requests/verdict';
import { AppConfig } from '../../config/AppConfig';
import { EVENT_TYPES } from '../../model/analytics/events';
import type { MembershipType } from '../../model/enums';
import { plansQuery } from '../../model/plansQuery';
import type { RegistrationMethod } from '../../model/registrationMethods';
import type { AppleCredential } from '../../platform/appleSignIn/types';
import type { GoogleUser } from '../../platform/googleSignIn/types';
import { selectors } from '../../selectors/selectors';
import type { FacebookRegistration } from '../../store/app/clientState';
import { availableCurrencies, countryISOToCurrency, defaultCountryISO } from '../../texts/currencies';
import { texts } from '../../texts/texts';
import { reasonOf, sayRefusal, wordsFor } from '../changes/refusals';
import { done } from '../taskActions';
import { awaitExtras } from './awaitExtras';
import { requestAccount } from './requestAccount';

/** What the registration scenes gather: each method brings its own part. */
interface Registration {
  method?: RegistrationMethod;
  membershipType: MembershipType;
  /** Whether the privacy policy was accepted. */
  policyAgreement: boolean;
  name?: string;
  email?: string;
  password?: string;
  appleAuthRequestResponse?: AppleCredential;
  googleSignInRequestResponse?: { idToken: string | null; user: GoogleUser };
}

interface NewAccount {
  /** The new account's settings; its e-mail address is told beside them as well. */
  settings: { email?: string | null; [field: string]: unknown };
  /** What proves who the member is, when they register through a provider. */
  proof?: object;
  /** With what they then sign in, where that is more than the proof. */
  credentials?: object;
}

const newAccounts: Record<
  RegistrationMethod,
  (given: Registration, facebook: FacebookRegistration) => NewAccount
> = {
  email: ({ name, email, password }) => ({
    settings: { firstName: name, email, password },
    credentials: { username: email, password },
  }),
  facebook: (_given, { userId, accessToken, email, facebookUserId, firstName, lastName }) => ({
    settings: { email, facebookUserId, firstName, lastName },
    proof: { userId, accessToken },
    credentials: { userId, accessToken, email },
  }),
  apple: ({ appleAuthRequestResponse: apple }) => ({
    settings: { email: apple?.email, firstName: apple?.fullName?.givenName },
    proof: {
      clientId: AppConfig.appleClientId,
      authorizationCode: apple?.authorizationCode,
      identityToken: apple?.identityToken,
    },
  }),
  google: ({ googleSignInRequestResponse: google }) => ({
    settings: {
      email: google?.user.email,
      firstName: google?.user.givenName,
      lastName: google?.user.familyName,
    },
    proof: { credential: google?.idToken },
  }),
};

const events = {
  email: EVENT_TYPES.REGISTERED_WITH_EMAIL,
  facebook: EVENT_TYPES.REGISTERED_WITH_FACEBOOK,
  apple: EVENT_TYPES.REGISTERED_WITH_APPLE,
  google: EVENT_TYPES.REGISTERED_WITH_GOOGLE,
} as const;

const { registerError } = texts.popup;

/** That of the phone's region, when memberships are sold in it. */
export function chooseCurrency(region: string | undefined) {
  const code = countryISOToCurrency[region ?? '']?.code;
  const isSold = availableCurrencies.some(({ currencyCode }) => currencyCode === code);
  return isSold ? code : countryISOToCurrency[defaultCountryISO]?.code;
}

/** The addresses of registrations that have led nobody in yet, and whether the server has confirmed them. */
const unfinished = new Map<unknown, boolean>();

/** A validation has failed only where the server says so. */
function* tellNotRegistered(created: ApiDone | null) {
  if (!created?.statusCode) yield* put(showToast(texts.error.notLoaded));
  else if (!isTurnedDown(created)) yield* sayRefusal(created);
  else {
    const message = wordsFor(reasonOf(created)) ?? registerError.messageGeneric;
    yield* put(showPopup({ title: registerError.title, message }));
  }
}

/**
 * The plan tells the marketplace what kind of member this is, so it is asked for once more when the page before has got
 * none. Without an answer the account begins without it.
 */
function* findPlan(membershipType: MembershipType, currencyCode?: string) {
  const held = yield* select(selectors.getPlan, membershipType, 12);
  if (held.id) return held;
  const filters = plansQuery(currencyCode);
  yield* awaitExtras(actions.api.plans.load({ filters, forceReload: true, suppressError: true }));
  return yield* select(selectors.getPlan, membershipType, 12);
}

/** Registers a new member and signs them in. */
export function* createAccount(action: AppAction) {
  // The DONE repeats what was given, and no one needs the password from it.
  const { password, ...given } = action.data;
  const registration = { ...given, password } as Registration;
  const { method = 'email', membershipType, policyAgreement } = registration;

  const currencyCode = chooseCurrency(texts.systemRegion);
  const plan = yield* findPlan(membershipType, currencyCode);
  const facebook = yield* select(selectors.app.getFacebookRegistrationData);
  const { settings: ofMember, proof, credentials = proof } = newAccounts[method](registration, facebook);

  const created = yield* requestAccount(
    actions.api.account.create({
      data: {
        ...proof,
        email: ofMember.email,
        membershipPlan: { membershipPlanId: plan.id, currencyCode },
        settings: { ...ofMember, hasAcceptedPrivacyPolicy: policyAgreement },
      },
      filters: { signupOrigin: 'app', method },
      suppressError: true,
    }),
  );
  const isCreated = isSuccess(created);
  const wasConfirmed = unfinished.get(ofMember.email) === true;
  if (isCreated || (isUnclear(created ?? {}) && !wasConfirmed)) unfinished.set(ofMember.email, isCreated);

  // Without a clear answer only a sign-in can tell whether the account is there.
  const mayExist = unfinished.has(ofMember.email);
  const filters = method === 'email' ? undefined : { method };
  const signIn = actions.app.authenticate({ data: credentials, filters, suppressError: !isCreated });
  const entry = mayExist ? yield* perform(signIn) : null;
  if (!isCreated && entry?.isSignedIn === undefined) {
    // That the address is taken may speak of the member's own account, until a sign-in is turned down.
    yield* tellNotRegistered(entry && !entry.isTurnedDown ? null : created);
    yield* put(done({ ...action, data: given }));
    return;
  }
  if (entry?.isSignedIn) unfinished.delete(ofMember.email);

  yield* put(actions.api.plans.load({ filters: plansQuery(currencyCode, plan.promoCode?.code) }));
  if (!wasConfirmed) yield* put(track(events[method], { currencyCode, membershipType }));
  yield* put(done({ ...action, data: given }, { status: actionsSettings.app.createAccount.SUCCESS }));
}
