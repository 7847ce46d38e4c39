import { useMemo } from 'react';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { conversationWith, partiesOf } from '../../../model/conversations';
import type { ParamsOf } from '../../../model/navigation/params';
import type { ConversationEntry } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import type { ConversationIds } from './conversationIds';

/** The params may lack the profile or listing id. The member's own record or the inbox provides it then. */
export function useConversationIds(params: ParamsOf<'Conversation'>): ConversationIds {
  const { side, contactId } = partiesOf(params);
  const isOwner = side === 'owner';
  const memberId = useAppSelector(selectors.getAccountId);
  const ownListing = useAppSelector(selectors.getOwnerLastUpdatedListings);
  const ownProfile = useAppSelector(selectors.getSitterProfile);
  const isThisConversation = (entry: ConversationEntry) =>
    entry.membershipType === side && entry.contactId === contactId;
  const idInInbox = useAppSelector(
    (state) =>
      selectors.getInboxMessages(state).find(isThisConversation)?.[isOwner ? 'profileId' : 'listingId'],
  );
  const listingId = params.listingId || (isOwner ? ownListing?.id : idInInbox) || '';
  const profileId = params.profileId || (isOwner ? idInInbox : ownProfile?.id) || '';
  return useMemo(
    () => ({ ...conversationWith(side, contactId, memberId), profileId, listingId }),
    [side, contactId, memberId, profileId, listingId],
  );
}
