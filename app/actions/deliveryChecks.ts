import { findOpenApplications } from '../model/applicationGroups';
import { CONVERSATIONS_PAGE_FILTERS, isSameText } from '../model/conversations';
import { isIdName } from '../model/convertIdsAndPositions';
import { MAX_PAGE_SIZE } from '../model/lists';
import { getArchiveMessage } from '../model/normalisers/messages';
import type { Application, Assignment } from '../model/records/assignments';
import type { Id, Side } from '../model/records/common';
import type { ConversationEntry } from '../model/records/messages';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type DeliveryCheck, type RequestData } from './actionTypes';
import { messages } from './api/messages';

type IdName = 'id' | 'assignmentId' | 'listingId' | 'contactId' | 'profileId';

/** The data of a change. It has all ids that the URL of the change contains. */
type ChangeData = RequestData & Record<IdName, Id>;

type CreateLoads = (sent: ChangeData, change: ApiAction) => ApiAction | readonly ApiAction[];

const loadsOf = (loads: CreateLoads) => (change: ApiAction) =>
  [loads(change.data as ChangeData, change)].flat();

/** Adds the ids from the URL of the change to a found record, because the loaded record may lack them. */
function withIds<Found extends object>(found: Found, { type, data }: ApiAction) {
  const names = [...(ACTIONS_CONFIG_CACHE.get(type)?.endpoint ?? '').matchAll(/:(\w+):/g)];
  const ids = Object.fromEntries(names.map(([, name]) => [name, data[name]]));
  return Array.isArray(found) ? found.map((one) => ({ ...one, ...ids })) : { ...found, ...ids };
}

/** The record of a change that has arrived. All other values mean that the change wasn't found. */
type Found = object | false | null | undefined;

/** Finds a change in the loaded record, which is `null` if it doesn't exist. */
export type FindChange<Reply> = (loaded: Reply | null, sent: ChangeData, change: ApiAction) => Found;

/** Looks for a change in a record. A function creates the loads, so that they aren't created at every start of the app. */
export const checkRecord = <Reply>(loads: CreateLoads, find: FindChange<Reply>): DeliveryCheck => ({
  loads: loadsOf(loads),
  needsRecord: true,
  find(loaded, change) {
    const found = find(loaded as Reply | null, change.data as ChangeData, change) || undefined;
    // Only the record itself gets the ids of the URL. A part of it, such as its review, doesn't have these fields.
    return found && found === loaded ? withIds(found, change) : found;
  },
});

type Page<Row> = { results: readonly Row[]; hasMore: boolean };

/** A list as a page. If the reply is an array, the list is complete. */
const pageOf = <Row>(loaded: unknown) =>
  Array.isArray(loaded) ? { results: loaded as Row[], hasMore: false } : (loaded as Page<Row> | null);

/** Looks in a list for the row that the change has added or edited. */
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

/** Checks that a row is no longer in a list. Only a complete list can show that. */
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

/** For changes whose returned record nobody needs. An empty success is then enough. */
export const withOptionalRecord = (check: DeliveryCheck): DeliveryCheck => ({ ...check, needsRecord: false });

/** Makes values comparable that the server writes differently: 7 equals "7", and a missing value equals "", but not `false`. */
const toComparableText = (value: unknown) =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');

/** The server may change these to upper or lower case. */
const CASE_INSENSITIVE_FIELDS = new Set(['email', 'promoCode']);

function isSameContent(name: string, one: unknown, other: unknown) {
  const [first, second] = [toComparableText(one), toComparableText(other)];
  return CASE_INSENSITIVE_FIELDS.has(name)
    ? isSameText(first.toLowerCase(), second.toLowerCase())
    : isSameText(first, second);
}

/** Whether all fields of both objects are equal. An empty field may be missing in one of them. */
export const haveSameFields = (one: object, other: object) => {
  const [first, second] = [one, other].map((fields) => new Map(Object.entries(fields)));
  return [...first.keys(), ...second.keys()].every((name) =>
    isSameContent(name, first.get(name), second.get(name)),
  );
};

/** Returns the record if it has all these fields with the values that were sent. */
export function matchFields<Entity extends object>(record: Entity | null | undefined, fields: object) {
  const recordFields = new Map(Object.entries(record ?? {}));
  const isMatching = ([name, value]: [string, unknown]) =>
    value === undefined ||
    (recordFields.get(name) !== undefined && isSameContent(name, recordFields.get(name), value));
  return record && Object.entries(fields).every(isMatching) ? record : undefined;
}

/** Returns the record if it has the values of the row's `forcedData`. For changes that always send the same values. */
export const matchForcedData = (record: object | null, _sent: ChangeData, { type }: ApiAction) =>
  matchFields(record, ACTIONS_CONFIG_CACHE.get(type)?.forcedData ?? {});

type Opinion = 'review' | 'feedback';

/**
 * Finds a review or feedback with the text and the ratings that were sent. If they differ, it was written on another phone.
 * Ratings that the member hasn't given aren't compared.
 */
export const matchOpinion =
  (kind: Opinion) =>
  (sit: Assignment | null, { description, ...sent }: ChangeData) => {
    const isRating = ([name, value]: [string, unknown]) => value && !isIdName(name);
    const ratings = Object.fromEntries(Object.entries(sent).filter(isRating));
    const written = sit?.[kind];
    return written && isSameText(written.description, description as string) && matchFields(written, ratings);
  };

/** Finds the reply that was sent. A text that has only spaces equals a missing reply, so only an existing reply counts. */
export const matchOpinionReply = (kind: Opinion) => (sit: Assignment | null, sent: ChangeData) => {
  const written = sit?.[kind];
  return written?.reply ? isSameText(written.reply, sent.reply as string) && written : undefined;
};

/**
 * Finds the open invitations that an owner has sent, or the open applications that a sitter has sent, for all sits of the
 * change. They may have other texts, so the sender compares these afterwards.
 */
export const checkApplications = (loads: CreateLoads, by: Side): DeliveryCheck =>
  checkList<Application>(loads, (rows, { assignmentId }) => {
    const own = rows.filter(({ isInvited }) => Boolean(isInvited) === (by === 'owner'));
    const found = findOpenApplications([assignmentId].flat(), own);
    return Array.isArray(assignmentId) ? found : found?.[0];
  });

/** Checks for an added and for a removed favourite. Both load the list of all favourites. */
export const favouriteChecks = (loadFavourites: () => ApiAction) => ({
  added: withOptionalRecord(checkList<Id>(loadFavourites, (ids, { id }) => ids.includes(id) && { id })),
  removed: checkRemoval<Id>(loadFavourites, (one, { id }) => one === id),
});

/** Checks that conversations were moved to the archive, or back to the inbox, by loading the list to which they were moved. */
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
