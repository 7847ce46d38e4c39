import { put, select } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import type { OpenedLink } from '../../../actions/app/linking';
import { perform } from '../../../actions/requests/perform';
import { AppConfig } from '../../../config/AppConfig';
import { type DeepLink, readDeepLink } from '../../../model/deepLinks';
import { getMembershipType } from '../../../model/membership';
import { getLastRouteInActiveFlowScene, type SceneRoute } from '../../../model/navigation/navigationState';
import type { SceneTarget } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { isUserAuthenticated } from '../../session/isUserAuthenticated';
import { loadSearchListing } from '../loadSearchListing';
import { mayNavigate } from '../mayNavigate';

const { app } = actions;

type TopRoute = SceneRoute | null;

function removeURLFromAppConfig() {
  AppConfig.launchOptions = { ...AppConfig.launchOptions, linkingUrl: null };
}

const open = (target: SceneTarget) => put(app.navigation.modalNavigate(target));

const isShowing = (topRoute: TopRoute, scene: SceneTarget['scene'], id?: string) =>
  topRoute?.routeName === scene && topRoute.params.id === id;

function* completeMembership(promoCode: string | undefined, topRoute: TopRoute) {
  if (promoCode) {
    const { currencyCode } = yield* select(selectors.getAccountIncompleteMembershipPlan);
    yield* perform(app.account.applyPromoCode({ data: { promoCode, currencyCode }, navigateBack: false }));
  }
  const { isPartialMember } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  if (!isPartialMember || isShowing(topRoute, 'AccountAllMembershipPlans')) return;
  // Applying the promo code takes a while, and the member may have gone to another page since.
  if (yield* mayNavigate(topRoute)) yield* open({ scene: 'AccountAllMembershipPlans' });
}

function* openListing(id: string | undefined, topRoute: TopRoute) {
  if (!id || isShowing(topRoute, 'SitterOwnerListing', id)) return;
  yield* loadSearchListing(id);
  yield* open({ scene: 'SitterOwnerListing', params: { id } });
}

function* openProfile(id: string | undefined, topRoute: TopRoute) {
  if (!id || isShowing(topRoute, 'OwnerSitterProfile', id)) return;
  yield* open({ scene: 'OwnerSitterProfile', params: { id } });
}

const LINK_HANDLERS = {
  ACCOUNT_COMPLETE_PROFILE: completeMembership,
  LISTING: openListing,
  HOUSE_AND_PET_SITTERS: openProfile,
} satisfies Record<DeepLink['kind'], unknown>;

/**
 * A link that the phone has just opened (`calledFromHandler`) must wait until `startFlow` has ended. `startFlow` itself
 * dispatches links without that flag.
 */
function* isReadyFor({ calledFromHandler }: OpenedLink) {
  const hasFlowStarted = yield* select((state) =>
    selectors.app.didActionEnd(state, actionsSettings.app.startFlow),
  );
  if (calledFromHandler && !hasFlowStarted) return false;
  return (yield* isUserAuthenticated()) && (yield* mayNavigate());
}

/**
 * Follows a link. If the member's flow hasn't started yet, the link stays in the launch options, and `startFlow`
 * dispatches it again.
 */
export function* linkOpened(action: AppAction<OpenedLink>) {
  const link = readDeepLink(action.data.url ?? '');
  if (link && (yield* isReadyFor(action.data))) {
    // Remove the link from the launch options even if it opens nothing. Otherwise it would be followed again, and its
    // promo code applied a second time, or for the next member.
    removeURLFromAppConfig();
    const topRoute = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
    yield* LINK_HANDLERS[link.kind](link.identifier, topRoute);
  }
}
