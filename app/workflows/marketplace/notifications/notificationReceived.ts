import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { track } from '../../../actions/everyday';
import { markAllOutdated } from '../../../actions/mountedLoads';
import { EVENT_TYPES } from '../../../model/analytics/events';
import {
  isSuggestion,
  type PushNotificationData,
  wasFromNotificationsScene,
} from '../../../model/notifications';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { isActiveMember } from '../../session/isActiveMember';
import { archiveConversations } from '../archive';
import { reasonOf, reloadTopScene } from '../loads/news';
import { sides } from '../sides';
import { refreshNotifications } from './catchUp';
import { type Notice, readNotice, runSteps, STOP } from './notice';
import { getHandling } from './notificationTypes';

const { notifications } = actions.api;

/**
 * The server has already taken the conversation out of the archive, so only the store is updated. But the push may be
 * late, and the member may have archived the conversation again since. So if this changes the store's archive, the
 * archive is reloaded.
 */
function* unarchive(side: Side, contactId: Id) {
  const archived = yield* select(selectors.getArchivedMessages);
  yield* put({ type: sides[side].settings.unArchiveConversations.SUCCESS, requestData: { contactId } });
  if (archived !== (yield* select(selectors.getArchivedMessages))) yield* archiveConversations();
}

/**
 * Whether a push was sent to another member, who has signed out on this phone since. A push doesn't name its recipient,
 * but most name the owner and the sitter whom they are about. One without these ids counts as the member's own.
 */
function isForAnotherMember({ body, myId }: Notice, side?: Side) {
  const addressees = side ? [body[`${side}Id`]] : [body.ownerId, body.sitterId];
  return addressees.every((id) => id && id !== myId);
}

/** Reloads the records that a notification is about and, if the member pressed it, opens their scene. */
export function* notificationReceived(action: AppAction<PushNotificationData>) {
  if (!(yield* isActiveMember())) return;
  const notice = yield* readNotice(action.data);
  const { steps, unarchives } = getHandling(notice);
  const { id, userId, state } = action.data;
  const fromNotificationsScene = wasFromNotificationsScene(state);
  const isForMember = fromNotificationsScene || !isForAnotherMember(notice, unarchives);
  const isNews = isForMember && !isSuggestion(notice.type);
  const reason = reasonOf(notice.type);
  // Must run before the loads below. Otherwise they would be in flight when everything becomes stale, and would be sent twice.
  if (isNews) markAllOutdated(reason);
  yield* refreshNotifications();
  if (!isForMember) return;
  const end = yield* runSteps(steps, notice);
  if (isNews) yield* reloadTopScene(reason);
  if (end === STOP) return;

  if (notice.isPressed) {
    yield* put(
      track(EVENT_TYPES.NOTIFICATION_PRESSED, { notificationType: notice.type, fromNotificationsScene }),
    );
  }
  // `userId` is the member whose action caused the notification, so it is the contact of the conversation.
  if (unarchives && userId) yield* unarchive(unarchives, String(userId));
  if (fromNotificationsScene && id) {
    yield* put(notifications.acknowledgeNotification({ data: { id, userId } }));
  }
}
