import { lookUp } from '../model/lookUp';
import type { Id } from '../model/records/common';
import type { Message } from '../model/records/messages';
import type { RootState } from '../store/types';
import { createSelector, memoised } from './memoised';

/** The common fields of sits and applications. */
interface Shared {
  ownerId?: string;
  sitterId?: string;
  lastMessage?: Partial<Message> | null;
}

type ById<Entity> = Readonly<Record<Id, Entity>>;
type LatestMessages = ById<Partial<Message>>;

const replaceLastMessage = memoised(
  <Entity extends Shared>(record: Entity, lastMessage: Shared['lastMessage']): Entity => ({
    ...record,
    lastMessage,
  }),
);

/**
 * Creates selectors for the sits or the applications of one side. Each record is returned with the latest message between the
 * member and its contact. A record without a contact is returned as stored, or without a message if `clearsWithoutContact` is
 * set.
 */
export function createRecordSelectors<Entity extends Shared>(
  getRecords: (state: RootState) => ById<Entity>,
  getLatestMessages: (state: RootState) => LatestMessages,
  contactKey: 'ownerId' | 'sitterId',
  { clearsWithoutContact = false } = {},
) {
  /** A stored record has the message that it was loaded with. There may be newer ones in the conversation. */
  function withLatestMessage(record: Entity, messages: LatestMessages): Entity {
    const contact = record[contactKey];
    if (!contact && !clearsWithoutContact) return record;
    const latest = contact ? (lookUp(messages, contact) ?? null) : null;
    return record.lastMessage === latest ? record : replaceLastMessage(record, latest);
  }

  return {
    getOne(state: RootState, id: Id) {
      const record = lookUp(getRecords(state), id);
      return record && withLatestMessage(record, getLatestMessages(state));
    },

    /** Creates a selector that returns the records in the order of the ids. Ids without a loaded record are left out. */
    createListSelector: <Args extends unknown[]>(
      getIds: (state: RootState, ...args: Args) => readonly Id[],
    ) =>
      createSelector([getIds, getRecords, getLatestMessages], (ids, records, messages) =>
        ids.flatMap((id) => {
          const record = lookUp(records, id);
          return record ? withLatestMessage(record, messages) : [];
        }),
      ),
  };
}
