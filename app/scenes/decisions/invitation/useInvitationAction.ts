import { actions } from '../../../actions/actions';
import { useAlreadySent } from '../../../hooks/useAlreadySent';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { InvitationParams } from '../../../model/navigation/params/common';
import { selectors } from '../../../selectors/selectors';

/**
 * For the pages on which an invitation is written. Returns the action that sends the draft, or null until the sitter is known.
 * The hook also opens the conversation if an earlier request has already sent the draft.
 */
export function useInvitationAction({ profileId, listingId, ownerId, ...params }: InvitationParams) {
  const { sitterId = params.sitterId } = useAppSelector(selectors.getSearchProfile, profileId);
  const sendAction = sitterId
    ? actions.app.owner.createInvitation({
        id: profileId,
        data: { sitterId, profileId, listingId, ownerId },
      })
    : null;
  useAlreadySent({
    getDraft: (state) => selectors.app.getOwnerProfileInvitation(state, profileId, listingId),
    getApplications: (state) => selectors.getOwnerSitterApplicationsInvitations(state, profileId),
    createSendAction: () => sendAction,
  });
  return sendAction;
}
