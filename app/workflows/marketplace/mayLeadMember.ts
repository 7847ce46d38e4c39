import { select } from 'typed-redux-saga';
import { mayOpenMemberScene } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';

/** Whether a notification or a link may open a scene at this moment. Ask again after every wait. */
export function* mayLeadMember() {
  return mayOpenMemberScene(yield* select(selectors.app.getNavigation));
}
