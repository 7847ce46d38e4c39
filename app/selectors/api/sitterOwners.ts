/*
 * Selects what a sitter sees of an owner: messages, conversations, and the listing with its pets
 * and places of interest. Conversations are kept by owner id, the listing's details by listing id.
 */
import { lookUp } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { noItems } from '../empty';

/** The latest message with the owner. */
export const getSitterOwnerMessage = (state: RootState, ownerId: Id) =>
  lookUp(state.api.sitter.owner.messages, ownerId) ?? null;

/** @public */
export const getSitterConversations = (state: RootState) => state.api.sitter.conversations;
/** The loaded messages, newest first. */
export const getSitterConversation = (state: RootState, ownerId: Id) =>
  lookUp(state.api.sitter.conversations, ownerId)?.results ?? noItems;
/**
 * 0 also if the conversation has no entry yet, so it doesn't prove that there are no messages.
 */
export const getSitterConversationTotal = (state: RootState, ownerId: Id) =>
  lookUp(state.api.sitter.conversations, ownerId)?.count ?? 0;
export const getSitterNewestLoadedMessageId = (state: RootState, ownerId: Id) =>
  lookUp(state.api.sitter.conversations, ownerId)?.newestLoadedId;

/**
 * The listing comes from the records of the `search` slice, whereas its pets and places of
 * interest have their own maps under `sitter.owner`. One may therefore be loaded without the
 * others.
 */
export const getSitterOwnerListing = (state: RootState, listingId: Id) =>
  lookUp(state.api.search.listing, listingId);
export const getSitterOwnerListingPlacesOfInterest = (state: RootState, listingId: Id) =>
  lookUp(state.api.sitter.owner.placesOfInterest, listingId);
export const getSitterOwnerListingPets = (state: RootState, listingId: Id) =>
  lookUp(state.api.sitter.owner.pets, listingId);
