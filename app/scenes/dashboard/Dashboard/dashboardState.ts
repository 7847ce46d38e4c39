import { actions } from '../../../actions/actions';
import { getMembershipType } from '../../../model/membership';
import { isReadyOrEmpty } from '../../../selectors/app/progress';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { loadApplications } from '../applicationPages';
import { getListingIsEmpty } from './listingCompleteness';

const { owner, sitter } = actions.api;
const { getLoadState } = selectors.app;

function getOwnerSide(state: RootState, isOwner: boolean) {
  // A member who is now only a sitter may still have a listing in the store.
  const listing = isOwner ? selectors.getListing(state) : undefined;
  const open = selectors.getOwnerOpenAssignments(state);
  const confirmed = [
    ...selectors.getOwnerCurrentAssignments(state),
    ...selectors.getOwnerUpcomingAssignments(state),
  ];
  const sits = [...confirmed, ...selectors.getOwnerPastAssignments(state)];
  const dates = [...open, ...confirmed];
  return {
    lists: [
      [owner.loadListings(), listing],
      [owner.loadOpenAssignments(), open],
      [owner.loadConfirmedAssignments(), sits],
    ] as const,
    listingId: listing?.id,
    /**
     * Whether the server has replied with a listing, or that there is none. Until then the owner can't be told what is
     * missing. Other members have no listing to wait for.
     */
    listingIsKnown: !isOwner || isReadyOrEmpty(getLoadState(state, owner.loadListings(), listing)),
    listingIsPublished: Boolean(listing?.publishedDate),
    listingIsInReview: Boolean(listing?.inReview),
    listingHasDates: listing !== undefined && dates.length > 0,
    listingIsEmpty:
      listing !== undefined &&
      !listing.publishedDate &&
      getListingIsEmpty(listing, dates, selectors.getOwnerAddress(state)),
    hasOwnerOpenAssignments: open.length > 0,
    hasOwnerConfirmedAssignments: sits.length > 0,
  };
}

function getSitterSide(state: RootState) {
  const hasConfirmed = selectors.app.getSitterHasEverHadAConfirmedAssignment(state);
  return {
    lists: [
      [sitter.loadConfirmedAssignments(), hasConfirmed],
      [loadApplications(), selectors.getSitterProfileApplications(state)],
    ] as const,
    hasSitterConfirmedAssignments: hasConfirmed,
    hasSitterApplications:
      selectors.app.getSitterApplicationsActiveNotCancelledDeclinedDeleted(state).length > 0,
  };
}

/** The state of the home screen in plain values, so that it can be compared. The carousels read their records themselves. */
export function getDashboardState(state: RootState) {
  const { isActive, isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  const side = isSitter ? (isOwner ? 'combined' : 'sitter') : 'owner';
  const { lists: ownerLists, ...ownerSide } = getOwnerSide(state, isOwner);
  const { lists: sitterLists, ...sitterSide } = getSitterSide(state);

  const hasSits =
    (side !== 'sitter' && (ownerSide.hasOwnerOpenAssignments || ownerSide.hasOwnerConfirmedAssignments)) ||
    (side !== 'owner' && (sitterSide.hasSitterConfirmedAssignments || sitterSide.hasSitterApplications));
  const lists = [...(side === 'sitter' ? [] : ownerLists), ...(side === 'owner' ? [] : sitterLists)];
  // While offline, no load is sent, so there is none to wait for.
  const isOffline = !selectors.app.isConnected(state);
  const loadState = getLoadState(state, isOffline ? [] : lists.map(([load]) => load), hasSits);
  const hasFailed = lists.some(([load, stored]) => getLoadState(state, load, stored) === 'failed');

  function getContent() {
    const { listingId, listingIsKnown, listingIsPublished, listingHasDates } = ownerSide;
    const needsListingPrompt = listingIsKnown && !listingIsPublished && !listingHasDates;
    if (!isActive) return 'inactive';
    // An owner's prompt needs only the listing, so it doesn't wait for the other lists.
    if (needsListingPrompt && side === 'owner') return 'prompt';
    if (loadState === 'ready' || (loadState === 'loading' && !isOffline)) return 'carousels';
    if (loadState !== 'empty' && !(needsListingPrompt && listingId)) return 'failed';
    if (side === 'sitter') return 'newcomer';
    return needsListingPrompt ? 'prompt' : 'carousels';
  }

  return {
    ...ownerSide,
    ...sitterSide,
    loadState,
    hasFailed,
    isRetryingFirstLoad: lists.some(([load]) => selectors.app.isRetryingFirstLoad(state, load)),
    side,
    content: getContent(),
  } as const;
}

export type DashboardState = ReturnType<typeof getDashboardState>;
