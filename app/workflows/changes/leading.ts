import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { dismissKeyboardOnAndroid } from '../../actions/app/navigation';
import {
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  isOfFlow,
} from '../../model/navigation/navigationState';
import type { SceneTarget } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';

/** `useSend` says from which flow a change was sent. */
type Sent = { callerScene?: string };

/** Asked before an answer leads the member anywhere: whether a page of the flow that sent the change is on show. */
export function* isOnShow({ callerScene }: Sent) {
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  return Boolean(callerScene && page && isOfFlow(page, callerScene));
}

/** Whether one of its pages is still there, wherever it lies. */
export function* isOpen({ callerScene }: Sent) {
  const { routes } = getActiveFlowRoot(yield* select(selectors.app.getNavigation)).flowScene;
  return Boolean(callerScene && routes.some((route) => isOfFlow(route, callerScene)));
}

/** The flow that sent the change has done its work: its pages go, or `next` takes their place. */
export function* finish(sent: Sent, next?: SceneTarget) {
  if (!sent.callerScene) return;
  if (yield* isOnShow(sent)) dismissKeyboardOnAndroid();
  yield* put(actions.app.navigation.finish(sent.callerScene, next));
}
