import type { Conversation } from '../../../model/conversations';
import type { SceneTarget } from '../../../model/navigation/params';

/** The scene is always opened with all four ids. */
export type ConversationIds = Required<Conversation>;

/** The member is the owner of the two. No field of the pair, since each text is stored with all of these. */
export const isOwnerIn = ({ contactType }: ConversationIds) => contactType === 'sitter';

/** An owner knows the contact by a profile, a sitter by a listing. */
export const contactPage = ({ contactType, profileId, listingId }: ConversationIds): SceneTarget =>
  contactType === 'sitter'
    ? { scene: 'OwnerSitterProfile', params: { id: profileId } }
    : { scene: 'SitterOwnerListing', params: { id: listingId } };
