import { lookUp } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { noFields, noItems } from '../empty';
import { createSelector } from '../memoised';

/** The type is looked up with `number`, because the slice also has the key `data`, which is no history. */
type History = RootState['api']['owner']['profiles'][number];
const noHistory: History = noFields;

/** The latest message with the sitter. */
export const getOwnerSitterMessage = (state: RootState, sitterId: Id) =>
  lookUp(state.api.owner.sitter.messages, sitterId) ?? null;

/** @public */
export const getOwnerConversations = (state: RootState) => state.api.owner.conversations;
/** The loaded messages, newest first. */
export const getOwnerConversation = (state: RootState, sitterId: Id) =>
  lookUp(state.api.owner.conversations, sitterId)?.results ?? noItems;
export const getOwnerConversationTotal = (state: RootState, sitterId: Id) =>
  lookUp(state.api.owner.conversations, sitterId)?.count ?? 0;
export const getOwnerNewestLoadedMessageId = (state: RootState, sitterId: Id) =>
  lookUp(state.api.owner.conversations, sitterId)?.newestLoadedId;

/** Past sits, applications and invitations of the profile's sitter with this owner. */
export const getOwnerSitterProfile = (state: RootState, profileId: Id) =>
  lookUp<History>(state.api.owner.profiles, profileId) ?? noHistory;
/** @public */
export const getOwnerPastAssignmentsForSitterProfile = (state: RootState, profileId: Id) =>
  getOwnerSitterProfile(state, profileId).pastAssignments ?? noItems;

export const isOwnerSitterProfileFavourite = (state: RootState, profileId: Id) =>
  state.api.owner.favourites.results.includes(profileId);
/**
 * Profiles that aren't in the store yet consist only of their id.
 * @public
 */
export const getOwnerFavourites = createSelector(
  [(state) => state.api.owner.favourites.results, (state) => state.api.search.profile],
  (ids, profiles) => ids.map((id) => lookUp(profiles, id) ?? { id }),
);

/** @public */
export const getOwnerFeedbacks = (state: RootState) => state.api.owner.feedbacks;
/** @public */
export const getOwnerPastAssignmentFeedback = (state: RootState, feedbackId: Id) =>
  lookUp(state.api.owner.feedbacks.data, feedbackId);
/** @public */
export const getOwnerReviews = (state: RootState) => state.api.owner.reviews;
/** @public */
export const getOwnerPastAssignmentReview = (state: RootState, reviewId: Id) =>
  lookUp(state.api.owner.reviews.data, reviewId);

/** @public */
export const getOwner = (state: RootState) => state.api.owner;
