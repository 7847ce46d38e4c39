import { select } from 'typed-redux-saga';
import {
  getLastRouteInActiveFlowScene,
  mayOpenMemberScene,
  type SceneRoute,
} from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';

/**
 * Whether a notification or a link may open a scene at this moment. Ask again after every wait, with the scene that showed
 * before it: whoever has gone on since isn't led away.
 */
export function* mayNavigate(from?: SceneRoute | null) {
  const navigation = yield* select(selectors.app.getNavigation);
  const hasStayed = from === undefined || getLastRouteInActiveFlowScene(navigation)?.key === from?.key;
  return hasStayed && mayOpenMemberScene(navigation);
}
