import { select } from 'typed-redux-saga';
import type { NavigationState } from '../../../model/navigation/navigationState';
import {
  type CustomKeys,
  type PushNotificationData,
  wasNotNotificationPress,
} from '../../../model/notifications';
import type { Id } from '../../../model/records/common';
import type { ApplicationReference } from '../../../model/records/messages';
import type { NotificationBody } from '../../../model/records/notifications';
import { stringifyIds } from '../../../model/stringifyIds';
import { selectors } from '../../../selectors/selectors';

/** A notification together with what the app knew when it arrived. Any field of its body may be missing. */
export interface Notice {
  type?: string;
  body: NotificationBody;
  hasBody: boolean;
  customKeys: CustomKeys;
  /** A marketing push: its keys stand in for the body. */
  isFromCustomKeys: boolean;
  isPressed: boolean;
  /** As text, as the records name their members. */
  myId: string;
  myProfileId?: Id;
  myListingIds: readonly Id[];
  myLatestListingId?: Id;
  navigation: NavigationState;
}

/** Ends the notification's task where it stands: it is neither counted as pressed nor acknowledged. */
export const STOP = 'stop';

/** One thing that is done about a notification. It may return `STOP`; when it lacks what it reads, it does nothing. */
export type Step = (notice: Notice) => Generator;

export function* readNotice({ type, body, customKeys, state }: PushNotificationData) {
  const notice: Notice = {
    type: type || customKeys?.type,
    body: stringifyIds(body ?? {}),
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

function withApplicationIds(notice: Notice, application?: ApplicationReference): Notice {
  const { id, assignmentId, listingId } = application ?? {};
  return { ...notice, body: { ...notice.body, id, assignmentId, listingId } };
}

/** These steps find `id`, `assignmentId` and `listingId` of the body's application in place of the body's own. */
export const forApplication =
  (...steps: Step[]): Step =>
  (notice) =>
    runSteps(steps, withApplicationIds(notice, notice.body.application));

/** The same, once for each of the body's applications. */
export const forEachApplication = (...steps: Step[]): Step =>
  function* (notice) {
    const { applications } = notice.body;
    if (!Array.isArray(applications)) return;
    for (const application of applications) yield* runSteps(steps, withApplicationIds(notice, application));
  };
