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

/** Opens the page; the sign-up flow holds the same pages, so a member who comes from there stays in it. */
export function* askForAgreement(
  scene: AgreementPage,
  { membershipType }: MembershipPlan,
  isInSignUp = false,
) {
  if (!isInSignUp) yield* put(app.startFlow({ flow: AVAILABLE_FLOWS.POLICIES_AGREEMENTS }));
  yield* put(app.navigation.navigate({ scene, params: { membershipType } }));
}

/** Tells the outside services and the server who uses this phone. None of them may keep a member out. */
function* identifyToServices(userId: number | undefined) {
  yield* attempt(() => crashReporter.setUser({ id: String(userId) }));
  // A staff member who works as a customer leaves no trace in the customer's name.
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

/** What the first screens show is there when they open. */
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
 * Brings a member with a good session to their first screen: the same after a start and after a sign-in. Tells how far
 * they came: into their flow, to a page that asks for an agreement, or nowhere, as the server refused the account or
 * gave no answer.
 */
export function* enterApp({ isInSignUp }: { isInSignUp: boolean }) {
  // Whoever is without a session hears of nothing.
  if (isInSignUp) invalidateLoads();
  const account = yield* requestAccount(api.account.load({ forceReload: true, suppressError: true }));
  if (!isSuccess(account)) return isRejected(account ?? {}) ? 'rejected' : 'noReply';

  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, openPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  const [firstPage] = openPages;
  if (phase === 'partial') {
    const { currencyCode, promoCode } = yield* select(selectors.getAccountIncompleteMembershipPlan);
    yield* put(api.plans.load({ filters: plansQuery(currencyCode, promoCode?.code) }));
  }
  if (firstPage) yield* askForAgreement(firstPage, plan, isInSignUp);

  // Side by side: on a phone's line each answer that is waited for costs more than all the rest of a start.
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
