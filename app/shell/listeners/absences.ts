import { actions } from '../../actions/actions';
import { type DrawnPart, drawnParts, type Load } from '../../actions/drawnLoads';
import { noteAbsence } from '../../actions/requests/overtaking';
import { AppConfig } from '../../config/AppConfig';
import { daysUntil, secondsBetween } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import { getActiveFlowRoot, type SceneRoute } from '../../model/navigation/navigationState';
import type { ParamsOf } from '../../model/navigation/params';
import { isOfMember } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/**
 * Whoever was away, or without a line, may have missed what the app hears by pushes, and what shows may have loaded in vain. A
 * start asks for all of it itself.
 */
export function comeBack({ dispatch, getState }: AppStore, leftAt: number) {
  const seconds = daysUntil(leftAt) === 0 ? secondsBetween(leftAt, Date.now()) : Number.POSITIVE_INFINITY;
  for (const part of drawnParts) {
    if (part.freshFor && part.freshFor < seconds) part.outdated = { forceReload: true };
  }
  dispatch(actions.app.loadMissing({ data: { isReturn: true } }));
  const { token } = selectors.getSession(getState());
  if (token && !selectors.app.isStarting(getState())) dispatch(actions.app.notifications.catchUp());
}

/** A member who comes back may have read on the locked screen what the app hasn't heard of. */
export const comeBackOnReturn = (store: AppStore) => onReturn((leftAt) => comeBack(store, leftAt));

const isPageOfMember = ({ routeName, params }: SceneRoute) =>
  routeName === 'WebView' && isOfMember((params as ParamsOf<'WebView'>).pageDetails);

/** What members are known by, on whichever scene. */
function getLoadsOfMember(state: RootState) {
  const { owner, sitter } = actions.api;
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  return [...(isSitter ? [sitter.loadProfile()] : []), ...(isOwner ? [owner.loadListings()] : [])];
}

/** Only the dates themselves tell that their news were read on another phone; the tabs show them everywhere. */
function getSitsWithNews(state: RootState) {
  const { loadOpenAssignments, loadConfirmedAssignments } = actions.api.owner;
  return selectors.app.hasNewMessagesOfSits(state) ? [loadOpenAssignments(), loadConfirmedAssignments()] : [];
}

/**
 * A scene that is uncovered asks for what it lacks. On a page of the site that holds their own records members may have
 * changed any of them: once they have left it, be it with a swipe, what shows is loaded again at once, a covered scene when it
 * is uncovered, and all else when it is next asked for.
 */
export function followUncovering({ getState, dispatch, subscribe }: AppStore) {
  /** Some members are never asked for theirs, so only what has been asked in vain is missing. */
  const everywhere = (getLoads: (state: RootState) => Load[], freshFor?: number): DrawnPart => ({
    freshFor,
    getLoads(isWanted) {
      const state = getState();
      return getLoads(state).filter(
        (load) => !isWanted || (selectors.app.isInVain(state, load) && isWanted(load)),
      );
    },
  });
  const parts = [
    everywhere(getLoadsOfMember),
    everywhere(getSitsWithNews, AppConfig.offlineContentRefreshTimeThreshold),
  ];
  for (const part of parts) drawnParts.add(part);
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
    const isBack = hasLeftSite && !selectors.app.isPaying(state);
    if (isBack) {
      noteAbsence();
      // The request layer holds back what has come since.
      for (const part of drawnParts) part.outdated = { forceReload: false };
      dispatch(actions.app.refreshAccount());
    }
    const top = routes.at(-1)?.key;
    const isUncovered = before.at(-1)?.key !== top && before.some(({ key }) => key === top);
    if (isBack || isUncovered) dispatch(actions.app.loadMissing({ data: { isReturn: hasLeftSite } }));
  });
  return () => {
    stop();
    for (const part of parts) drawnParts.delete(part);
  };
}
