import { actions } from '../../../actions/actions';
import { useAlreadySent } from '../../../hooks/useAlreadySent';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';

/**
 * To be sent before an application is discarded or a new one begun. An earlier attempt may have reached the server although
 * its reply was lost. If the server lists that application, its draft is deleted and `useAlreadySent` opens the
 * conversation. This load is skipped while its last result is still valid.
 */
export const refreshApplications = (ownerId: Id) =>
  actions.api.sitter.loadSitterOwnerApplications({ shadowUpdate: true, data: { id: ownerId } });

/**
 * For the pages of an application. Returns a function that creates the action to send the draft for these dates, or null
 * while one of the ids is unknown.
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
