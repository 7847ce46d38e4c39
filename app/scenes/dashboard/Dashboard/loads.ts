import { actions } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import type { Load, Test } from '../../../actions/drawnLoads';
import { getMembershipType } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { loadApplications } from '../applicationPages';

const { owner, sitter } = actions.api;

/** Which lists have loaded. A reload with `shadowUpdate` leaves its answer as it is while it runs. */
export function getLoadedLists(state: RootState) {
  const hasLoaded = (load: ApiAction) => selectors.app.getProgress(state, load).hasSucceeded;
  return {
    ownerOpenAssignments: hasLoaded(owner.loadOpenAssignments()),
    ownerConfirmedAssignments: hasLoaded(owner.loadConfirmedAssignments()),
    sitterApplications: hasLoaded(sitter.loadApplications()),
    sitterConfirmedAssignments: hasLoaded(sitter.loadConfirmedAssignments()),
  };
}

const confirmedSits = actions.app.sitter.loadConfirmedAssignments;

/** The screen tells by their request that the sitter's confirmed sits have failed, and other pages send that as well. */
export const isWantedHere = (isWanted: Test) => (load: Load) =>
  isWanted(load) || (load.type === confirmedSits().type && isWanted(sitter.loadConfirmedAssignments()));

/** What the home screen asks for. With `shadowUpdate` it asks anew, and keeps what it has on view. */
export function getLoads(state: RootState, shadowUpdate: boolean) {
  if (!selectors.app.isConnected(state)) return [];
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  const options = { shadowUpdate, forceReload: shadowUpdate };
  const { loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments } = owner;
  const ownerLoads = [loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments];
  const shown = selectors.getSitterProfileApplications(state);
  const areLoaded = getLoadedLists(state).sitterApplications;
  return [
    ...(isOwner ? ownerLoads.map((load) => load(options)) : []),
    ...(isSitter ? [confirmedSits(options)] : []),
    ...(isSitter ? [loadApplications(areLoaded ? { shadowUpdate: true, shown } : {})] : []),
  ];
}
