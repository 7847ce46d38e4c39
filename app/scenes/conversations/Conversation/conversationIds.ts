import type { Conversation } from '../../../model/conversations';
import type { SceneTarget } from '../../../model/navigation/params';

/** All four ids. `useConversationIds` adds those that the scene's params lack. */
export type ConversationIds = Required<Conversation>;

/**
 * Whether the signed-in member is the owner. This isn't a field of `ConversationIds`, because all fields of that type are
 * stored with every message in the outbox.
 */
export const isOwnerIn = ({ contactType }: ConversationIds) => contactType === 'sitter';

/** The scene of the other member: the sitter's profile, or the owner's listing. */
export const contactPage = ({ contactType, profileId, listingId }: ConversationIds): SceneTarget =>
  contactType === 'sitter'
    ? { scene: 'OwnerSitterProfile', params: { id: profileId } }
    : { scene: 'SitterOwnerListing', params: { id: listingId } };
