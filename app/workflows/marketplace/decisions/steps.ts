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

/** The steps that follow a change. After a failure no page closes, so that the member can try again. */
export interface AfterEffect {
  success: readonly Step[];
  /** The change adds no message to a conversation, so the inbox stays up to date. */
  isInboxUnaffected?: true;
}

/** After-effects by the type of the change's DONE. */
export type AfterEffects = Readonly<Record<string, AfterEffect>>;

export const toastStep = (text: string) => () => put(showToast(text));

/** The id comes from the request, because the reply may lack it. Only a new record's id comes from the reply. */
type DoneWithId = { data: { id: string }; requestData?: RequestData };
const idOf = ({ data, requestData }: DoneWithId) => requestData?.id ?? data.id;

export const trackApplication = (type: EventType) => (done: DoneWithId) =>
  put(app.trackAnalyticsEvent({ data: { type, applicationId: idOf(done) } }));

export const trackSit = (type: EventType) => (done: DoneWithId) =>
  put(app.trackAnalyticsEvent({ data: { type, assignmentId: idOf(done) } }));

/** Closes the pages that sent the change, or replaces them with the action's `next`. */
export const closePages = ({ action: { callerScene, next }, requestData: { assignmentId } }: ChangeDone) =>
  closePageGroup({ callerScene, assignmentId }, next);

type DecisionIds = Record<'id' | 'assignmentId' | 'listingId' | 'profileId', string>;
type DecisionDone = ChangeDone<Application, DecisionIds & { message?: string }>;

/** The id of the other member, if the reply has it. */
export function contactIdOf(side: Side, { data }: { data: Application | null }) {
  const application = data && getApplication(data);
  return side === 'owner' ? application?.sitterId : application?.ownerId;
}

/**
 * Adds the decision to the loaded conversation at once, so that it shows even if reloading the conversation fails. The
 * server's own message replaces this local one later. If that message has arrived before the reply, nothing is added.
 */
export const showInThread = (side: Side, type: string) =>
  function* (done: DecisionDone) {
    const { id, assignmentId, listingId, profileId, message } = done.requestData;
    const contactId = contactIdOf(side, done);
    const thread = contactId ? yield* select((state) => sides[side].getThread(state, contactId)) : [];
    if (!thread.length) return yield* refreshShownThread(side, contactId);
    const newest = thread.find((entry) => isAboutApplication(entry, { id }));
    // The conversation already has the server's message about this decision. One second is subtracted, because the
    // server may cut its times to whole seconds.
    if (instant(newest?.sendDate) > done.requestedAt - 1000) return;
    // An earlier attempt has made this decision, so the server's message about it is older than this request.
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

/**
 * If the server hasn't stored the text that was sent with the decision, puts that text into the message box.
 * `updateThread` includes this step. Decisions that the conversation doesn't show use it alone.
 */
export const restoreText = (side: Side) => (done: DecisionDone) =>
  restoreUnsentText(side, contactIdOf(side, done), done);

/**
 * Shows the decision in the conversation with the other member. If the server hasn't stored its text, that goes into
 * the message box.
 */
export const updateThread = (side: Side, type: string) =>
  function* (done: DecisionDone) {
    const contactId = contactIdOf(side, done);
    const hasLoaded = (yield* select((state) => sides[side].getThread(state, contactId ?? ''))).length > 0;
    yield* showInThread(side, type)(done);
    // `showInThread` has requested a conversation that hadn't loaded yet.
    if (hasLoaded) yield* refreshShownThread(side, contactId);
    yield* restoreText(side)(done);
  };

export const afterReviewReply = (toast: string): AfterEffect => ({ success: [toastStep(toast), closePages] });
