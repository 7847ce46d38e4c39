import { actions, actionsSettings } from '../../../actions/actions';
import type { ApiActionSettings } from '../../../actions/actionTypes';
import type { RequestStatusEntry } from '../../../actions/requests/status';
import { getMembershipType } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { loadApplications } from '../applicationPages';

const { owner, sitter } = actionsSettings.api;

function listsThatStandAt(...statuses: RequestStatusEntry['status'][]) {
  const of = ({ module }: ApiActionSettings) => [module, '', null, 'LOAD', statuses] as const;
  const lists = {
    ownerOpenAssignments: of(owner.loadOpenAssignments),
    ownerConfirmedAssignments: of(owner.loadConfirmedAssignments),
    sitterApplications: of(sitter.loadApplications),
    sitterConfirmedAssignments: of(sitter.loadConfirmedAssignments),
  };
  return (state: RootState) => selectors.app.requestsStatus(state, lists);
}

/** Which lists have loaded. A reload with `shadowUpdate` leaves its answer as it is while it runs. */
export const getLoadedLists = listsThatStandAt('SUCCESS');
export const getFailedLists = listsThatStandAt('FAILURE', 'ERROR');
export const getEndedLists = listsThatStandAt('SUCCESS', 'FAILURE', 'ERROR');

/** What the home screen asks for. With `shadowUpdate` it asks anew, and keeps what it has on view. */
export function getLoads(state: RootState, shadowUpdate: boolean) {
  if (!selectors.app.isConnected(state)) return [];
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
  const options = { shadowUpdate, forceReload: shadowUpdate };
  const { loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments } =
    actions.api.owner;
  const ownerLoads = [loadListings, loadOpenAssignments, loadConfirmedAssignments, loadPastAssignments];
  const shown = selectors.getSitterProfileApplications(state).length;
  const hasApplications = getLoadedLists(state).sitterApplications && shown > 0;
  return [
    ...(isOwner ? ownerLoads.map((load) => load(options)) : []),
    ...(isSitter ? [actions.app.sitter.loadConfirmedAssignments(options)] : []),
    ...(isSitter ? [loadApplications(hasApplications ? { shadowUpdate: true, shown } : {})] : []),
  ];
}
