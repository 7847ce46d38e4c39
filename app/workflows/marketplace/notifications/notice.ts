import { select } from 'typed-redux-saga';
import { convertIdsAndPositions } from '../../../model/convertIdsAndPositions';
import type { NavigationState } from '../../../model/navigation/navigationState';
import {
  type CustomKeys,
  type PushNotificationData,
  wasNotNotificationPress,
} from '../../../model/notifications';
import type { Id } from '../../../model/records/common';
import type { NotificationBody } from '../../../model/records/notifications';
import { selectors } from '../../../selectors/selectors';

/** A notification together with what the store knew when it arrived. Any field of its body may be missing. */
export interface Notice {
  type?: string;
  body: NotificationBody;
  hasBody: boolean;
  customKeys: CustomKeys;
  /** The notification is a marketing push, which has `customKeys` in place of a body. */
  isFromCustomKeys: boolean;
  isPressed: boolean;
  /** A string, like the ids of members in records. */
  myId: string;
  myProfileId?: Id;
  myListingIds: readonly Id[];
  myLatestListingId?: Id;
  navigation: NavigationState;
}

/**
 * A step returns this to end the notification's task. The notification is then neither tracked as pressed nor
 * acknowledged.
 */
export const STOP = 'stop';

/**
 * One thing to do about a notification, such as a load. A step does nothing if the notification lacks a field that it
 * needs. It may return `STOP`.
 */
export type Step = (notice: Notice) => Generator;

/**
 * Copies the ids of `application` into the body, where the steps read them. A notification may have the ids of its sit in either
 * place.
 */
function readBody(sent: NotificationBody): NotificationBody {
  const body = convertIdsAndPositions(sent);
  const { application } = body;
  if (!application) return body;
  return {
    ...body,
    id: application.id ?? body.id,
    assignmentId: application.assignmentId ?? body.assignmentId,
    listingId: application.listingId ?? body.listingId,
  };
}

export function* readNotice({ type, body, customKeys, state }: PushNotificationData) {
  const notice: Notice = {
    type: type || customKeys?.type,
    body: readBody(body ?? {}),
    hasBody: Boolean(body),
    customKeys: customKeys ?? {},
    isFromCustomKeys: !type,
    isPressed: !wasNotNotificationPress(state),
    myId: yield* select(selectors.getAccountId),
    myProfileId: (yield* select(selectors.getSitterProfile))?.id,
    myListingIds: (yield* select(selectors.getOwnerListings)).map(({ id }) => id),
    myLatestListingId: (yield* select(selectors.getOwnerLastUpdatedListings))?.id,
    navigation: yield* select(selectors.app.getNavigation),
  };
  return notice;
}

export function* runSteps(steps: readonly Step[], notice: Notice) {
  for (const step of steps) {
    if ((yield* step(notice)) === STOP) return STOP;
  }
}

/**
 * Runs the steps once for each of `body.applications`, with its `id`, `assignmentId` and `listingId` in place of the
 * body's own. Skips empty entries.
 */
export const forEachApplication = (...steps: Step[]): Step =>
  function* (notice) {
    const { applications } = notice.body;
    if (!Array.isArray(applications)) return;
    for (const { id, assignmentId, listingId } of applications.filter((entry) => entry !== null))
      yield* runSteps(steps, { ...notice, body: { ...notice.body, id, assignmentId, listingId } });
  };
