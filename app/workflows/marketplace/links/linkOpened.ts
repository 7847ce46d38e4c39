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
import { mayLeadMember } from '../mayLeadMember';

const { app } = actions;

type OnTop = SceneRoute | null;

function removeURLFromAppConfig() {
  AppConfig.launchOptions = { ...AppConfig.launchOptions, linkingUrl: null };
}

const open = (target: SceneTarget) => put(app.navigation.modalNavigate(target));

const isShowing = (onTop: OnTop, scene: SceneTarget['scene'], id?: string) =>
  onTop?.routeName === scene && onTop.params.id === id;

function* completeMembership(promoCode: string | undefined, onTop: OnTop) {
  if (promoCode) {
    const { currencyCode } = yield* select(selectors.getAccountIncompleteMembershipPlan);
    yield* perform(app.account.applyPromoCode({ data: { promoCode, currencyCode }, navigateBack: false }));
  }
  const { isPartialMember } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  if (!isPartialMember || isShowing(onTop, 'AccountAllMembershipPlans')) return;
  // The code took its time.
  if (yield* mayLeadMember(onTop)) yield* open({ scene: 'AccountAllMembershipPlans' });
}

function* openListing(id: string | undefined, onTop: OnTop) {
  if (!id || isShowing(onTop, 'SitterOwnerListing', id)) return;
  yield* loadSearchListing(id);
  yield* open({ scene: 'SitterOwnerListing', params: { id } });
}

function* openProfile(id: string | undefined, onTop: OnTop) {
  if (!id || isShowing(onTop, 'OwnerSitterProfile', id)) return;
  yield* open({ scene: 'OwnerSitterProfile', params: { id } });
}

const FOLLOW = {
  ACCOUNT_COMPLETE_PROFILE: completeMembership,
  LISTING: openListing,
  HOUSE_AND_PET_SITTERS: openProfile,
} satisfies Record<DeepLink['kind'], unknown>;

function* isReadyFor({ calledFromHandler }: OpenedLink) {
  const hasFlowStarted = yield* select((state) =>
    selectors.app.didActionEnd(state, actionsSettings.app.startFlow),
  );
  if (calledFromHandler && !hasFlowStarted) return false;
  return (yield* isUserAuthenticated()) && (yield* mayLeadMember());
}

/** A link that comes too early stays in the launch options, from where `startFlow` hands it over again. */
export function* linkOpened(action: AppAction<OpenedLink>) {
  const link = readDeepLink(action.data.url ?? '');
  if (link && (yield* isReadyFor(action.data))) {
    // Whatever comes of it: handed over again, its code would be applied twice, or for the next member.
    removeURLFromAppConfig();
    const onTop = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
    yield* FOLLOW[link.kind](link.identifier, onTop);
  }
}
