import { lookUp, lookUpAll } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { createSelector } from '../memoised';

/** The member's own profile as a sitter. Undefined until it is loaded. */
export const getSitterProfile = (state: RootState) => state.api.sitter.profile.data;
export const getSitterProfileAvailabilities = (state: RootState) => state.api.sitter.availabilities;
/** @public */
export const getSitterProfileVerifications = (state: RootState) => state.api.sitter.verifications;

/**
 * Listings that aren't in the store yet consist only of their id.
 * @public
 */
export const getSitterFavourites = createSelector(
  [(state) => state.api.sitter.favourites.results, (state) => state.api.search.listing],
  (ids, listings) => ids.map((id) => lookUp(listings, id) ?? { id }),
);
export const isSitterOwnerListingFavourite = (state: RootState, listingId: Id) =>
  state.api.sitter.favourites.results.includes(listingId);

/**
 * The sitter's feedback on past sits.
 * @public
 */
export const getSitterFeedbacks = createSelector(
  [(state) => state.api.sitter.feedbacks.data, (state) => state.api.sitter.feedbacks.results],
  lookUpAll,
);
/** @public */
export const getSitterProfilePastAssignmentFeedback = (state: RootState, feedbackId: Id) =>
  lookUp(state.api.sitter.feedbacks.data, feedbackId);

/**
 * Owners' reviews of the sitter.
 * @public
 */
export const getSitterReviews = createSelector(
  [(state) => state.api.sitter.reviews.data, (state) => state.api.sitter.reviews.results],
  lookUpAll,
);
export const getSitterReview = (state: RootState, reviewId: Id) =>
  lookUp(state.api.sitter.reviews.data, reviewId);
/** @alias */
export const getSitterProfilePastAssignmentReview = getSitterReview;
