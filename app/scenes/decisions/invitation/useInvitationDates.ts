import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad, useLoadOnce } from '../../../hooks/useLoad';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';

const { owner, search } = actions.api;
const { application, invited, confirmed } = texts.label.applicationTypes;
const REASONS = { application, invitation: invited, confirmed };

/** The open dates of a listing, those to which this sitter can't be invited, and those that the owner has ticked. */
export function useInvitationDates(listingId: Id, profileId: Id) {
  const dates = useAppSelector(selectors.getOwnerListingOpenAssignmentsAscending, listingId);
  const loadState = useLoad(owner.loadListingOpenAssignments({ data: { listingId } }), dates);
  useLoad(owner.loadOwnerSitterApplications({ data: { id: profileId } }));
  useLoad(owner.loadOwnerSitterInvitations({ data: { id: profileId } }));
  useLoad(search.loadProfile({ data: { id: profileId } }));
  useLoadOnce(actions.app.messages.loadInbox());

  const { sitterId } = useAppSelector(selectors.getSearchProfile, profileId);
  const hasConversation = useAppSelector(selectors.app.hasOwnerConversation, sitterId ?? '');

  // Despite the selector's name, these dates aren't available: the sitter has applied, was invited or has agreed.
  const taken = useAppSelector(
    selectors.app.getOwnerListingAvailableSitterOpenAssignments,
    listingId,
    profileId,
  );
  const reasons = new Map<Id, string>(taken.map(({ id, applicationType }) => [id, REASONS[applicationType]]));
  // The owner can only offer private dates to a sitter with whom they have a conversation.
  const disabled = dates
    .filter(({ id, isPrivate }) => reasons.has(id) || (isPrivate && !hasConversation))
    .map(({ id }) => id);

  const draft = useAppSelector((state) =>
    selectors.app.getOwnerProfileInvitation(state, profileId, listingId),
  );
  const [allTicked, setTicked] = useState(draft?.assignments ?? []);
  // Dates that were ticked earlier may have been deleted since, or be unavailable now.
  const ticked = allTicked
    .map(String)
    .filter((id) => dates.some((open) => open.id === id) && !disabled.includes(id));

  return {
    loadState,
    sitterId,
    hasConversation,
    dates,
    disabled,
    reasons,
    ticked,
    setTicked,
  };
}
