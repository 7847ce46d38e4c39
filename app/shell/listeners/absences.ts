import { actions } from '../../actions/actions';
import { type LoadSource, markAllOutdated, mountedLoads } from '../../actions/mountedLoads';
import { AppConfig } from '../../config/AppConfig';
import { daysUntil, secondsBetween } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import {
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  type SceneRoute,
} from '../../model/navigation/navigationState';
import type { ParamsOf } from '../../model/navigation/params';
import { isMemberPage, isPlansPage, type PageDetails } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/** Creates a test for the scene of a web page. */
const createWebPageTest =
  (test: (page: PageDetails) => boolean) =>
  ({ routeName, params }: SceneRoute) =>
    routeName === 'WebView' && test((params as ParamsOf<'WebView'>).pageDetails);
const showsPlans = createWebPageTest(isPlansPage);
const showsPageOfMember = createWebPageTest(isMemberPage);

const showsMessages = ({ routeName }: SceneRoute) =>
  routeName === 'Conversation' || routeName === 'Conversations';

/**
 * Runs after time in the background or offline. After a long absence, everything that was loaded before is out of date. Loads
 * what is missing or out of date on the scene on top, and what missed pushes were about. During the start, missed pushes are left
 * out, because the start loads them itself.
 */
export function reloadAfterAbsence({ dispatch, getState }: AppStore, leftAt: number) {
  const top = getLastRouteInActiveFlowScene(getState().navigation);
  // In seconds. It is shorter on the page with the plans: the member may have paid on another device, and must not pay again.
  const longestShortAbsence = top && showsPlans(top) ? 10 : AppConfig.offlineContentRefreshTimeThreshold;
  const isShort = daysUntil(leftAt) === 0 && secondsBetween(leftAt, Date.now()) <= longestShortAbsence;
  if (!isShort) markAllOutdated('other');

  const { token } = selectors.getSession(getState());
  const mayCatchUp = token && !selectors.app.isStarting(getState());
  const loads = [
    actions.app.loadMissing({ data: { withRejected: true } }),
    ...(mayCatchUp ? [actions.app.notifications.catchUp()] : []),
  ];
  // On a slow line requests wait for each other. So missed messages are requested first if the member is looking at messages.
  if (top && showsMessages(top)) loads.reverse();
  for (const load of loads) dispatch(load);
}

/**
 * Calls `reloadAfterAbsence` when the app returns to the foreground. The member may have read notifications on the lock screen
 * whose records the app hasn't loaded.
 */
export const reloadOnReturn = (store: AppStore) => onReturn((leftAt) => reloadAfterAbsence(store, leftAt));

/**
 * The member's own profile and listings, which many scenes need. Also the owner's sits, if some have new messages: the tabs show
 * that, and the messages may have been read on another device.
 */
function getLoadsOfMember(state: RootState) {
  const { owner, sitter } = actions.api;
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  const sits = [owner.loadOpenAssignments(), owner.loadConfirmedAssignments()];
  return [
    ...(isSitter ? [sitter.loadProfile()] : []),
    ...(isOwner ? [owner.loadListings()] : []),
    ...(selectors.app.hasNewMessagesOfSits(state) ? sits : []),
  ];
}

/**
 * Loads what is missing or out of date whenever a scene is uncovered, and reloads everything after a visit to the member's pages of
 * the website.
 */
export function reloadUncoveredScenes({ getState, dispatch, subscribe }: AppStore) {
  // These loads belong to no scene. Not every member has sent them, so they only count as missing after a failed attempt.
  const ofMember: LoadSource = {
    getLoads(isWanted) {
      const state = getState();
      return getLoadsOfMember(state).filter(
        (load) => !isWanted || (selectors.app.hasLastTryFailed(state, load) && isWanted(load)),
      );
    },
  };
  mountedLoads.add(ofMember);
  let { navigation } = getState();
  const stop = subscribe(() => {
    const state = getState();
    if (state.navigation === navigation) return;
    const before = getActiveFlowRoot(navigation).flowScene.routes;
    const { routes } = getActiveFlowRoot(state.navigation).flowScene;
    // If the session has ended on that page, another flow is active now.
    const isSameFlow = state.navigation.index === navigation.index;
    ({ navigation } = state);
    const hasLeftSite = isSameFlow && before.some(showsPageOfMember) && !routes.some(showsPageOfMember);
    if (hasLeftSite && !selectors.app.isProcessingPayment(state)) {
      dispatch(actions.app.reloadAll());
      dispatch(actions.app.refreshAccount());
      return;
    }
    const top = routes.at(-1)?.key;
    const isUncovered = before.at(-1)?.key !== top && before.some(({ key }) => key === top);
    if (isUncovered) dispatch(actions.app.loadMissing({ data: { withRejected: hasLeftSite } }));
  });
  return () => {
    stop();
    mountedLoads.delete(ofMember);
  };
}
