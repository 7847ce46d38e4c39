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
 * Whoever was away, or without a line, may have missed what the app hears by pushes, and what shows may have loaded in vain. A
 * start asks for all of it itself.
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

/** A member who comes back may have read on the locked screen what the app hasn't heard of. */
export const reloadOnReturn = (store: AppStore) => onReturn((leftAt) => reloadAfterAbsence(store, leftAt));

const isPageOfMember = ({ routeName, params }: SceneRoute) =>
  routeName === 'WebView' && isMemberPage((params as ParamsOf<'WebView'>).pageDetails);

/** What members are known by, on whichever scene. */
function getLoadsOfMember(state: RootState) {
  const { owner, sitter } = actions.api;
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  return [...(isSitter ? [sitter.loadProfile()] : []), ...(isOwner ? [owner.loadListings()] : [])];
}

/** Only the dates themselves tell that their news were read on another phone; the tabs show them everywhere. */
function getLoadsOfSitsWithNews(state: RootState) {
  const { loadOpenAssignments, loadConfirmedAssignments } = actions.api.owner;
  return selectors.app.hasNewMessagesOfSits(state) ? [loadOpenAssignments(), loadConfirmedAssignments()] : [];
}

/**
 * A scene that is uncovered asks for what it lacks. On a page of the site that holds their own records members may have
 * changed any of them: once they have left it, be it with a swipe, what shows is loaded again at once, a covered scene when it
 * is uncovered, and all else when it is next asked for.
 */
export function reloadUncoveredScenes({ getState, dispatch, subscribe }: AppStore) {
  /** Some members are never asked for theirs, so only what has been asked in vain is missing. */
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
    // A session that ends there leads to another flow.
    const isSameFlow = state.navigation.index === navigation.index;
    ({ navigation } = state);
    const hasLeftSite = isSameFlow && before.some(isPageOfMember) && !routes.some(isPageOfMember);
    const mustReloadAll = hasLeftSite && !selectors.app.isProcessingPayment(state);
    if (mustReloadAll) {
      invalidateLoads();
      // The request layer holds back what has come since.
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
