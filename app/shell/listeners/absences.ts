import { actions } from '../../actions/actions';
import { type Load, type LoadSource, mountedLoads } from '../../actions/mountedLoads';
import { invalidateLoads } from '../../actions/requests/invalidation';
import { AppConfig } from '../../config/AppConfig';
import { daysUntil, secondsBetween } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import { getActiveFlowRoot, type SceneRoute } from '../../model/navigation/navigationState';
import type { ParamsOf } from '../../model/navigation/params';
import { isMemberPage } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/**
 * After time in the background or offline: reloads what is out of date or has failed to load, and then what missed pushes were
 * about. During the start only the first part runs, because the start loads everything else itself.
 */
export function reloadAfterAbsence({ dispatch, getState }: AppStore, leftAt: number) {
  const seconds = daysUntil(leftAt) === 0 ? secondsBetween(leftAt, Date.now()) : Number.POSITIVE_INFINITY;
  for (const source of mountedLoads) {
    if (source.staleAfter && source.staleAfter < seconds) source.reloadOptions = { forceReload: true };
  }
  dispatch(actions.app.loadMissing({ data: { isReturn: true } }));
  const { token } = selectors.getSession(getState());
  if (token && !selectors.app.isStarting(getState())) dispatch(actions.app.notifications.catchUp());
}

/**
 * Calls `reloadAfterAbsence` when the app returns to the foreground. The member may have read notifications on the lock screen
 * whose records the app hasn't loaded.
 */
export const reloadOnReturn = (store: AppStore) => onReturn((leftAt) => reloadAfterAbsence(store, leftAt));

const isPageOfMember = ({ routeName, params }: SceneRoute) =>
  routeName === 'WebView' && isMemberPage((params as ParamsOf<'WebView'>).pageDetails);

/** The member's own profile and listings, which many scenes need. */
function getLoadsOfMember(state: RootState) {
  const { owner, sitter } = actions.api;
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  return [...(isSitter ? [sitter.loadProfile()] : []), ...(isOwner ? [owner.loadListings()] : [])];
}

/**
 * The owner's sits, if some have new messages. Their unread marks show in the tabs, and only a reload shows that the messages
 * were read on another device.
 */
function getLoadsOfSitsWithNews(state: RootState) {
  const { loadOpenAssignments, loadConfirmedAssignments } = actions.api.owner;
  return selectors.app.hasNewMessagesOfSits(state) ? [loadOpenAssignments(), loadConfirmedAssignments()] : [];
}

/**
 * Loads what is missing whenever a scene is uncovered. Members can edit their own records on some pages of the website. So
 * after a visit there, everything loaded before counts as stale: the scene on top reloads at once, covered scenes when they are
 * uncovered, and all other records when they are next needed.
 */
export function reloadUncoveredScenes({ getState, dispatch, subscribe }: AppStore) {
  /**
   * Creates a source of loads that belong to no scene. They aren't sent for every member, so they count as missing only after a
   * failed attempt.
   */
  const createAppWideSource = (getLoads: (state: RootState) => Load[], staleAfter?: number): LoadSource => ({
    staleAfter,
    getLoads(isWanted) {
      const state = getState();
      return getLoads(state).filter(
        (load) => !isWanted || (selectors.app.hasLastTryFailed(state, load) && isWanted(load)),
      );
    },
  });
  const appWideSources = [
    createAppWideSource(getLoadsOfMember),
    createAppWideSource(getLoadsOfSitsWithNews, AppConfig.offlineContentRefreshTimeThreshold),
  ];
  for (const source of appWideSources) mountedLoads.add(source);
  let { navigation } = getState();
  const stop = subscribe(() => {
    const state = getState();
    if (state.navigation === navigation) return;
    const before = getActiveFlowRoot(navigation).flowScene.routes;
    const { routes } = getActiveFlowRoot(state.navigation).flowScene;
    // If the session has ended on that page, another flow is active now.
    const isSameFlow = state.navigation.index === navigation.index;
    ({ navigation } = state);
    const hasLeftSite = isSameFlow && before.some(isPageOfMember) && !routes.some(isPageOfMember);
    const mustReloadAll = hasLeftSite && !selectors.app.isProcessingPayment(state);
    if (mustReloadAll) {
      invalidateLoads();
      // Without `forceReload`, the request layer skips records that have been loaded since.
      for (const source of mountedLoads) source.reloadOptions = { forceReload: false };
      dispatch(actions.app.refreshAccount());
    }
    const top = routes.at(-1)?.key;
    const isUncovered = before.at(-1)?.key !== top && before.some(({ key }) => key === top);
    if (mustReloadAll || isUncovered) dispatch(actions.app.loadMissing({ data: { isReturn: hasLeftSite } }));
  });
  return () => {
    stop();
    for (const source of appWideSources) mountedLoads.delete(source);
  };
}
