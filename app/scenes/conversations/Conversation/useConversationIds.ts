import { useMemo } from 'react';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { conversationWith, partiesOf } from '../../../model/conversations';
import type { ParamsOf } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import type { ConversationIds } from './conversationIds';

/** The params may lack the member's own profile or listing id. The store provides them then. */
export function useConversationIds(params: ParamsOf<'Conversation'>): ConversationIds {
  const { side, contactId } = partiesOf(params);
  const isOwner = side === 'owner';
  const memberId = useAppSelector(selectors.getAccountId);
  const ownListing = useAppSelector(selectors.getOwnerLastUpdatedListings);
  const ownProfile = useAppSelector(selectors.getSitterProfile);
  const listingId = params.listingId || (isOwner && ownListing?.id) || '';
  const profileId = params.profileId || (!isOwner && ownProfile?.id) || '';
  return useMemo(
    () => ({ ...conversationWith(side, contactId, memberId), profileId, listingId }),
    [side, contactId, memberId, profileId, listingId],
  );
}
