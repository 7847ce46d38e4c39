import { openFor } from '../model/applicationGroups';
import { CONVERSATIONS_PAGE_FILTERS, hasLetter, isSameText } from '../model/conversations';
import type { Application, Assignment } from '../model/records/assignments';
import type { Id, Side } from '../model/records/common';
import type { ConversationEntry } from '../model/records/messages';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type RequestData, type Trace } from './actionTypes';
import { messages } from './api/messages';

type IdName = 'id' | 'assignmentId' | 'listingId' | 'contactId' | 'profileId';

/** What the address of a change names is in its data. */
type Sent = RequestData & Record<IdName, Id>;

/** Finds the change's own record in what its load has brought; `null` stands for nothing. */
export type FindIn<Shown> = (
  shown: Shown | null,
  sent: Sent,
  change: ApiAction,
) => object | false | '' | null | undefined;

/** Where a change shows, and which part of that is its own record. The loads are named in a function: a start makes none. */
export const shownIn = <Shown>(
  loads: (sent: Sent, change: ApiAction) => ApiAction | readonly ApiAction[],
  find: FindIn<Shown>,
): Trace => ({
  loads: (change) => [loads(change.data as Sent, change)].flat(),
  find: (shown, change) => find(shown as Shown | null, change.data as Sent, change) || undefined,
});

/** An empty text and none are one and the same. A question without an answer isn't a "no". */
const inWriting = (value: unknown) =>
  JSON.stringify((typeof value === 'string' ? value.trim() || null : value) ?? null);

/** The record, if each of these fields stands there as it was sent. */
export const ifHolds = <Held extends object>(record: Held | null | undefined, fields: object) => {
  const held = new Map(Object.entries(record ?? {}));
  const isHeld = ([name, value]: [string, unknown]) =>
    value === undefined || inWriting(held.get(name)) === inWriting(value);
  return record && Object.entries(fields).every(isHeld) ? record : undefined;
};

/** For a change that always sends the same: what its row lays over the data. */
export const asDecided = (record: object | null, _sent: Sent, { type }: ApiAction) =>
  ifHolds(record, ACTIONS_CONFIG_CACHE.get(type)?.forcedData ?? {});

type Opinion = 'review' | 'feedback';

/** Other words than these come from another phone. */
export const opinion = (kind: Opinion) => (sit: Assignment | null, sent: Sent) =>
  isSameText(sit?.[kind]?.description, sent.description as string) && sit?.[kind];

export const replyTo = (kind: Opinion) => (sit: Assignment | null, sent: Sent) =>
  isSameText(sit?.[kind]?.reply, sent.reply as string) && sit?.[kind];

/** Open applications or invitations for all the dates, each with the words that were sent. */
export function withLetter(page: { results: readonly Application[] } | null, sent: Sent) {
  const sits = [sent.assignmentId].flat();
  const found = openFor(sits, page?.results);
  const letters = found?.flatMap(({ lastMessage }) => lastMessage ?? []) ?? [];
  if (!found || !hasLetter(letters, sits, sent.message as string)) return undefined;
  return Array.isArray(sent.assignmentId) ? found : found[0];
}

type Hearts = readonly Id[] | null;

/** The ids of all favourites tell of a heart that was set, and of one that was taken back. */
export const heart = (loadFavourites: () => ApiAction) => ({
  set: shownIn(loadFavourites, (ids: Hearts, { id }) => ids?.some((one) => one === id) && { id }),
  taken: shownIn(loadFavourites, (ids: Hearts, { id }) => !ids?.some((one) => one === id) && { id }),
});

type Conversations = { results: readonly ConversationEntry[] };

/** A conversation that was moved stands in the other of the two lists. */
const inList = (side: Side, load: typeof messages.actions.load) =>
  shownIn<Conversations>(
    () => load({ filters: { ...CONVERSATIONS_PAGE_FILTERS, limit: 100 } }),
    (list, { contactId, contactIds = [contactId] }) => {
      const isListed = (id: Id) =>
        list?.results.some((one) => one.membershipType === side && one.contactId === id);
      return (contactIds as readonly Id[]).every(isListed) && {};
    },
  );

export const conversationOf = (side: Side) => ({
  archived: inList(side, (payload) => messages.actions.loadArchived(payload)),
  back: inList(side, (payload) => messages.actions.load(payload)),
});
