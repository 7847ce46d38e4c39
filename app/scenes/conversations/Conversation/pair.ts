import type { Conversation } from '../../../model/conversations';
import type { SceneTarget } from '../../../model/navigation/params';

/** The scene is always opened with all four ids. */
export type Pair = Required<Conversation>;

/** An owner knows the contact by a profile, a sitter by a listing. */
export const contactPage = ({ contactType, profileId, listingId }: Pair): SceneTarget =>
  contactType === 'sitter'
    ? { scene: 'OwnerSitterProfile', params: { id: profileId } }
    : { scene: 'SitterOwnerListing', params: { id: listingId } };
