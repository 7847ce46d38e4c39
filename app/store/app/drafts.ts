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
 * Whether drafts and unsent messages stay on the phone. They are deleted when their writer logs out and when another member
 * signs in. They stay when a session ends by itself, and after a sign-in as long as it isn't known who the member is.
 */
export const mayKeepDrafts = (
  writer: string,
  { type, sessionEnded, data: { nextMemberId = writer } }: LogoutAction,
) => (type === logout.REQUEST ? sessionEnded === true : writer === nextMemberId);

/** The id of the member who has written all drafts and unsent messages: the one whose account was loaded last. */
export const draftsWriter = createSlice('', {
  [logout.REQUEST]: (writer, { sessionEnded }: LogoutAction) => (sessionEnded ? writer : ''),
  [forgetMember.REQUEST]: (writer, { data: { nextMemberId = writer } }: LogoutAction) => nextMemberId,
});

/** Drafts by the id of the record that they are for, such as an application or a sit. */
export type Drafts<Draft> = Readonly<Record<Id, Draft>>;

export const noDrafts = {};

/** Merges fields into the draft with the id, or into `newDraft` if there is none. */
export const updateDraft = <Draft>(
  drafts: Drafts<Draft>,
  id: Id,
  fields: Partial<Draft>,
  newDraft: Draft,
): Drafts<Draft> => ({ ...drafts, [id]: { ...newDraft, ...drafts[id], ...fields } });

/** Removes a draft whose text the server has accepted. The draft stays if the member has changed the text since it was sent. */
export function withoutAccepted<Draft extends object>(drafts: Drafts<Draft>, id: Id = '', text?: string) {
  const { message, reply: draftText = message }: { message?: string; reply?: string } = drafts[id] ?? {};
  return text === undefined || text === draftText ? withoutRecord(drafts, id) : drafts;
}

type Decided = ApiSuccess<{ id: Id }, { message?: string }>;
export const withoutDecided = <Draft extends object>(drafts: Drafts<Draft>, { data, requestData }: Decided) =>
  withoutAccepted(drafts, data?.id, requestData?.message);

/** The latest messages of the applications that are still open. */
export const latestMessagesOf = ({ data }: ApiSuccess<ListReply<Application>>) =>
  data?.results.flatMap((one) => (isClosed(one) || !one.lastMessage ? [] : [one.lastMessage])) ?? [];

/**
 * The messages of a loaded page, newest first. None for a page of older messages, because it lacks what has happened since,
 * such as a cancellation.
 */
export const messagesInThread = (action: MessagesSuccess) =>
  action.requestData?.startingAfter && !isNewerPage(action) ? [] : newestFirst(action);

/** Removes the drafts whose text is among the messages. They were sent, but the reply was lost. */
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

/** Drafts of replies to the other member's review or feedback, by sit. */
export const createReplyDrafts = (update: string, sent: string) =>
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

/** The fields of a request that sends a review or feedback. They identify the draft that was sent. */
export type SentOpinion = { assignmentId: Id; description?: string };

/**
 * Drafts of the messages that are sent with a decision, by application. The action `update` stores a draft. The reply to the
 * decision, `decided`, removes it.
 */
export const createMessageDrafts = (update: string, decided: string) =>
  createSlice<Drafts<MessageDraft>>(noDrafts, {
    [update]: (drafts, { data }: AppAction<MessageDraft>) => {
      const { applicationId, assignmentId, listingId, message } = data;
      return { ...drafts, [applicationId]: { applicationId, assignmentId, listingId, message } };
    },
    [decided]: withoutDecided,
  });
