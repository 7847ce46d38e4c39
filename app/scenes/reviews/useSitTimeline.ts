import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import type { SitParams } from '../../model/navigation/params/common';
import { selectors } from '../../selectors/selectors';

/** Loads one sit of an owner, and returns the props of a timeline with only that sit. */
export function useOwnerSitTimeline({ assignmentId, listingId }: SitParams) {
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  const loadState = useLoad(actions.api.owner.loadAssignment({ data: { id: assignmentId, listingId } }), sit);
  return { loadState, items: [{ id: String(assignmentId), listingId: String(listingId), ...sit }] };
}

/** Loads one sit of a sitter, and returns the props of a timeline with only that sit. */
export function useSitterSitTimeline({ assignmentId }: SitParams) {
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);
  const loadState = useLoad(actions.api.sitter.loadAssignment({ data: { id: assignmentId } }), sit);
  return { loadState, items: sit ? [sit] : [] };
}
