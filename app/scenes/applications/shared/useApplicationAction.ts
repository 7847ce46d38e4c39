import { actions } from '../../../actions/actions';
import { useAlreadySent } from '../../../hooks/useAlreadySent';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';

/**
 * For whoever turns from an application to something else, since it may have arrived without a clear answer: a draft that
 * turns up leads on. The request layer holds this back while what it has brought still counts.
 */
export const refreshApplications = (ownerId: Id) =>
  actions.api.sitter.loadSitterOwnerApplications({ shadowUpdate: true, data: { id: ownerId } });

/** For the pages of an application: what sends its draft for these dates, once all that it names is known. */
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
