import { put, select } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import type { ApiDone, AppAction } from '../../actions/actionTypes';
import { showPopup, showToast, track } from '../../actions/everyday';
import { perform } from '../../actions/requests/perform';
import { isSuccess } from '../../actions/requests/request';
import { isRejected, mayHaveTakenEffect } from '../../actions/requests/statusCodes';
import { EVENT_TYPES, type EventType } from '../../model/analytics/events';
import type { MembershipType } from '../../model/enums';
import { plansQuery } from '../../model/plansQuery';
import type {
  Credentials,
  ProviderResults,
  Registration,
  RegistrationForm,
  RegistrationMethod,
} from '../../model/registrationMethods';
import { selectors } from '../../selectors/selectors';
import type { FacebookRegistration } from '../../store/app/clientState';
import { availableCurrencies, countryISOToCurrency, defaultCountryISO } from '../../texts/currencies';
import { texts } from '../../texts/texts';
import { getErrorReason, showErrorToast, textForCode } from '../changes/errorReplies';
import { taskDone } from '../taskActions';
import { loadWithTimeout } from './loadWithTimeout';
import { newAppleAccount } from './providers/apple';
import { newFacebookAccount } from './providers/facebook';
import { newGoogleAccount } from './providers/google';
import { requestAccount } from './requestAccount';

interface NewAccount {
  /** The new account's settings; its e-mail address is told beside them as well. */
  settings: { email?: string | null; [field: string]: unknown };
  /** What proves who the member is, when they register through a provider. */
  proof?: object;
  /** With what they then sign in. */
  credentials: Credentials[RegistrationMethod];
  event: EventType;
}

const newAccounts: {
  [By in RegistrationMethod]: (
    given: RegistrationForm & ProviderResults[By],
    facebook: FacebookRegistration,
  ) => NewAccount;
} = {
  email: ({ name, email = '', password = '' }) => ({
    settings: { firstName: name, email, password },
    credentials: { username: email, password },
    event: EVENT_TYPES.REGISTERED_WITH_EMAIL,
  }),
  facebook: (_given, facebook) => newFacebookAccount(facebook),
  apple: ({ appleAuthRequestResponse }) => newAppleAccount(appleAuthRequestResponse),
  google: ({ googleSignInRequestResponse }) => newGoogleAccount(googleSignInRequestResponse),
};

const { registerError } = texts.popup;

/** That of the phone's region, when memberships are sold in it. */
export function chooseCurrency(region: string | undefined) {
  const code = countryISOToCurrency[region ?? '']?.code;
  const isSold = availableCurrencies.some(({ currencyCode }) => currencyCode === code);
  return isSold ? code : countryISOToCurrency[defaultCountryISO]?.code;
}

/** The addresses of registrations that have led nobody in yet, and whether the server has confirmed them. */
const unfinishedRegistrations = new Map<unknown, boolean>();

/** A validation has failed only where the server says so. */
function* showRegistrationError(created: ApiDone | null) {
  if (!created?.statusCode) yield* put(showToast(texts.error.notLoaded));
  else if (!isRejected(created)) yield* showErrorToast(created);
  else {
    const message = textForCode(getErrorReason(created)) ?? registerError.messageGeneric;
    yield* put(showPopup({ title: registerError.title, message }));
  }
}

/**
 * The plan tells the marketplace what kind of member this is, so it is asked for once more when the page before has got
 * none. Without an answer the account begins without it.
 */
function* findPlan(membershipType: MembershipType | undefined, currencyCode?: string) {
  const stored = yield* select(selectors.getPlan, membershipType, 12);
  if (stored.id) return stored;
  const filters = plansQuery(currencyCode);
  yield* loadWithTimeout(actions.api.plans.load({ filters, forceReload: true, suppressError: true }));
  return yield* select(selectors.getPlan, membershipType, 12);
}

/** Registers a new member and signs them in. */
export function* createAccount(action: AppAction<Registration>) {
  // The DONE repeats what was given, and no one needs the password from it.
  const { password: _, ...registration } = action.data;
  const { method = 'email', membershipType, policyAgreement } = registration;

  const currencyCode = chooseCurrency(texts.systemRegion);
  const plan = yield* findPlan(membershipType, currencyCode);
  const facebook = yield* select(selectors.app.getFacebookRegistrationData);
  // The type of the data sees to it that each method comes with its own answer.
  const account = newAccounts[method](action.data as never, facebook);
  const { settings: memberSettings, proof, credentials, event } = account;

  const created = yield* requestAccount(
    actions.api.account.create({
      data: {
        ...proof,
        email: memberSettings.email,
        membershipPlan: { membershipPlanId: plan.id, currencyCode },
        settings: { ...memberSettings, hasAcceptedPrivacyPolicy: policyAgreement },
      },
      filters: { signupOrigin: 'app', method },
      suppressError: true,
    }),
  );
  const isCreated = isSuccess(created);
  const wasConfirmed = unfinishedRegistrations.get(memberSettings.email) === true;
  if (isCreated || (mayHaveTakenEffect(created ?? {}) && !wasConfirmed))
    unfinishedRegistrations.set(memberSettings.email, isCreated);

  // Without a clear answer only a sign-in can tell whether the account is there.
  const mayExist = unfinishedRegistrations.has(memberSettings.email);
  const filters = method === 'email' ? undefined : { method };
  const signIn = actions.app.authenticate({ data: credentials, filters, suppressError: !isCreated });
  const signInDone = mayExist ? yield* perform(signIn) : null;
  if (!isCreated && signInDone?.isSignedIn === undefined) {
    // That the address is taken may speak of the member's own account, until a sign-in is turned down.
    yield* showRegistrationError(signInDone && !signInDone.isRejected ? null : created);
    yield* put(taskDone({ ...action, data: registration }));
    return;
  }
  if (signInDone?.isSignedIn) unfinishedRegistrations.delete(memberSettings.email);

  yield* put(actions.api.plans.load({ filters: plansQuery(currencyCode, plan.promoCode?.code) }));
  if (!wasConfirmed) yield* put(track(event, { currencyCode, membershipType }));
  yield* put(
    taskDone({ ...action, data: registration }, { status: actionsSettings.app.createAccount.SUCCESS }),
  );
}
