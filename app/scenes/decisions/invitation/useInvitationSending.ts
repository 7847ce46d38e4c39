import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useSentBefore } from '../../../hooks/useSentBefore';
import type { InvitationParams } from '../../../model/navigation/params/common';
import { selectors } from '../../../selectors/selectors';

/** For the pages of an invitation: what sends its draft, once the sitter is known. */
export function useInvitationSending({ profileId, listingId, ownerId, ...params }: InvitationParams) {
  const { sitterId = params.sitterId } = useAppSelector(selectors.getSearchProfile, profileId);
  const sending = sitterId
    ? actions.app.owner.createInvitation({
        id: profileId,
        data: { sitterId, profileId, listingId, ownerId },
      })
    : null;
  useSentBefore({
    draft: (state) => selectors.app.getOwnerProfileInvitation(state, profileId, listingId),
    listed: (state) => selectors.getOwnerSitterApplicationsInvitations(state, profileId),
    sendingFor: () => sending,
  });
  return sending;
}
