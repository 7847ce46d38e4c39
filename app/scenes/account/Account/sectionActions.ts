/*
 * Maps each section of the account page to a function that turns the member's flags and listings
 * into a Redux action. `Record<Section, …>` makes the compiler reject a section without an entry.
 * Most entries ignore the member, while those about listings or opinions choose a scene by it. The
 * caller dispatches the result and must cope with undefined.
 */
import type { UnknownAction } from 'redux';
import { actions } from '../../../actions/actions';
import { openWebPage, trackTap } from '../../../actions/everyday';
import type { MembershipFlags } from '../../../model/membership';
import type { Id } from '../../../model/records/common';
import { webPages } from '../../../model/webPages';
import { openLink } from '../../../platform/links/open';
import { texts } from '../../../texts/texts';
import type { Section } from './sections';

const { navigate, modalNavigate } = actions.app.navigation;

type Member = MembershipFlags & {
  /** `null` until the listings have loaded. */
  listingIds: readonly Id[] | null;
};

/** Returns the action to dispatch, or undefined if a press does nothing. */
type GetPressAction = (member: Member) => UnknownAction | undefined;

/**
 * A single listing opens at once. With several, or while they are unknown, a page opens that loads them and lets the
 * member choose one. Without any there is nothing to open.
 */
const openListingScene =
  (openScene: (id: Id) => UnknownAction, openListingChoice: () => UnknownAction): GetPressAction =>
  ({ listingIds }) => {
    // `null` passes both checks, since its length is undefined. So `[]` gives no action, one id
    // opens that listing, and two ids or `null` open the choice.
    if (listingIds?.length === 0) return undefined;
    return listingIds?.length === 1 ? openScene(listingIds[0]) : openListingChoice();
  };

/**
 * The name is put together from its parts: 'Reviews' gives `AccountReviews` for a combined member,
 * `OwnerListingReviews` for an owner and `SitterProfileReviews` otherwise. The combined case is
 * tested first, because such a member may also count as an owner. The last case means a sitter, as
 * both rows are shown only to members with a side.
 */
const openReviewsOrFeedback =
  (opinions: 'Reviews' | 'Feedbacks'): GetPressAction =>
  ({ isCombinedMember, isOwner }) =>
    isCombinedMember
      ? navigate({ scene: `Account${opinions}` })
      : modalNavigate({ scene: isOwner ? `OwnerListing${opinions}` : `SitterProfile${opinions}` });

const explorePlans = () => openWebPage(webPages.EXPLORE_PLANS_NO_TABS);

/** The action of each row of `Account`. */
export const SECTION_ACTIONS: Record<Section, GetPressAction> = {
  aboutTheOwnerMembershipPlan: explorePlans,
  aboutTheSitterMembershipPlan: explorePlans,
  aboutTheCombinedMembershipPlan: explorePlans,
  allMembershipPlans: () => modalNavigate({ scene: 'AccountAllMembershipPlans' }),
  // Anyone with `isOwner` set gets the owners' page, even if they are a sitter as well.
  howKindlewickWorks: ({ isOwner }) =>
    openWebPage(isOwner ? webPages.HOW_IT_WORKS_OWNER : webPages.HOW_IT_WORKS_SITTER),
  viewAndEditListing: openListingScene(
    (id) => navigate({ scene: 'Listing', params: { id } }),
    () => navigate({ scene: 'Listings' }),
  ),
  viewAndEditProfile: () => navigate({ scene: 'SitterProfile' }),
  referFriends: () => modalNavigate({ scene: 'AccountReferFriends' }),
  myVerifications: () => openWebPage(webPages.MY_VERIFICATIONS, { title: texts.title.verifications }),
  reviews: openReviewsOrFeedback('Reviews'),
  feedback: openReviewsOrFeedback('Feedbacks'),
  myWelcomeGuide: openListingScene(
    (listingId) =>
      modalNavigate({ scene: 'OwnerWelcomeGuide', params: { listingId, showWelcomeMessage: false } }),
    () =>
      modalNavigate({
        scene: 'Listings',
        params: { forwardScene: 'OwnerWelcomeGuide', sceneProps: { showWelcomeMessage: false } },
      }),
  ),
  myCalendarReminders: openListingScene(
    (id) => modalNavigate({ scene: 'ListingReminders', params: { id } }),
    () => modalNavigate({ scene: 'Listings', params: { forwardScene: 'ListingReminders' } }),
  ),
  settings: () => navigate({ scene: 'AccountSettings' }),
  communityForum() {
    // Opens the link as soon as this function is called, not when the result is dispatched. Call
    // it only in answer to a press, never while rendering. The returned action merely tracks the
    // tap.
    openLink(webPages.COMMUNITY_FORUM.uri);
    return trackTap('Visit Community Forum');
  },
  helpAndSupport: () => modalNavigate({ scene: 'AccountSupport' }),
  vetAdviceLine: () => modalNavigate({ scene: 'AccountVetLine' }),
  appFeedback: () => modalNavigate({ scene: 'AccountAppFeedback' }),
};
