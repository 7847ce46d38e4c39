import { lookUp } from '../model/lookUp';
import type { Id } from '../model/records/common';
import type { Message } from '../model/records/messages';
import type { RootState } from '../store/types';
import { createSelector, memoised } from './memoised';

/** What concerns another member: sits and applications. */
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
 * Reads the sits or the applications of one side, each with the latest message exchanged with the other member. One that
 * names no other member comes as stored, or with `clearsWithoutContact` as having no message.
 */
export function createReader<Entity extends Shared>(
  getRecords: (state: RootState) => ById<Entity>,
  getLatestMessages: (state: RootState) => LatestMessages,
  contactKey: 'ownerId' | 'sitterId',
  { clearsWithoutContact = false } = {},
) {
  /** A record keeps the message that it was loaded with; the conversation may have gone on since. */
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

    /** In the order of the ids; those whose record isn't loaded are left out. */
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
