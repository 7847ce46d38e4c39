import { all, call, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { track } from '../../actions/everyday';
import { invalidateLoads } from '../../actions/requests/invalidation';
import { isSuccess } from '../../actions/requests/request';
import { isRejected } from '../../actions/requests/statusCodes';
import { AppConfig } from '../../config/AppConfig';
import { EVENT_TYPES } from '../../model/analytics/events';
import { getMembershipType } from '../../model/membership';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../model/notifications';
import { plansQuery } from '../../model/plansQuery';
import type { MembershipPlan } from '../../model/records/account';
import { crashReporter } from '../../platform/crashReporter';
import { device } from '../../platform/device';
import { selectors } from '../../selectors/selectors';
import { identifyUser } from '../analytics/identifyUser';
import { attempt } from '../attempt';
import { type AgreementPage, getAgreements, startMemberFlow } from './agreements';
import { loadWithTimeout } from './loadWithTimeout';
import { requestAccount } from './requestAccount';

const { api, app } = actions;

/** Opens an agreement page. The sign-up flow has the same pages, so a member who comes from there stays in it. */
export function* askForAgreement(
  scene: AgreementPage,
  { membershipType }: MembershipPlan,
  isInSignUp = false,
) {
  if (!isInSignUp) yield* put(app.startFlow({ flow: AVAILABLE_FLOWS.POLICIES_AGREEMENTS }));
  yield* put(app.navigation.navigate({ scene, params: { membershipType } }));
}

/**
 * Registers the member with the crash reporter, the server and the analytics service. If one of these fails, the member
 * must still get in.
 */
function* identifyToServices(userId: number | undefined) {
  yield* attempt(() => crashReporter.setUser({ id: String(userId) }));
  // While a staff member works as a customer, nothing is registered in the customer's name.
  if (yield* select(selectors.app.getOriginAuthenticationToken)) return;
  const { version, platformOS } = AppConfig;
  yield* attempt(function* () {
    const deviceId = yield* call(device.getUniqueId);
    yield* put(
      api.account.updateApp({ data: { userId, deviceId, appVersion: version, deviceType: platformOS } }),
    );
  });
  yield* attempt(identifyUser);
}

/** Loads what the first screens show, and waits some seconds for the most important replies. */
export function* preload(plan: MembershipPlan) {
  const { isOwner, isSitter } = getMembershipType(plan);
  const awaited = [api.notifications.load({ filters: NOTIFICATIONS_PAGE_FILTERS, forceReload: true })];
  if (isSitter) {
    awaited.push(api.sitter.loadProfile());
    yield* put(api.sitter.loadFavourites());
    yield* put(api.sitter.loadConfirmedAssignments());
  }
  if (isOwner) {
    awaited.push(api.owner.loadListings());
    yield* put(api.owner.loadFavourites());
  }
  yield* loadWithTimeout(...awaited);
}

/**
 * Loads the account of a member with a valid session and opens their first screen, both at the start of the app and
 * after a sign-in. Returns "entered" if their flow has opened, "needsAgreement" if an agreement page has, "rejected" if
 * the server has rejected the load of the account, and "noReply" if that has failed otherwise.
 */
export function* enterApp({ isInSignUp }: { isInSignUp: boolean }) {
  // The app got no updates while nobody was signed in, so all loads from before that count as stale.
  if (isInSignUp) invalidateLoads('other');
  const account = yield* requestAccount(api.account.load({ forceReload: true, suppressError: true }));
  if (!isSuccess(account)) return isRejected(account ?? {}) ? 'rejected' : 'noReply';

  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, unansweredPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  const [firstPage] = unansweredPages;
  if (phase === 'partial') {
    const { currencyCode, promoCode } = yield* select(selectors.getAccountIncompleteMembershipPlan);
    yield* put(api.plans.load({ filters: plansQuery(currencyCode, promoCode?.code) }));
  }
  if (firstPage) yield* askForAgreement(firstPage, plan, isInSignUp);

  // In parallel, because on a mobile connection each further round trip takes longer than the rest of the start.
  yield* all([
    call(identifyToServices, account.data?.id),
    ...(phase === 'partial' ? [] : [call(preload, plan)]),
  ]);
  if (firstPage) return 'needsAgreement' as const;

  yield* put(startMemberFlow(phase));
  yield* put(app.settings.incrementUserAuthenticatedCount());
  yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_EMAIL));
  return 'entered' as const;
}
