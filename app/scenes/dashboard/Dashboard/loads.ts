import { actions } from '../../../actions/actions';
import type { Load, LoadFilter } from '../../../actions/mountedLoads';
import { getMembershipType } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { loadApplications } from '../applicationPages';

const { owner, sitter } = actions.api;

const loadConfirmedSits = actions.app.sitter.loadConfirmedAssignments;

/**
 * Extends a filter of the loads to repeat, such as the failed ones. The home screen loads the sitter's confirmed sits with a
 * task, but takes their load state from the request that the task sends. Other pages send that request without the task. If
 * it fails there, only the request passes `isWanted`. The returned filter accepts the task as well, because otherwise "Try
 * again" would repeat nothing.
 */
export const includingConfirmedSits = (isWanted: LoadFilter) => (load: Load) =>
  isWanted(load) || (load.type === loadConfirmedSits().type && isWanted(sitter.loadConfirmedAssignments()));

export function getDashboardLoads(state: RootState) {
  if (!selectors.app.isConnected(state)) return [];
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  const { loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments } = owner;
  const ownerLoads = [loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments];
  const shown = selectors.getSitterProfileApplications(state);
  // Stays true while a reload with `shadowUpdate` is running.
  const areLoaded = selectors.app.getProgress(state, sitter.loadApplications()).hasSucceeded;
  return [
    ...(isOwner ? ownerLoads.map((load) => load()) : []),
    ...(isSitter ? [loadConfirmedSits()] : []),
    ...(isSitter ? [loadApplications(areLoaded ? { shadowUpdate: true, shown } : {})] : []),
  ];
}
