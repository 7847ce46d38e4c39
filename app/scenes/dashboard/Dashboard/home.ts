/*
 * Derives from the store which body the home screen shows, together with the flags behind that
 * choice. `getHome` reads membership and connection, lets one helper summarise the owner's lists
 * and another the sitter's, and merges both with the failure flags. While online, lists that are
 * still loading are kept apart from lists that turned out empty, since only the latter may lead to
 * the newcomer or failure view. It only reads the state and requests nothing.
 */
import { getMembershipType } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { getListingIsEmpty } from './listingCompleteness';
import { getEndedLists, getFailedLists } from './loads';

const hasAny = (...lists: readonly (readonly unknown[])[]) => lists.some((list) => list.length > 0);

function getOwnerSide(state: RootState, isOwner: boolean, isOffline: boolean) {
  const { ownerOpenAssignments, ownerConfirmedAssignments } = getEndedLists(state);
  // Who has become a sitter may still have a listing on the phone.
  const listing = isOwner ? selectors.getListing(state) : undefined;
  const open = selectors.getOwnerOpenAssignments(state);
  const confirmed = [
    ...selectors.getOwnerCurrentAssignments(state),
    ...selectors.getOwnerUpcomingAssignments(state),
  ];
  // Past sits are left out here but count as confirmed sits below. Once loaded, an owner with a
  // single past sit has `listingHasDates` false and `hasOwnerConfirmedAssignments` true.
  const dates = [...open, ...confirmed];
  const isPublished = Boolean(listing?.publishedDate);
  return {
    isLoaded: ownerOpenAssignments && ownerConfirmedAssignments,
    listingId: listing?.id,
    listingIsPublished: isPublished,
    listingIsInReview: Boolean(listing?.inReview),
    listingHasDates: listing !== undefined && hasAny(dates),
    listingIsEmpty:
      listing !== undefined &&
      !isPublished &&
      getListingIsEmpty(listing, dates, selectors.getOwnerAddress(state)),
    hasOwnerOpenAssignments: (ownerOpenAssignments || isOffline) && hasAny(open),
    hasOwnerConfirmedAssignments:
      (ownerConfirmedAssignments || isOffline) && hasAny(confirmed, selectors.getOwnerPastAssignments(state)),
  };
}

function getSitterSide(state: RootState, isOffline: boolean) {
  const { sitterConfirmedAssignments, sitterApplications } = getEndedLists(state);
  // One stored application is enough to count the applications as loaded, even before their
  // request has ended. The confirmed sits have no such shortcut.
  return {
    isLoaded:
      sitterConfirmedAssignments &&
      (sitterApplications || hasAny(selectors.getSitterProfileApplications(state))),
    hasSitterConfirmedAssignments:
      (sitterConfirmedAssignments || isOffline) &&
      selectors.app.getSitterHasEverHadAConfirmedAssignment(state),
    hasSitterApplications: hasAny(
      selectors.app.getSitterApplicationsActiveNotCancelledDeclinedDeleted(state),
    ),
  };
}

/** What the home screen consists of, in plain values: the carousels read their records themselves. */
export function getHome(state: RootState) {
  const { isActive, isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  const isOffline = !selectors.app.isConnected(state);
  const owner = getOwnerSide(state, isOwner, isOffline);
  const sitter = getSitterSide(state, isOffline);

  const isLoaded = isOffline || ((!isOwner || owner.isLoaded) && ((isOwner && !isSitter) || sitter.isLoaded));
  // Stays false while the lists are loading, so a sitter gets the carousels rather than the
  // newcomer view until the answer is known.
  const hasNoSits = isLoaded && !sitter.hasSitterConfirmedAssignments && !sitter.hasSitterApplications;
  const hasNoListing = !owner.listingIsPublished && !owner.listingHasDates;
  const side = isSitter ? (isOwner ? 'combined' : 'sitter') : 'owner';

  const failed = getFailedLists(state);
  const hasFailed =
    (isOwner && (failed.ownerOpenAssignments || failed.ownerConfirmedAssignments)) ||
    (isSitter && (failed.sitterConfirmedAssignments || failed.sitterApplications));
  const hasOwnerContent =
    owner.hasOwnerOpenAssignments ||
    owner.hasOwnerConfirmedAssignments ||
    (owner.listingId && !owner.listingIsPublished);

  function getContent() {
    // An expired membership outranks everything below. Further down, a combined member with an
    // unpublished listing, no dates and one application gets 'carousels', because `hasNoSits` is
    // false, while a member who is only an owner gets 'prompt' for the same listing.
    if (!isActive) return 'inactive';
    // Lists that could not be loaded say nothing about whether the member has a listing or sits.
    if (hasFailed && !isOffline && hasNoSits && !hasOwnerContent) return 'failed';
    if (side === 'sitter') return hasNoSits ? 'newcomer' : 'carousels';
    // An owner's prompt doesn't wait for the loads.
    return hasNoListing && (side === 'owner' || hasNoSits) ? 'prompt' : 'carousels';
  }

  // `owner` and `sitter` each bring an `isLoaded` of their own, so the combined one must come
  // after the spreads to replace them.
  return { ...owner, ...sitter, isLoaded, side, content: getContent() } as const;
}

export type Home = ReturnType<typeof getHome>;
