import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import {
  isCurrentAssignment,
  isOpenOrLastMinuteAssignment,
  isPastAssignment,
  isUpcomingAssignment,
  isVacant,
} from '../../../model/assignments';
import { idsOf } from '../../../model/lists';
import type { Id } from '../../../model/records/common';
import type { ServerAssignment } from '../../../model/records/payloads';
import {
  baseInitialResultsListState,
  deletedResultListReducer,
  type ListReply,
  loadedResultsUniqueListReducer,
  type WithResults,
  withItem,
  withoutId,
} from '../../helpers';
import { addRow, emptyPagedList, mergePage, pageOf, removeRows } from '../../pagedList';
import { createSlice, whenAny } from '../../slice';
import { mergePastSits } from '../sides/confirmedSits';
import type { ConfirmedSits } from '../sides/sides';

/** The ids of the owner's sits by phase. `assignments` has the sits themselves. */

const { owner } = settings;

const noSits: WithResults = baseInitialResultsListState;

type SitSuccess = ApiSuccess<ServerAssignment>;
type List = ApiSuccess<readonly ServerAssignment[]>;

/** Adds a loaded sit to the list of its phase, or removes it from the list if it is no longer in that phase. */
const updatePhaseList =
  (isInPhase: (sit: ServerAssignment) => boolean) =>
  <State extends WithResults>(state: State, { data: sit }: SitSuccess): State => {
    if (!sit) return state;
    return isInPhase(sit) ? addRow(state, sit.id) : removeRows(state, (id) => id === sit.id);
  };

/** Removes the sit that the reply contains. */
const removeReturnedSit = (state: WithResults, { data: sit }: SitSuccess) =>
  deletedResultListReducer(state, { requestData: sit && { id: sit.id } });

export const openAssignments = createSlice(noSits, {
  // A vacant sit that the server has listed stays in the list. The server goes by the date at the home, and in the phone's time
  // zone the first day may be over already.
  [owner.loadAssignment.SUCCESS]: (state, action: SitSuccess) =>
    isVacant(action.data) && state.results.includes(action.data?.id ?? '')
      ? state
      : updatePhaseList(isOpenOrLastMinuteAssignment)(state, action),
  [owner.loadOpenAssignments.SUCCESS]: loadedResultsUniqueListReducer,
  // An unconfirmed sit may still be in this list, because its agreement doesn't remove it. `updatePhaseList` never adds a sit
  // twice.
  ...whenAny<WithResults>(
    [owner.unconfirmConfirmedAssignment.SUCCESS, owner.createListingOpenAssignment.SUCCESS],
    updatePhaseList(() => true),
  ),
  [owner.removeListingOpenAssignment.SUCCESS]: deletedResultListReducer,
});

export const deletedAssignments = createSlice(noSits, {
  [owner.loadDeletedAssignments.SUCCESS]: loadedResultsUniqueListReducer,
  [owner.removeListingOpenAssignment.SUCCESS]: (state, { requestData }: ApiSuccess) =>
    requestData?.id === undefined ? state : addRow(state, requestData.id),
});

export const unconfirmedPastAssignments = createSlice(noSits, {
  [owner.loadUnconfirmedPastAssignments.SUCCESS]: loadedResultsUniqueListReducer,
});

export const currentAssignments = createSlice(noSits, {
  [owner.loadConfirmedAssignments.SUCCESS]: (_state, { data }: ApiSuccess<ConfirmedSits>) => ({
    results: idsOf(data?.current),
  }),
  [owner.loadCurrentAssignments.SUCCESS]: (_state, { data }: List) => ({ results: idsOf(data) }),
  [owner.loadAssignment.SUCCESS]: updatePhaseList(isCurrentAssignment),
});

export const upcomingAssignments = createSlice(noSits, {
  [owner.loadConfirmedAssignments.SUCCESS]: (_state, { data }: ApiSuccess<ConfirmedSits>) => ({
    results: idsOf(data?.upcoming),
  }),
  [owner.loadUpcomingAssignments.SUCCESS]: loadedResultsUniqueListReducer,
  [owner.loadAssignment.SUCCESS]: updatePhaseList(isUpcomingAssignment),
  [owner.unconfirmConfirmedAssignment.SUCCESS]: removeReturnedSit,
});

export const pastAssignments = createSlice(emptyPagedList, {
  [owner.loadConfirmedAssignments.SUCCESS]: mergePastSits,
  [owner.loadPastAssignments.SUCCESS]: (state, action: ApiSuccess<ListReply<ServerAssignment>>) =>
    mergePage(state, pageOf(action)),
  [owner.loadAssignment.SUCCESS]: updatePhaseList(isPastAssignment),
});

/** The future sits of the listing that was requested last, in the server's order. */
export const futureAssignments = createSlice(noSits, {
  [owner.loadListingFutureAssignments.SUCCESS]: (_state, { data }: List) => ({ results: idsOf(data) }),
});

const phases = { current: isCurrentAssignment, upcoming: isUpcomingAssignment, past: isPastAssignment };
type ByPhase = Readonly<Record<keyof typeof phases, readonly Id[]>>;

const changePhases = (
  state: { results: ByPhase },
  change: (ids: readonly Id[], phase: keyof typeof phases) => readonly Id[],
) => {
  const { current, upcoming, past } = state.results;
  const results = {
    current: change(current, 'current'),
    upcoming: change(upcoming, 'upcoming'),
    past: change(past, 'past'),
  };
  const isSame = results.current === current && results.upcoming === upcoming && results.past === past;
  return isSame ? state : { results };
};

export const confirmedAssignments = createSlice<{ results: ByPhase }>(
  { results: { current: [], upcoming: [], past: [] } },
  {
    [owner.loadConfirmedAssignments.SUCCESS]: (_state, { data }: ApiSuccess<ConfirmedSits>) => ({
      results: { current: idsOf(data?.current), upcoming: idsOf(data?.upcoming), past: idsOf(data?.past) },
    }),
    // A sit without a phase has lost its sitter. It stays until the reply to unconfirming it removes it.
    [owner.loadAssignment.SUCCESS]: (state, { data: sit }: SitSuccess) =>
      sit && Object.values(phases).some((isInPhase) => isInPhase(sit))
        ? changePhases(state, (ids, phase) =>
            phases[phase](sit) ? withItem(ids, sit.id) : withoutId(ids, sit.id),
          )
        : state,
    [owner.unconfirmConfirmedAssignment.SUCCESS]: (state, { data: sit }: SitSuccess) =>
      changePhases(state, (ids) => withoutId(ids, sit?.id)),
  },
);
