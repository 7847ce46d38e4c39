import { actions } from '../../../actions/actions';
import type { Load, LoadFilter } from '../../../actions/mountedLoads';
import { getMembershipType } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { loadApplications } from '../applicationPages';

const { owner, sitter } = actions.api;

const loadConfirmedSits = actions.app.sitter.loadConfirmedAssignments;

/** The screen tells by their request that the sitter's confirmed sits have failed, and other pages send that as well. */
export const includingConfirmedSits = (isWanted: LoadFilter) => (load: Load) =>
  isWanted(load) || (load.type === loadConfirmedSits().type && isWanted(sitter.loadConfirmedAssignments()));

/** What the home screen asks for. With `shadowUpdate` it asks anew, and keeps what it has on view. */
export function getDashboardLoads(state: RootState, shadowUpdate: boolean) {
  if (!selectors.app.isConnected(state)) return [];
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  const options = { shadowUpdate, forceReload: shadowUpdate };
  const { loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments } = owner;
  const ownerLoads = [loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments];
  const shown = selectors.getSitterProfileApplications(state);
  // A reload with `shadowUpdate` leaves its answer as it is while it runs.
  const areLoaded = selectors.app.getProgress(state, sitter.loadApplications()).hasSucceeded;
  return [
    ...(isOwner ? ownerLoads.map((load) => load(options)) : []),
    ...(isSitter ? [loadConfirmedSits(options)] : []),
    ...(isSitter ? [loadApplications(areLoaded ? { shadowUpdate: true, shown } : {})] : []),
  ];
}
