import { actions } from '../../../actions/actions';
import { useAlreadySent } from '../../../hooks/useAlreadySent';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';

/**
 * Loads the sitter's applications to this owner, unless the last result is still valid. Dispatch this load before the sitter
 * discards an application or begins a new one: an earlier request may have reached the server although its reply was lost. If
 * the server lists that application, its draft is deleted, and `useAlreadySent` opens the conversation.
 */
export const refreshApplications = (ownerId: Id) =>
  actions.api.sitter.loadSitterOwnerApplications({ shadowUpdate: true, data: { id: ownerId } });

/**
 * For the pages on which an application is written. Returns a function that takes the ids of the chosen dates and creates the
 * action to send the draft, or null while the owner or the sitter's profile is unknown. The hook also opens the conversation if
 * an earlier request has already sent the draft.
 */
export function useApplicationAction(listingId: Id) {
  const { ownerId } = useAppSelector(selectors.getSearchListing, listingId);
  const profileId = useAppSelector(selectors.getSitterProfile)?.id;
  const createSendAction = ([id]: readonly Id[]) =>
    id && ownerId && profileId
      ? actions.app.sitter.createApplication({ id, data: { listingId, ownerId, profileId } })
      : null;
  useAlreadySent({
    getDraft: (state) => selectors.app.getApplication(state, listingId),
    getApplications: (state) => selectors.getSitterOwnerApplications(state, ownerId ?? ''),
    createSendAction,
  });
  return createSendAction;
}
