import { select } from 'typed-redux-saga';
import {
  getLastRouteInActiveFlowScene,
  mayOpenMemberScene,
  type SceneRoute,
} from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';

/**
 * Whether a notification or a link may open a scene now. After every wait, check again and pass the scene that was on
 * top before it as `from`: a member who has gone to another scene since must not be taken away from it.
 */
export function* mayNavigate(from?: SceneRoute | null) {
  const navigation = yield* select(selectors.app.getNavigation);
  const hasStayed = from === undefined || getLastRouteInActiveFlowScene(navigation)?.key === from?.key;
  return hasStayed && mayOpenMemberScene(navigation);
}
