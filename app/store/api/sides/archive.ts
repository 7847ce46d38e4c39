import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import type { Records } from '../../helpers';
import { type Handlers, whenAny } from '../../slice';
import type { SideRequests } from './sides';

export type ArchiveSuccess = ApiSuccess<unknown, RequestData & { contactIds?: readonly Id[] }>;

/** The contacts whose conversations were moved. The request has either one contact or a list of them. */
export const archivedContacts = ({ requestData }: ArchiveSuccess): readonly Id[] =>
  requestData?.contactId ? [requestData.contactId] : (requestData?.contactIds ?? []);

/** Handlers for conversations that were archived or taken out of the archive. */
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

/** Sets `isArchived` in the last message of all records that belong to one of the contacts. */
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
