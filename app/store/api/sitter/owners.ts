/*
 * Groups what the sitter has loaded about owners, mostly as lists of ids under the owner's id. The
 * records themselves are stored by other slices from the same actions, so a reader looks up an id
 * here and the record there. Pages take the owner from the request, whereas single records and
 * batches take it from the home in the reply. Pets and places of interest are stored whole, under
 * the id of a listing.
 */
import { combineReducers } from 'redux';
import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { idsOf, uniqueArray } from '../../../model/lists';
import { getPlacesOfInterest } from '../../../model/normalisers/welcomeGuide';
import type { Application } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { Pet } from '../../../model/records/listings';
import type { PlaceOfInterest, PlacesOfInterest } from '../../../model/records/welcomeGuide';
import { type ListReply, type Records, withItem } from '../../helpers';
import { reuseEqualRecords } from '../../reuseEqualRecords';
import { createSlice, whenAny } from '../../slice';
import { createLatestMessages } from '../sides/latestMessages';
import { sideRequests } from '../sides/sides';
import { decisionTypes } from './applications';

const { sitter } = settings;

type IdLists = Records<readonly Id[]>;
type Page = ApiSuccess<ListReply<Application>>;
type ApplicationSuccess = ApiSuccess<Application>;

/**
 * Undefined if the reply lacks the application, its home or the user of the home. The callers then
 * leave the lists alone.
 */
const ownerOf = (application: Application | undefined) => application?.listing?.user?.id;

/** Appends ids to the owner's list, without duplicates. */
const append = (lists: IdLists, owner: Id | undefined, ids: readonly Id[]): IdLists =>
  owner === undefined || !ids.length
    ? lists
    : { ...lists, [owner]: uniqueArray([...(lists[owner] ?? []), ...ids]) };

/** A first page replaces the owner's list. */
const addPage = (lists: IdLists, { data, requestData }: Page): IdLists => {
  const { id, startingAfter } = requestData ?? {};
  // Only the request says whose page this is, so a page without that id can't be filed.
  if (id === undefined) return lists;
  // With 1, 2 and 3 stored, a first page of 4 and 1 leaves 4 and 1, but a page of 3 and 5 after 3
  // gives 1, 2, 3 and 5. An empty first page leaves an empty list, which differs from an owner who
  // was never loaded.
  return append(startingAfter ? lists : { ...lists, [id]: [] }, id, idsOf(data?.results));
};

const addOne = (lists: IdLists, { data }: ApplicationSuccess): IdLists => {
  const owner = ownerOf(data);
  if (!data || !owner) return lists;
  const ids = withItem(lists[owner] ?? [], data.id);
  // An unchanged list keeps the reference of the whole map. For a new owner `lists[owner]` is
  // undefined, so the comparison fails and the list is stored.
  return ids === lists[owner] ? lists : { ...lists, [owner]: ids };
};

const noIds: IdLists = {};

const applications = createSlice(noIds, {
  [sitter.loadSitterOwnerApplications.SUCCESS]: addPage,
  ...whenAny([sitter.loadApplication.SUCCESS, sitter.createApplication.SUCCESS], addOne),
  // The owner of the first application gets all the ids, so a batch must concern a single owner.
  // For an empty batch `data[0]` is undefined, and `append` returns the lists unchanged.
  [sitter.createBatchApplications.SUCCESS]: (lists, { data = [] }: ApiSuccess<readonly Application[]>) =>
    append(lists, ownerOf(data[0]), idsOf(data)),
});

const invitations = createSlice(noIds, {
  [sitter.loadSitterOwnerInvitations.SUCCESS]: addPage,
  [sitter.loadInvitation.SUCCESS]: addOne,
});

const listings = createSlice(
  noIds,
  whenAny(
    [sitter.loadSitterOwnerApplications.SUCCESS, sitter.loadSitterOwnerInvitations.SUCCESS],
    (lists, { data, requestData }: Page) => {
      // `flatMap` drops the empty arrays, so rows without a listing id disappear.
      const ids = (data?.results ?? []).flatMap(({ listingId }) => listingId ?? []);
      // A first page must not replace the list here, because applications and invitations both
      // feed it and each would wipe the listings of the other.
      return append(lists, requestData?.id, ids);
    },
  ),
);

/** Pets by the id of their listing. */
const pets = createSlice<Records<readonly Pet[]>>(
  {},
  {
    // A reply without data is stored as an empty list, so the listing counts as loaded. The places
    // of interest below ignore such a reply instead.
    [sitter.loadSitterOwnerListingPets.SUCCESS]: (
      state,
      { data, requestData }: ApiSuccess<readonly Pet[]>,
    ) => (requestData?.id === undefined ? state : { ...state, [requestData.id]: data ?? [] }),
  },
);

/** Places of interest by the id of their listing. */
const placesOfInterest = createSlice<Records<PlacesOfInterest>>(
  {},
  {
    [sitter.loadSitterOwnerListingPlacesOfInterest.SUCCESS]: (
      state,
      { data, requestData }: ApiSuccess<readonly PlaceOfInterest[]>,
    ) =>
      data && requestData?.id !== undefined
        ? { ...state, [requestData.id]: getPlacesOfInterest(data) }
        : state,
  },
);

/**
 * `pages` are the requests that reply with a list of records, and `records` those that reply with
 * one. `confirmInvitation` has to be named because `decisionTypes` doesn't include it.
 */
const messages = createLatestMessages(sideRequests.sitter, {
  pages: [
    sitter.loadApplications.SUCCESS,
    sitter.loadInvitations.SUCCESS,
    sitter.loadSitterOwnerApplications.SUCCESS,
    sitter.loadSitterOwnerInvitations.SUCCESS,
    sitter.loadCurrentAssignments.SUCCESS,
    sitter.loadUpcomingAssignments.SUCCESS,
    sitter.loadPastAssignments.SUCCESS,
  ],
  records: [
    sitter.loadApplication.SUCCESS,
    sitter.loadInvitation.SUCCESS,
    sitter.confirmInvitation.SUCCESS,
    sitter.loadAssignment.SUCCESS,
    ...decisionTypes,
  ],
  // For a message that the sitter sends, the contact is the owner, whose id is in the reply.
  recipientOf: ({ data }) => data?.ownerId,
});

/**
 * The sitter's data about owners. Applications, invitations and listings are ids by owner, and their records are in other
 * slices.
 */
export const owner = combineReducers({
  applications,
  invitations,
  listings,
  pets,
  placesOfInterest,
  messages: reuseEqualRecords(messages),
});
