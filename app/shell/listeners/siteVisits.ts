import { actions } from '../../actions/actions';
import { ACTIONS_CONFIG_CACHE } from '../../actions/actionTypes';
import { noteAbsence } from '../../actions/requests/overtaking';
import { QUIETLY } from '../../actions/requests/quietly';
import { drawnParts, type Load } from '../../hooks/useReturnFromSite';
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

function getLoadsOfMember(state: RootState) {
  const { account, owner, sitter } = actions.api;
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  return [
    account.load(),
    ...(isSitter ? [sitter.loadProfile()] : []),
    ...(isOwner ? [owner.loadListings()] : []),
  ];
}

/**
 * On a page of the site that holds their own records members may have changed any of them. Once they have left it, be it
 * with a swipe, what shows is loaded again at once, then what they are known by, a covered scene when it is uncovered, and
 * all else when it is next asked for.
 */
export function loadAgainAfterSite({ getState, dispatch, subscribe }: AppStore) {
  let { navigation } = getState();
  let isOnSite = false;
  /** What was drawn before the last return, and what has been asked for since. */
  let drawnBefore = new Set<unknown>();
  let asked = new Set<string>();

  function loadAgain(loads: readonly Load[]) {
    for (const { forceReload: _, shadowUpdate: __, ...load } of loads) {
      const words = JSON.stringify(load);
      if (isChange(load) || (asked.has(words) && !selectors.app.isInVain(getState(), load))) continue;
      asked.add(words);
      dispatch({ ...load, ...QUIETLY });
    }
  }

  return subscribe(() => {
    const state = getState();
    if (state.navigation === navigation) return;
    // A session that ends there leads to another flow.
    const wasOnSite = isOnSite && state.navigation.index === navigation.index;
    navigation = state.navigation;
    const { routes } = getActiveFlowRoot(navigation).flowScene;
    isOnSite = routes.some(isPageOfMember);
    const isBack = wasOnSite && !isOnSite;
    if (isBack) {
      noteAbsence();
      drawnBefore = new Set(drawnParts);
      asked = new Set();
    }

    const top = routes.at(-1)?.key;
    const shown = [...drawnParts].filter((part) => part.scene === top && drawnBefore.has(part));
    loadAgain(shown.flatMap(({ getLoads }) => getLoads()));
    if (isBack) loadAgain(getLoadsOfMember(state));
  });
}
