import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import type { SitParams } from '../../model/navigation/params/common';
import { selectors } from '../../selectors/selectors';

/** The only page of a timeline that is about one sit of an owner. */
export function useOwnerSitTimeline({ assignmentId, listingId }: SitParams) {
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  const loadState = useLoad(actions.api.owner.loadAssignment({ data: { id: assignmentId, listingId } }), sit);
  return { loadState, items: [{ id: String(assignmentId), listingId: String(listingId), ...sit }] };
}

/** The same for one sit of a sitter. */
export function useSitterSitTimeline({ assignmentId }: SitParams) {
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);
  const loadState = useLoad(actions.api.sitter.loadAssignment({ data: { id: assignmentId } }), sit);
  return { loadState, items: sit ? [sit] : [] };
}
