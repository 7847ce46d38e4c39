import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { locationName } from '../../../model/places';
import { getProfileName } from '../../../model/profiles';
import type { Media } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { type ConversationIds, isOwnerIn } from './conversationIds';

export type Contact = { name: string; place: string; avatarPhoto: Media };

const { api, app } = actions;

/** Rendered as the placeholder picture. */
const NO_AVATAR: Media = { publicId: '' };

/** Loads the other member and the applications between the two. The name and the place are empty until then. */
export function useContact(conversation: ConversationIds): Contact {
  const { ownerId, profileId, listingId } = conversation;
  const isOwner = isOwnerIn(conversation);
  const [ofProfile, ofOwner] = [{ data: { id: profileId } }, { data: { id: ownerId } }];
  const loads = isOwner
    ? [api.search.loadProfile(ofProfile), api.owner.loadOwnerSitterApplications(ofProfile)]
    : [
        api.search.loadListing({ data: { id: listingId } }),
        app.sitter.loadSitterOwnerApplications(ofOwner),
        app.sitter.loadSitterOwnerInvitations(ofOwner),
      ];
  // The id of the contact's profile or home may be unknown until the inbox has loaded.
  useLoad(loads.filter(({ data }) => data.id));

  const profile = useAppSelector(selectors.getSearchProfile, profileId);
  const listing = useAppSelector(selectors.getSearchListing, listingId);
  return {
    name: isOwner ? getProfileName(profile) : (listing.ownerName ?? ''),
    place: locationName((isOwner ? profile : listing).location, true),
    avatarPhoto: (isOwner ? profile.sitterAvatarPhoto : listing.ownerAvatarPhoto) ?? NO_AVATAR,
  };
}
