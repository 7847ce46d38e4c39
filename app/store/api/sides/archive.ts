import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import type { Records } from '../../helpers';
import { type Handlers, whenAny } from '../../slice';
import type { SideRequests } from './sides';

export type ArchiveSuccess = ApiSuccess<unknown, RequestData & { contactIds?: readonly Id[] }>;

/** One conversation or several: the request names either its contact or a list of them. */
export const archivedContacts = ({ requestData }: ArchiveSuccess): readonly Id[] =>
  requestData?.contactId ? [requestData.contactId] : (requestData?.contactIds ?? []);

/** Conversations went into the archive, or came out of it. */
export function whenArchived<State>(
  { api }: SideRequests,
  mark: (state: State, contacts: readonly Id[], isArchived: boolean) => State,
): Handlers<State> {
  const handler = (isArchived: boolean) => (state: State, action: ArchiveSuccess) =>
    mark(state, archivedContacts(action), isArchived);
  return {
    ...whenAny([api.archiveConversations.SUCCESS, api.batchArchiveConversations.SUCCESS], handler(true)),
    ...whenAny([api.unArchiveConversations.SUCCESS, api.batchUnArchiveConversations.SUCCESS], handler(false)),
  };
}

interface WithLastMessage {
  ownerId?: string;
  sitterId?: string;
  lastMessage?: Partial<Message> | null;
}

/** Marks the latest message inside the records that concern the contacts. */
export function markLastMessages<Entity extends WithLastMessage>(
  { contactKey }: SideRequests,
  records: Records<Entity>,
  contacts: readonly Id[],
  isArchived: boolean,
): Records<Entity> {
  const marked = Object.entries(records).flatMap(([id, record]) => {
    const { lastMessage, [contactKey]: contact } = record;
    const isConcerned = contact !== undefined && contacts.includes(contact);
    if (!isConcerned || !lastMessage || lastMessage.isArchived === isArchived) return [];
    return [[id, { ...record, lastMessage: { ...lastMessage, isArchived } }]];
  });
  return marked.length ? { ...records, ...Object.fromEntries(marked) } : records;
}
