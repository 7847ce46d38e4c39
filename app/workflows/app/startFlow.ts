import { call, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AppConfig } from '../../config/AppConfig';
import { getMembershipType } from '../../model/membership';
import { AGREEMENT_PAGES, AVAILABLE_FLOWS, type FlowName } from '../../model/navigation/flows';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { Push } from '../../model/notifications';
import { selectors } from '../../selectors/selectors';
import { checkForPermissions } from './checkForPermissions';

const { app } = actions;

const {
  INITIALIZING,
  SIGN_UP,
  APP_SITTER_ROOT,
  APP_SITTER_EXPIRED_ROOT,
  APP_OWNER_COMBINED_ROOT,
  APP_PARTIAL,
  UPGRADE,
  POLICIES_AGREEMENTS,
  MARKETING_AGREEMENT,
  MAINTENANCE_MODE,
} = AVAILABLE_FLOWS;

/**
 * A notification that has launched the app waits until the member has answered the agreements. One of this type doesn't wait,
 * because it opens nothing.
 */
const APP_UPDATE = 'system-appupdate';

function* getActiveFlow() {
  return getActiveFlowRoot(yield* select(selectors.app.getNavigation)).flowSceneName;
}

/** Follows the link that launched the app, or that was tapped before the member's flow had started. */
function* handleAppLinking() {
  const url = AppConfig.launchOptions?.linkingUrl;
  if (!url) return;
  AppConfig.launchOptions = { ...AppConfig.launchOptions, linkingUrl: null };
  yield* put(app.linking.linkOpened({ data: { url } }));
}

/** Handles the notification that launched the app, once. With `types`, only if it has one of these types. */
export function* acknowledgeNotification(types?: readonly string[]) {
  const { payload, customKeys, state } = (AppConfig.launchOptions ?? {}) as Push;
  const notification = payload ?? customKeys;
  if (!notification || (types && !types.includes(String(notification.type)))) return;
  AppConfig.launchOptions = null;
  yield* put(
    app.notifications.notificationReceived({
      data: payload
        ? {
            state,
            body: { ...payload.body },
            type: payload.type,
            userId: payload.userId,
            customKeys,
          }
        : { state, customKeys },
    }),
  );
}

/** Closes an agreement page that was opened inside the member's own flow. */
function* closeAgreementPage() {
  const { flowScene } = getActiveFlowRoot(yield* select(selectors.app.getNavigation));
  const page = flowScene.routes.find(({ routeName }) => AGREEMENT_PAGES.includes(routeName));
  if (page) yield* put(app.navigation.back(page.key));
}

function* enterMemberFlow(flow: FlowName) {
  if ((yield* getActiveFlow()) === flow) return yield* closeAgreementPage();
  yield* put(app.navigation.navigate({ scene: flow }));
  yield* handleAppLinking();
  yield* acknowledgeNotification();
  yield* call(checkForPermissions);
  // A link may have been tapped during the permission check. After a logout it waits for the next member.
  if ((yield* getActiveFlow()) === flow) yield* handleAppLinking();
}

/** The flow of members with an active or expired membership. */
export function* getMemberFlow() {
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { isSitter, isOwner, isActive } = getMembershipType(plan);
  if (!isSitter || isOwner) return APP_OWNER_COMBINED_ROOT;
  return isActive ? APP_SITTER_ROOT : APP_SITTER_EXPIRED_ROOT;
}

function* enterFlow(flow: unknown) {
  const activeFlow = yield* getActiveFlow();
  switch (flow) {
    case MAINTENANCE_MODE:
    case INITIALIZING:
    case SIGN_UP:
      if (activeFlow !== flow) yield* put(app.navigation.navigate({ scene: flow }));
      break;
    // The sign-up flow has the agreement pages too.
    case POLICIES_AGREEMENTS:
      if (activeFlow !== SIGN_UP) yield* put(app.navigation.navigate({ scene: flow }));
      yield* acknowledgeNotification([APP_UPDATE]);
      break;
    case MARKETING_AGREEMENT:
      if (activeFlow !== SIGN_UP) yield* put(app.navigation.navigate({ scene: SIGN_UP }));
      yield* put(app.navigation.modalFade({ scene: 'MarketingAgreement' }));
      yield* acknowledgeNotification([APP_UPDATE]);
      break;
    case APP_PARTIAL:
      if (AppConfig.forcePartialUpgradeScene) {
        AppConfig.forcePartialUpgradeScene = false;
        AppConfig.nextFlow = APP_PARTIAL;
        yield* put(app.navigation.navigate({ scene: UPGRADE }));
      } else {
        yield* enterMemberFlow(APP_PARTIAL);
      }
      break;
    default:
      yield* enterMemberFlow(yield* getMemberFlow());
  }
}

/** Opens the flow that the action names, or the one that fits the member's plan. */
export function* startFlow(action: AppAction) {
  yield* enterFlow(action.flow);
}
