import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useSentBefore } from '../../../hooks/useSentBefore';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';

/**
 * For whoever turns from an application to something else, since it may have arrived without a clear answer: a draft that
 * turns up leads on. The request layer holds this back while what it has brought still counts.
 */
export const askForApplications = (ownerId: Id) =>
  actions.api.sitter.loadSitterOwnerApplications({ shadowUpdate: true, data: { id: ownerId } });

/** For the pages of an application: what sends its draft for these dates, once all that it names is known. */
export function useApplicationSending(listingId: Id) {
  const { ownerId } = useAppSelector(selectors.getSearchListing, listingId);
  const profileId = useAppSelector(selectors.getSitterProfile)?.id;
  const sendingFor = ([id]: readonly Id[]) =>
    id && ownerId && profileId
      ? actions.app.sitter.createApplication({ id, data: { listingId, ownerId, profileId } })
      : null;
  useSentBefore({
    draft: (state) => selectors.app.getApplication(state, listingId),
    listed: (state) => selectors.getSitterOwnerApplications(state, ownerId ?? ''),
    sendingFor,
  });
  return sendingFor;
}
