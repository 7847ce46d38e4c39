import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, RequestData } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import type { EventType } from '../../../model/analytics/events';
import { isAbout } from '../../../model/conversations';
import { instant } from '../../../model/dates';
import { generateMessageJsonData } from '../../../model/localMessages';
import { getApplication } from '../../../model/normalisers/assignments';
import type { Application } from '../../../model/records/assignments';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { finish } from '../../changes/leading';
import { refreshShownThread } from '../loads/shownThread';
import { sides } from '../sides';
import { keepNewWords } from './messageBox';

const { app } = actions;

export type Answer<Reply = unknown, Request = object> = Omit<ApiDone, 'data' | 'requestData'> & {
  data: Reply;
  requestData: RequestData & Request;
};

type Step = (answer: Answer<never, never>) => Generator;

/** What follows a server action's DONE. A failure closes no page: the member tries again where they are. */
export interface AfterEffect {
  success: readonly Step[];
  /** No other member hears of it, so the inbox stays as it is. */
  isPrivate?: true;
}

/** By the type of the DONE. */
export type AfterEffects = Readonly<Record<string, AfterEffect>>;

export const say = (text: string) => () => put(showToast(text));

/** What a change concerns is told by what was sent: the answer may lack it. Only what is new has its id from there. */
type Concerned = { data: { id: string }; requestData?: RequestData };
const idOf = ({ data, requestData }: Concerned) => requestData?.id ?? data.id;

export const trackApplication = (type: EventType) => (answer: Concerned) =>
  put(app.trackAnalyticsEvent({ data: { type, applicationId: idOf(answer) } }));

export const trackSit = (type: EventType) => (answer: Concerned) =>
  put(app.trackAnalyticsEvent({ data: { type, assignmentId: idOf(answer) } }));

/** Closes the pages that sent, or puts in their place what the action says comes next. */
export const goBack = ({ action: { callerScene, next }, requestData: { assignmentId } }: Answer) =>
  finish({ callerScene, assignmentId }, next);

type Address = Record<'id' | 'assignmentId' | 'listingId' | 'profileId', string>;
type Decided = Answer<Application, Address & { message?: string }>;

/** The other member, if the answer names them. */
export function contactOf(side: Side, { data }: { data: Application | null }) {
  const application = data && getApplication(data);
  return side === 'owner' ? application?.sitterId : application?.ownerId;
}

/**
 * The decision stands in a held thread at once, whatever becomes of its reload, until the server's own message takes its
 * place. That may have come before the answer, and another one behind it.
 */
export const showInThread = (side: Side, type: string) =>
  function* (answer: Decided) {
    const { id, assignmentId, listingId, profileId, message } = answer.requestData;
    const contactId = contactOf(side, answer);
    const thread = contactId ? yield* select((state) => sides[side].getThread(state, contactId)) : [];
    if (!thread.length) return yield* refreshShownThread(side, contactId);
    const newest = thread.find((told) => isAbout(told, { id }));
    // The server may tell no more than the second.
    if (instant(newest?.sendDate) > answer.askedAt - 1000) return;
    // An earlier attempt has made this decision, and the server's message about it is older than this reply.
    if (answer.isEarlier && newest?.type === type) return;
    const { startDate, endDate } = getApplication(answer.data);
    const event = generateMessageJsonData({
      type,
      listingId,
      profileId,
      recipientId: contactId,
      senderId: yield* select(selectors.getAccountId),
      message: answer.isEarlier ? undefined : message,
      data: { application: { id, assignmentId, listingId, startDate, endDate } },
    });
    yield* put(app[side].createConversation({ data: event }));
  };

/** For a decision without a word in the thread. */
export const keepWords = (side: Side) => (answer: Decided) =>
  keepNewWords(side, contactOf(side, answer), answer);

/** The decision in the thread with the other party, and the member's words that came too late for it. */
export const tellThread = (side: Side, type: string) =>
  function* (answer: Decided) {
    yield* showInThread(side, type)(answer);
    yield* refreshShownThread(side, contactOf(side, answer));
    yield* keepWords(side)(answer);
  };

export const reply = (toast: string): AfterEffect => ({ success: [say(toast), goBack] });
