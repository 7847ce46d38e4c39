import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useProgress';
import type { SitParams } from '../../model/navigation/params/common';
import type { Assignment } from '../../model/records/assignments';
import { selectors } from '../../selectors/selectors';

/** Loads an owner's sit. Until it is there it holds its ids alone, which is all that a card's button needs. */
export function useOwnersSit({ assignmentId, listingId }: SitParams): Assignment {
  useLoad(actions.api.owner.loadAssignment({ data: { id: assignmentId } }));
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  return { id: String(assignmentId), listingId: String(listingId), ...sit };
}

/** Whether the sit that `useOwnersSit` gives is more than its ids. */
export const hasLoaded = (sit: Assignment) => Boolean(sit.startDate);

/** Loads a sitter's sit. */
export function useSittersSit({ assignmentId }: SitParams) {
  const { hasFailed } = useLoad(actions.api.sitter.loadAssignment({ data: { id: assignmentId } }));
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);
  return { sit, hasFailed };
}
