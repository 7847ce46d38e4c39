import { actions } from '../../actions/actions';
import type { Application, Assignment } from '../../model/records/assignments';

/** The conversation between the two members of a sit or an application. */
export function openConversation(contactType: 'owner' | 'sitter', about: Assignment | Application) {
  const { ownerId, sitterId, profileId, listingId } = about;
  return actions.app.navigation.modalNavigate({
    scene: 'Conversation',
    params: {
      contactType,
      ownerId: ownerId ?? '',
      sitterId: sitterId ?? '',
      profileId: profileId ?? '',
      listingId: listingId ?? '',
    },
  });
}
