import { findOpenApplications } from '../model/applicationGroups';
import { CONVERSATIONS_PAGE_FILTERS, isSameText } from '../model/conversations';
import { MAX_PAGE_SIZE } from '../model/lists';
import { getArchiveMessage } from '../model/normalisers/messages';
import type { Application, Assignment } from '../model/records/assignments';
import type { Id, Side } from '../model/records/common';
import type { ConversationEntry } from '../model/records/messages';
import { isIdName } from '../model/stringifyIds';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type DeliveryCheck, type RequestData } from './actionTypes';
import { messages } from './api/messages';

type IdName = 'id' | 'assignmentId' | 'listingId' | 'contactId' | 'profileId';

/** What the address of a change names is in its data. */
type ChangeData = RequestData & Record<IdName, Id>;

type CreateLoads = (sent: ChangeData, change: ApiAction) => ApiAction | readonly ApiAction[];

const loadsOf = (loads: CreateLoads) => (change: ApiAction) =>
  [loads(change.data as ChangeData, change)].flat();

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
export type FindChange<Reply> = (loaded: Reply | null, sent: ChangeData, change: ApiAction) => Found;

/** The loads are named in a function: a start makes none. */
export const checkRecord = <Reply>(loads: CreateLoads, find: FindChange<Reply>): DeliveryCheck => ({
  loads: loadsOf(loads),
  needsRecord: true,
  find(loaded, change) {
    const found = find(loaded as Reply | null, change.data as ChangeData, change) || undefined;
    return found && found === loaded ? withIds(found, change) : found;
  },
});

type Page<Row> = { results: readonly Row[]; hasMore: boolean };

/** A list comes in one of two forms; a plain one is whole. */
const pageOf = <Row>(loaded: unknown) =>
  Array.isArray(loaded) ? { results: loaded as Row[], hasMore: false } : (loaded as Page<Row> | null);

/** The row of a list that is the change's own. */
export const checkList = <Row>(
  loads: CreateLoads,
  find: (rows: readonly Row[], sent: ChangeData) => Found,
): DeliveryCheck => ({
  loads: loadsOf(loads),
  needsRecord: true,
  find(loaded, change) {
    const list = pageOf<Row>(loaded);
    const found = list && find(list.results, change.data as ChangeData);
    return found ? withIds(found, change) : undefined;
  },
});

/** What was to leave a list. Only the whole list tells that it has. */
export const checkRemoval = <Row>(
  loads: CreateLoads,
  isSameRow: (row: Row, sent: ChangeData) => boolean,
): DeliveryCheck => ({
  loads: loadsOf(loads),
  find(loaded, { data }) {
    const list = pageOf<Row>(loaded);
    const isGone = list?.hasMore === false && !list.results.some((row) => isSameRow(row, data as ChangeData));
    return isGone ? { id: data.id } : undefined;
  },
});

/** Nobody reads more of the answer than that there is one: what was sent tells the rest. */
export const withOptionalRecord = (check: DeliveryCheck): DeliveryCheck => ({ ...check, needsRecord: false });

/** An empty text and none are one and the same, and 7 is "7". A question without an answer isn't a "no". */
const toComparableText = (value: unknown) =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');

/** The server writes these in letters of its own choice. */
const CASE_INSENSITIVE_FIELDS = new Set(['email', 'promoCode']);

function isSameContent(name: string, one: unknown, other: unknown) {
  const [first, second] = [toComparableText(one), toComparableText(other)];
  return CASE_INSENSITIVE_FIELDS.has(name)
    ? isSameText(first.toLowerCase(), second.toLowerCase())
    : isSameText(first, second);
}

/** Whether both hold the same; what is empty may be left out. */
export const haveSameFields = (one: object, other: object) => {
  const [first, second] = [one, other].map((fields) => new Map(Object.entries(fields)));
  return [...first.keys(), ...second.keys()].every((name) =>
    isSameContent(name, first.get(name), second.get(name)),
  );
};

/** The record, if each of these fields stands there as it was sent. */
export function matchFields<Entity extends object>(record: Entity | null | undefined, fields: object) {
  const recordFields = new Map(Object.entries(record ?? {}));
  const isMatching = ([name, value]: [string, unknown]) =>
    value === undefined ||
    (recordFields.get(name) !== undefined && isSameContent(name, recordFields.get(name), value));
  return record && Object.entries(fields).every(isMatching) ? record : undefined;
}

/** For a change that always sends the same: what its row lays over the data. */
export const matchForcedData = (record: object | null, _sent: ChangeData, { type }: ApiAction) =>
  matchFields(record, ACTIONS_CONFIG_CACHE.get(type)?.forcedData ?? {});

type Opinion = 'review' | 'feedback';

/** Words and stars that differ come from another phone. Stars that weren't given may be left out. */
export const matchOpinion =
  (kind: Opinion) =>
  (sit: Assignment | null, { description, ...sent }: ChangeData) => {
    const isRating = ([name, value]: [string, unknown]) => value && !isIdName(name);
    const ratings = Object.fromEntries(Object.entries(sent).filter(isRating));
    const written = sit?.[kind];
    return written && isSameText(written.description, description as string) && matchFields(written, ratings);
  };

export const matchOpinionReply = (kind: Opinion) => (sit: Assignment | null, sent: ChangeData) => {
  const written = sit?.[kind];
  return written && isSameText(written.reply, sent.reply as string) && written;
};

/** The member's own open applications or invitations for all the dates, in whatever words: whoever sent them compares those. */
export const checkApplications = (loads: CreateLoads, by: Side): DeliveryCheck =>
  checkList<Application>(loads, (rows, { assignmentId }) => {
    const own = rows.filter(({ isInvited }) => Boolean(isInvited) === (by === 'owner'));
    const found = findOpenApplications([assignmentId].flat(), own);
    return Array.isArray(assignmentId) ? found : found?.[0];
  });

/** The ids of all favourites tell of a heart that was set, and of one that was taken back. */
export const favouriteChecks = (loadFavourites: () => ApiAction) => ({
  added: withOptionalRecord(checkList<Id>(loadFavourites, (ids, { id }) => ids.includes(id) && { id })),
  removed: checkRemoval<Id>(loadFavourites, (one, { id }) => one === id),
});

/** A conversation that was moved stands in the other of the two lists. */
const checkConversationList = (side: Side, load: typeof messages.actions.load): DeliveryCheck =>
  withOptionalRecord(
    checkList<ConversationEntry>(
      () => load({ filters: { ...CONVERSATIONS_PAGE_FILTERS, limit: MAX_PAGE_SIZE } }),
      (rows, { contactId, contactIds = [contactId] }) => {
        const isListed = (id: Id) =>
          rows
            .map((row) => getArchiveMessage(row))
            .some(({ membershipType, contactId: other }) => membershipType === side && other === id);
        return (contactIds as readonly Id[]).every(isListed) && {};
      },
    ),
  );

export const conversationChecks = (side: Side) => ({
  archived: checkConversationList(side, (payload) => messages.actions.loadArchived(payload)),
  unarchived: checkConversationList(side, (payload) => messages.actions.load(payload)),
});
