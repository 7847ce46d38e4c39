/*
 * Selects a sit from the store, has it loaded, and returns the state of that load with a list of
 * at most one item.
 */
import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import type { SitParams } from '../../model/navigation/params/common';
import { selectors } from '../../selectors/selectors';

/** The one page of a timeline about an owner's sit. */
export function useOwnersSit({ assignmentId, listingId }: SitParams) {
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  const answer = useLoad(actions.api.owner.loadAssignment({ data: { id: assignmentId, listingId } }), sit);
  // The sit is spread last, so its own fields win once it is there. Before that, the ids 1 and 2
  // give the item { id: '1', listingId: '2' }.
  return { answer, items: [{ id: String(assignmentId), listingId: String(listingId), ...sit }] };
}

/** The same of a sitter's. */
export function useSittersSit({ assignmentId }: SitParams) {
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);
  const answer = useLoad(actions.api.sitter.loadAssignment({ data: { id: assignmentId } }), sit);
  // Unlike the owner's list, this one is empty until the sit is in the store.
  return { answer, items: sit ? [sit] : [] };
}
