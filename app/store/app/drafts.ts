import { type actions, actionsSettings } from '../../actions/actions';
import type { ApiSuccess, AppAction } from '../../actions/actionTypes';
import { isNewerPage } from '../../actions/requests/nextPage';
import { isClosed } from '../../model/applicationGroups';
import { hasTextArrived } from '../../model/conversations';
import type { Application } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { InvitationDraft, MessageDraft } from '../../model/records/drafts';
import type { Message } from '../../model/records/messages';
import { type MessagesSuccess, newestFirst } from '../api/sides/conversations';
import { type ListReply, withoutRecord } from '../helpers';
import { createSlice } from '../slice';

const { forgetMember, logout } = actionsSettings.app;

export type LogoutAction = ReturnType<typeof actions.app.forgetMember>;

/**
 * Whether what a member has written, and no server has, may stay. It goes only with their own logout, or when somebody
 * else signs in: it outlasts a session that ends by itself, and a sign-in that never learns whose it is.
 */
export const mayKeepDrafts = (
  writer: string,
  { type, sessionEnded, data: { nextMemberId = writer } }: LogoutAction,
) => (type === logout.REQUEST ? sessionEnded === true : writer === nextMemberId);

/** Who has written all drafts, message boxes and unsent messages: the member whose account came last. */
export const draftsWriter = createSlice('', {
  [logout.REQUEST]: (writer, { sessionEnded }: LogoutAction) => (sessionEnded ? writer : ''),
  [forgetMember.REQUEST]: (writer, { data: { nextMemberId = writer } }: LogoutAction) => nextMemberId,
});

/** Drafts by the id under which their scene finds them again. */
export type Drafts<Draft> = Readonly<Record<Id, Draft>>;

export const noDrafts = {};

/** The fields given, over the draft held under the id and over a new one. */
export const updateDraft = <Draft>(
  drafts: Drafts<Draft>,
  id: Id,
  fields: Partial<Draft>,
  created: Draft,
): Drafts<Draft> => ({ ...drafts, [id]: { ...created, ...drafts[id], ...fields } });

/** A draft goes when the server has accepted it, but not with words that the member has written in place of those. */
export function withoutAccepted<Draft extends object>(drafts: Drafts<Draft>, id: Id = '', text?: string) {
  const { message, reply = message }: { message?: string; reply?: string } = drafts[id] ?? {};
  return text === undefined || text === reply ? withoutRecord(drafts, id) : drafts;
}

type Decided = ApiSuccess<{ id: Id }, { message?: string }>;
export const withoutDecided = <Draft extends object>(drafts: Drafts<Draft>, { data, requestData }: Decided) =>
  withoutAccepted(drafts, data?.id, requestData?.message);

/** What the latest messages tell of applications that are still open. */
export const latestMessagesOf = ({ data }: ApiSuccess<ListReply<Application>>) =>
  data?.results.flatMap((one) => (isClosed(one) || !one.lastMessage ? [] : [one.lastMessage])) ?? [];

/** An older page knows nothing of what has followed it. */
export const messagesInThread = (thread: MessagesSuccess) =>
  thread.requestData?.startingAfter && !isNewerPage(thread) ? [] : newestFirst(thread);

/** Without the drafts that the server has, word for word: they were sent, though the answer was lost. */
export function withoutSent<Draft extends Pick<InvitationDraft, 'assignments' | 'newAssignment' | 'message'>>(
  drafts: Drafts<Draft>,
  messages: readonly Partial<Message>[],
): Drafts<Draft> {
  const isSent = ({ assignments = [], newAssignment, message }: Draft) =>
    assignments.length > 0 &&
    !newAssignment?.startDate &&
    hasTextArrived(messages, assignments, message) === true;
  return Object.entries(drafts).reduce(
    (kept, [id, draft]) => (isSent(draft) ? withoutRecord(kept, id) : kept),
    drafts,
  );
}

/** Replies to what the other member wrote about a sit, by that sit. */
export const createReplies = (update: string, sent: string) =>
  createSlice<Drafts<{ reply: string }>>(noDrafts, {
    [update]: (
      drafts,
      { data: { assignmentId, reply } }: AppAction<{ assignmentId: Id; reply: string }>,
    ) => ({
      ...drafts,
      [assignmentId]: { reply },
    }),
    [sent]: (drafts, { requestData }: ApiSuccess<unknown, { assignmentId: Id; reply: string }>) =>
      withoutAccepted(drafts, requestData?.assignmentId, requestData?.reply),
  });

/** What is said of a sit. */
export type Opinion = { assignmentId: Id; description?: string };

/** Message drafts by application: written whole by one action, removed by the decision's answer. */
export const createMessageDrafts = (update: string, decided: string) =>
  createSlice<Drafts<MessageDraft>>(noDrafts, {
    [update]: (drafts, { data }: AppAction<MessageDraft>) => {
      const { applicationId, assignmentId, listingId, message } = data;
      return { ...drafts, [applicationId]: { applicationId, assignmentId, listingId, message } };
    },
    [decided]: withoutDecided,
  });
