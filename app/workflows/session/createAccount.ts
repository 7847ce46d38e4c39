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
  /** The new account's settings. The request also has the e-mail address outside of them. */
  settings: { email?: string | null; [field: string]: unknown };
  /** The provider's proof of who the member is, if they register through one. */
  proof?: object;
  /** For the sign-in after the registration. */
  credentials: Credentials[RegistrationMethod];
  event: EventType;
}

const newAccounts: {
  [By in RegistrationMethod]: (
    form: RegistrationForm & ProviderResults[By],
    facebook: FacebookRegistration,
  ) => NewAccount;
} = {
  email: ({ name, email = '', password = '' }) => ({
    settings: { firstName: name, email, password },
    credentials: { username: email, password },
    event: EVENT_TYPES.REGISTERED_WITH_EMAIL,
  }),
  facebook: (_form, facebook) => newFacebookAccount(facebook),
  apple: ({ appleAuthRequestResponse }) => newAppleAccount(appleAuthRequestResponse),
  google: ({ googleSignInRequestResponse }) => newGoogleAccount(googleSignInRequestResponse),
};

const { registerError } = texts.popup;

/** The currency of the phone's region or, if memberships aren't sold in that, of the default country. */
export function chooseCurrency(region: string | undefined) {
  const code = countryISOToCurrency[region ?? '']?.code;
  const isSold = availableCurrencies.some(({ currencyCode }) => currencyCode === code);
  return isSold ? code : countryISOToCurrency[defaultCountryISO]?.code;
}

/**
 * The e-mail addresses of registrations that haven't led to a sign-in yet. The value says whether the server has
 * confirmed the new account.
 */
const unfinishedRegistrations = new Map<unknown, boolean>();

/** Shows why a registration has failed. Only a rejection means that something is wrong with the data. */
function* showRegistrationError(created: ApiDone | null) {
  if (!created?.statusCode) yield* put(showToast(texts.error.notLoaded));
  else if (!isRejected(created)) yield* showErrorToast(created);
  else {
    const message = textForCode(getErrorReason(created)) ?? registerError.messageGeneric;
    yield* put(showPopup({ title: registerError.title, message }));
  }
}

/**
 * Finds the plan that tells the server whether the new member is an owner, a sitter or both. If the page before
 * couldn't load the plans, they are requested once more. If that fails too, the account is created without a plan.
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
  // The DONE repeats the registration, so the password must be removed from it.
  const { password: _, ...registration } = action.data;
  const { method = 'email', membershipType, policyAgreement } = registration;

  const currencyCode = chooseCurrency(texts.systemRegion);
  const plan = yield* findPlan(membershipType, currencyCode);
  const facebook = yield* select(selectors.app.getFacebookRegistrationData);
  // The type `Registration` ensures that the data fits its method.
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

  // If the reply was lost, only a sign-in can show whether the account exists.
  const mayExist = unfinishedRegistrations.has(memberSettings.email);
  const filters = method === 'email' ? undefined : { method };
  const signIn = actions.app.authenticate({ data: credentials, filters, suppressError: !isCreated });
  const signInDone = mayExist ? yield* perform(signIn) : null;
  if (!isCreated && signInDone?.isSignedIn === undefined) {
    // "Address taken" may refer to the account that an earlier attempt has created. So it is shown only if the sign-in
    // was rejected as well.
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
