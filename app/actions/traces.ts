import { openFor } from '../model/applicationGroups';
import { CONVERSATIONS_PAGE_FILTERS, isSameText } from '../model/conversations';
import { LONGEST_PAGE } from '../model/lists';
import { getArchiveMessage } from '../model/normalisers/messages';
import type { Application, Assignment } from '../model/records/assignments';
import type { Id, Side } from '../model/records/common';
import type { ConversationEntry } from '../model/records/messages';
import { isIdName } from '../model/textIds';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type RequestData, type Trace } from './actionTypes';
import { messages } from './api/messages';

type IdName = 'id' | 'assignmentId' | 'listingId' | 'contactId' | 'profileId';

/** What the address of a change names is in its data. */
type Sent = RequestData & Record<IdName, Id>;

type Loads = (sent: Sent, change: ApiAction) => ApiAction | readonly ApiAction[];

const loadsOf = (loads: Loads) => (change: ApiAction) => [loads(change.data as Sent, change)].flat();

/**
 * The record, with the ids by which the change names what it concerns: wherever it was found, it may lack them. What is only
 * a part of a record has none.
 */
function withIds<Found extends object>(found: Found, { type, data }: ApiAction) {
  const names = [...(ACTIONS_CONFIG_CACHE.get(type)?.endpoint ?? '').matchAll(/:(\w+):/g)];
  const ids = Object.fromEntries(names.map(([, name]) => [name, data[name]]));
  return Array.isArray(found) ? found.map((one) => ({ ...one, ...ids })) : { ...found, ...ids };
}

/** What is found of a change; anything else tells that it isn't there, or nothing. */
type Found = object | false | null | undefined;

/** Finds the change in its record; `null` stands for one that is gone. */
export type FindIn<Shown> = (shown: Shown | null, sent: Sent, change: ApiAction) => Found;

/** The loads are named in a function: a start makes none. */
export const shownIn = <Shown>(loads: Loads, find: FindIn<Shown>): Trace => ({
  loads: loadsOf(loads),
  recordIsRead: true,
  find(shown, change) {
    const found = find(shown as Shown | null, change.data as Sent, change) || undefined;
    return found && found === shown ? withIds(found, change) : found;
  },
});

type Page<Row> = { results: readonly Row[]; hasMore: boolean };

/** A list comes in one of two forms; a plain one is whole. */
const pageOf = <Row>(shown: unknown) =>
  Array.isArray(shown) ? { results: shown as Row[], hasMore: false } : (shown as Page<Row> | null);

/** The row of a list that is the change's own. */
export const listedIn = <Row>(loads: Loads, find: (rows: readonly Row[], sent: Sent) => Found): Trace => ({
  loads: loadsOf(loads),
  recordIsRead: true,
  find(shown, change) {
    const list = pageOf<Row>(shown);
    const found = list && find(list.results, change.data as Sent);
    return found ? withIds(found, change) : undefined;
  },
});

/** What was to leave a list. Only the whole list tells that it has. */
export const goneFrom = <Row>(loads: Loads, isIt: (row: Row, sent: Sent) => boolean): Trace => ({
  loads: loadsOf(loads),
  find(shown, { data }) {
    const list = pageOf<Row>(shown);
    const isGone = list?.hasMore === false && !list.results.some((row) => isIt(row, data as Sent));
    return isGone ? { id: data.id } : undefined;
  },
});

/** Nobody reads more of the answer than that there is one: what was sent tells the rest. */
export const onlyWhether = (trace: Trace): Trace => ({ ...trace, recordIsRead: false });

/** An empty text and none are one and the same, and 7 is "7". A question without an answer isn't a "no". */
const contentOf = (value: unknown) =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');

/** The server writes these in letters of its own choice. */
const CASELESS = new Set(['email', 'promoCode']);

function isSameContent(name: string, one: unknown, other: unknown) {
  const [first, second] = [contentOf(one), contentOf(other)];
  return CASELESS.has(name)
    ? isSameText(first.toLowerCase(), second.toLowerCase())
    : isSameText(first, second);
}

/** Whether both hold the same; what is empty may be left out. */
export const isAlike = (one: object, other: object) => {
  const [first, second] = [one, other].map((fields) => new Map(Object.entries(fields)));
  return [...first.keys(), ...second.keys()].every((name) =>
    isSameContent(name, first.get(name), second.get(name)),
  );
};

/** The record, if each of these fields stands there as it was sent. */
export function ifHolds<Held extends object>(record: Held | null | undefined, fields: object) {
  const held = new Map(Object.entries(record ?? {}));
  const isHeld = ([name, value]: [string, unknown]) =>
    value === undefined || (held.get(name) !== undefined && isSameContent(name, held.get(name), value));
  return record && Object.entries(fields).every(isHeld) ? record : undefined;
}

/** For a change that always sends the same: what its row lays over the data. */
export const asDecided = (record: object | null, _sent: Sent, { type }: ApiAction) =>
  ifHolds(record, ACTIONS_CONFIG_CACHE.get(type)?.forcedData ?? {});

type Opinion = 'review' | 'feedback';

/** Words and stars that differ come from another phone. Stars that weren't given may be left out. */
export const opinion =
  (kind: Opinion) =>
  (sit: Assignment | null, { description, ...sent }: Sent) => {
    const isStars = ([name, value]: [string, unknown]) => value && !isIdName(name);
    const given = Object.fromEntries(Object.entries(sent).filter(isStars));
    const written = sit?.[kind];
    return written && isSameText(written.description, description as string) && ifHolds(written, given);
  };

export const replyTo = (kind: Opinion) => (sit: Assignment | null, sent: Sent) => {
  const written = sit?.[kind];
  return written && isSameText(written.reply, sent.reply as string) && written;
};

/** The member's own open applications or invitations for all the dates, in whatever words: whoever sent them compares those. */
export const letterIn = (loads: Loads, by: Side): Trace =>
  listedIn<Application>(loads, (rows, { assignmentId }) => {
    const own = rows.filter(({ isInvited }) => Boolean(isInvited) === (by === 'owner'));
    const found = openFor([assignmentId].flat(), own);
    return Array.isArray(assignmentId) ? found : found?.[0];
  });

/** The ids of all favourites tell of a heart that was set, and of one that was taken back. */
export const heart = (loadFavourites: () => ApiAction) => ({
  set: onlyWhether(listedIn<Id>(loadFavourites, (ids, { id }) => ids.includes(id) && { id })),
  taken: goneFrom<Id>(loadFavourites, (one, { id }) => one === id),
});

/** A conversation that was moved stands in the other of the two lists. */
const inList = (side: Side, load: typeof messages.actions.load): Trace =>
  onlyWhether(
    listedIn<ConversationEntry>(
      () => load({ filters: { ...CONVERSATIONS_PAGE_FILTERS, limit: LONGEST_PAGE } }),
      (rows, { contactId, contactIds = [contactId] }) => {
        const isListed = (id: Id) =>
          rows
            .map((row) => getArchiveMessage(row))
            .some(({ membershipType, contactId: other }) => membershipType === side && other === id);
        return (contactIds as readonly Id[]).every(isListed) && {};
      },
    ),
  );

export const conversationOf = (side: Side) => ({
  archived: inList(side, (payload) => messages.actions.loadArchived(payload)),
  back: inList(side, (payload) => messages.actions.load(payload)),
});
