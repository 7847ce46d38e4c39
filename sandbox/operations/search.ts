/*
 * Answers searches for listings, profiles and places, and keeps each member's favourites and saved
 * searches. Both kinds of favourites share one set of routes, which differ in the side and in the
 * check that the saved record exists. The searches for favourites pass the stored ids to the same
 * functions as the general searches. The place routes are open to callers who have not signed in.
 */
import { placesNamed, townsNear } from '../marketplace/gazetteer';
import type { Place } from '../marketplace/places';
import type { Side } from '../marketplace/records';
import { searchListings } from '../search/listings';
import { searchProfiles } from '../search/profiles';
import { invalid, notFound } from '../server/errorReply';
import { id, read, record, text } from '../server/input';
import { type MemberCall, type Operation, open, signedIn } from '../server/operation';
import { pageOf } from '../server/paging';
import { listingOf } from '../views/listings';
import { profileOf } from '../views/profiles';

/** Owners save profiles, sitters save listings. */
const favouritesOf = (side: Side, mustExist: (call: MemberCall, id: string) => unknown): Operation[] => [
  signedIn(`GET ${side}/favourites/`, ({ member }) => member.favourites[side]),
  signedIn(`POST ${side}/favourites/`, (call) => {
    const { member, body } = call;
    const given = read(body, { id }).id;
    // Called just for its error: an id that the member may not see must not get into the list.
    mustExist(call, given);
    // The newest favourite comes first. Saving one again leaves it where it is and still succeeds.
    if (!member.favourites[side].includes(given)) member.favourites[side].unshift(given);
    return { id: given };
  }),
  signedIn(`DELETE ${side}/favourites/:id/`, ({ member, params }) => {
    // Removing an id that is not in the list succeeds without a change, unlike the deletion of a
    // saved search below.
    member.favourites[side] = member.favourites[side].filter((kept) => kept !== params.id);
    return { id: params.id };
  }),
];

/**
 * Clients get the coordinates under the name `location`.
 */
const placeRecord = ({ coordinates, ...place }: Place) => ({ ...place, location: coordinates });

const coordinate = (query: URLSearchParams, name: string): number => {
  // `Number` turns a missing or empty parameter into 0, which would pass as a real coordinate, so
  // `||` makes it NaN first. The text "0" is truthy and stays valid.
  const value = Number(query.get(name) || Number.NaN);
  if (!Number.isFinite(value)) throw invalid(name, 'A valid number is required.');
  return value;
};

export const searchOperations = [
  ...favouritesOf('owner', ({ marketplace }, profileId) => marketplace.shownProfile(profileId)),
  ...favouritesOf('sitter', ({ marketplace, member }, listingId) =>
    marketplace.listingSeenBy(member, listingId),
  ),

  signedIn('GET search/listings/', (call) => searchListings(call)),
  signedIn('GET search/listings/favourites/', (call) => searchListings(call, call.member.favourites.sitter)),
  signedIn('GET search/listings/:id/', ({ marketplace, member, params }) =>
    listingOf(marketplace, member, marketplace.listingSeenBy(member, params.id)),
  ),

  signedIn('GET search/profiles/', ({ marketplace, query }) => searchProfiles(marketplace, query)),
  signedIn('GET search/profiles/favourites/', ({ marketplace, member, query }) =>
    searchProfiles(marketplace, query, member.favourites.owner),
  ),
  signedIn('GET search/profiles/favourited-you/', ({ marketplace, member, query }) => {
    const own = marketplace.listingsOf(member.id).map((listing) => listing.id);
    // Works backwards from the favourites: a member counts as soon as one of the listings they
    // saved as a sitter belongs to the caller.
    const admirers = marketplace.members.where(({ favourites }) =>
      favourites.sitter.some((kept) => own.includes(kept)),
    );
    // Members without a profile give an empty array, which `flatMap` drops.
    return searchProfiles(
      marketplace,
      query,
      admirers.flatMap(({ id: memberId }) => marketplace.profileOf(memberId)?.id ?? []),
    );
  }),
  signedIn('GET search/profiles/:id/', ({ marketplace, params }) =>
    profileOf(marketplace, marketplace.shownProfile(params.id)),
  ),

  signedIn('GET search/listings/saved/', ({ member: { savedSearches }, query }) =>
    pageOf(query.get('order_by') === '-id' ? [...savedSearches].reverse() : savedSearches, query),
  ),
  signedIn('POST search/listings/saved/', ({ marketplace, member, body }) => {
    const { name, filters } = read(body, { name: text, filters: record });
    // New searches go to the end of the list. The route that lists them therefore reverses a copy
    // when the client asks for `-id`.
    const saved = { id: marketplace.savedSearchId(), name: name.trim(), filters };
    member.savedSearches.push(saved);
    return saved;
  }),
  signedIn('DELETE search/listings/saved/:id/', ({ member, params }) => {
    if (!member.savedSearches.some((saved) => saved.id === params.id)) throw notFound();
    member.savedSearches = member.savedSearches.filter((saved) => saved.id !== params.id);
    return { id: params.id };
  }),

  open('GET /locis/v1/predictions', ({ query }) => {
    // A search of nothing but spaces gives an empty list without asking the gazetteer.
    const search = query.get('search')?.trim() ?? '';
    return search === '' ? [] : placesNamed(search, query.getAll('featureCode')).map(placeRecord);
  }),
  open('GET /locis/v1/nearest', ({ query }) =>
    townsNear({ lat: coordinate(query, 'lat'), lon: coordinate(query, 'lon') }).map(placeRecord),
  ),
];
