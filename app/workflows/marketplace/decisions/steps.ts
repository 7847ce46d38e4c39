import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, RequestData } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import type { EventType } from '../../../model/analytics/events';
import { isAboutApplication } from '../../../model/conversations';
import { instant } from '../../../model/dates';
import { generateMessageJsonData } from '../../../model/localMessages';
import { getApplication } from '../../../model/normalisers/assignments';
import type { Application } from '../../../model/records/assignments';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { closePageGroup } from '../../changes/pageGroup';
import { refreshShownThread } from '../loads/shownThread';
import { sides } from '../sides';
import { restoreUnsentText } from './messageBox';

const { app } = actions;

export type ChangeDone<Reply = unknown, Request = object> = Omit<ApiDone, 'data' | 'requestData'> & {
  data: Reply;
  requestData: RequestData & Request;
};

type Step = (done: ChangeDone<never, never>) => Generator;

/** What follows a server action's DONE. A failure closes no page: the member tries again where they are. */
export interface AfterEffect {
  success: readonly Step[];
  /** No other member hears of it, so the inbox stays as it is. */
  isInboxUnaffected?: true;
}

/** By the type of the DONE. */
export type AfterEffects = Readonly<Record<string, AfterEffect>>;

export const toastStep = (text: string) => () => put(showToast(text));

/** What a change concerns is told by what was sent: the answer may lack it. Only what is new has its id from there. */
type DoneWithId = { data: { id: string }; requestData?: RequestData };
const idOf = ({ data, requestData }: DoneWithId) => requestData?.id ?? data.id;

export const trackApplication = (type: EventType) => (done: DoneWithId) =>
  put(app.trackAnalyticsEvent({ data: { type, applicationId: idOf(done) } }));

export const trackSit = (type: EventType) => (done: DoneWithId) =>
  put(app.trackAnalyticsEvent({ data: { type, assignmentId: idOf(done) } }));

/** Closes the pages that sent, or puts in their place what the action says comes next. */
export const closePages = ({ action: { callerScene, next }, requestData: { assignmentId } }: ChangeDone) =>
  closePageGroup({ callerScene, assignmentId }, next);

type DecisionIds = Record<'id' | 'assignmentId' | 'listingId' | 'profileId', string>;
type DecisionDone = ChangeDone<Application, DecisionIds & { message?: string }>;

/** The other member, if the answer names them. */
export function contactIdOf(side: Side, { data }: { data: Application | null }) {
  const application = data && getApplication(data);
  return side === 'owner' ? application?.sitterId : application?.ownerId;
}

/**
 * The decision stands in a held thread at once, whatever becomes of its reload, until the server's own message takes its
 * place. That may have come before the answer, and another one behind it.
 */
export const showInThread = (side: Side, type: string) =>
  function* (done: DecisionDone) {
    const { id, assignmentId, listingId, profileId, message } = done.requestData;
    const contactId = contactIdOf(side, done);
    const thread = contactId ? yield* select((state) => sides[side].getThread(state, contactId)) : [];
    if (!thread.length) return yield* refreshShownThread(side, contactId);
    const newest = thread.find((entry) => isAboutApplication(entry, { id }));
    // The server may tell no more than the second.
    if (instant(newest?.sendDate) > done.requestedAt - 1000) return;
    // An earlier attempt has made this decision, and the server's message about it is older than this reply.
    if (done.mayBeEarlierChange && newest?.type === type) return;
    const { startDate, endDate } = getApplication(done.data);
    const event = generateMessageJsonData({
      type,
      listingId,
      profileId,
      recipientId: contactId,
      senderId: yield* select(selectors.getAccountId),
      message: done.mayBeEarlierChange ? undefined : message,
      data: { application: { id, assignmentId, listingId, startDate, endDate } },
    });
    yield* put(app[side].createConversation({ data: event }));
  };

/** For a decision without a word in the thread. */
export const restoreText = (side: Side) => (done: DecisionDone) =>
  restoreUnsentText(side, contactIdOf(side, done), done);

/** The decision in the thread with the other party, and the member's words that came too late for it. */
export const updateThread = (side: Side, type: string) =>
  function* (done: DecisionDone) {
    yield* showInThread(side, type)(done);
    yield* refreshShownThread(side, contactIdOf(side, done));
    yield* restoreText(side)(done);
  };

export const afterReviewReply = (toast: string): AfterEffect => ({ success: [toastStep(toast), closePages] });
