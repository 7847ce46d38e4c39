import { actions } from '../../actions/actions';
import { ACTIONS_CONFIG_CACHE } from '../../actions/actionTypes';
import { noteAbsence } from '../../actions/requests/overtaking';
import { drawnParts, type Load } from '../../hooks/useReturnFromSite';
import { SECOND } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import { getActiveFlowRoot, type SceneRoute } from '../../model/navigation/navigationState';
import type { ParamsOf } from '../../model/navigation/params';
import { isOfMember } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import type { AppStore } from '../configureStore';

const isPageOfMember = ({ routeName, params }: SceneRoute) =>
  routeName === 'WebView' && isOfMember((params as ParamsOf<'WebView'>).pageDetails);

/** Some scenes make what they show, where it isn't there yet. */
const isChange = ({ type }: Load) => (ACTIONS_CONFIG_CACHE.get(type)?.verb ?? 'GET') !== 'GET';

/** A server in trouble would otherwise be asked anew after every answer. */
const RETRY_PAUSE = 10 * SECOND;

function getLoadsOfMember(state: RootState): Load[] {
  const { owner, sitter } = actions.api;
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  return [
    actions.app.refreshAccount(),
    ...(isSitter ? [sitter.loadProfile()] : []),
    ...(isOwner ? [owner.loadListings()] : []),
  ];
}

/**
 * On a page of the site that holds their own records members may have changed any of them. Once they have left it, be it
 * with a swipe, what shows is loaded again at once, then what they are known by, a covered scene when it is uncovered, and
 * all else when it is next asked for. What was lost is asked for again while it shows, until it has come.
 */
export function loadAgainAfterSite({ getState, dispatch, subscribe }: AppStore) {
  let { navigation, api } = getState();
  let isOnSite = false;

  return subscribe(() => {
    const state = getState();
    if (state.navigation === navigation && state.api === api) return;
    const isNews = state.navigation !== navigation || state.api.account !== api.account;
    // A session that ends there leads to another flow.
    const wasOnSite = isOnSite && state.navigation.index === navigation.index;
    ({ navigation, api } = state);
    const { routes } = getActiveFlowRoot(navigation).flowScene;
    isOnSite = routes.some(isPageOfMember);
    const isBack = wasOnSite && !isOnSite && !selectors.app.isPaying(state);
    if (isBack) {
      noteAbsence();
      for (const part of drawnParts) part.isOld = true;
    }

    const top = routes.at(-1)?.key;
    const mayCome = isNews ? selectors.app.isInVain : selectors.app.isLost;
    const loads: Load[] = [];
    for (const part of drawnParts) {
      const mayAsk = part.isOld || (part.askedAt && (isNews || Date.now() - part.askedAt > RETRY_PAUSE));
      if (part.scene !== top || !mayAsk) continue;
      loads.push(...part.getLoads().filter((load) => part.isOld || mayCome(state, load)));
      part.isOld = false;
      part.askedAt = Date.now();
    }
    if (isBack) loads.push(...getLoadsOfMember(state));
    const asked = loads
      .filter((load) => !isChange(load))
      // The request layer holds back what has come since the return; a task would take what is held for new.
      .map(({ forceReload: _, shadowUpdate: __, ...load }) => ({
        ...load,
        forceReload: 'statuses' in load,
        shadowUpdate: true,
      }));
    for (const load of new Map(asked.map((load) => [JSON.stringify(load), load])).values()) dispatch(load);
  });
}
