import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import {
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  mayHaveUnsavedInput,
} from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';

const { back, modalNavigate, reset } = actions.app.navigation;

const isMainSearch = (scene?: string) => scene === 'Search' || scene === 'SitterSearchListings';

/**
 * Closes the page that has changed the search, and the results from which it was opened. Results may also have been
 * opened by a notification, over any scene. Then the main search opens, because the new results wouldn't be visible
 * otherwise.
 */
export function* returnToMainSearch(focusedTab: 'listings' | 'sitters', callerScene?: string) {
  yield* put(back(callerScene));
  const navigation = yield* select(selectors.app.getNavigation);
  if (isMainSearch(getLastRouteInActiveFlowScene(navigation)?.routeName)) return;
  const params = { focusedTab, skipLoad: true };
  if (mayHaveUnsavedInput(navigation)) return yield* put(modalNavigate({ scene: 'Search', params }));
  const hasOwnScene =
    focusedTab === 'listings' && getActiveFlowRoot(navigation).flowSceneName === 'AppSitterRoot';
  yield* put(hasOwnScene ? reset('SitterSearchListings', { skipLoad: true }) : reset('Search', params));
}
