import { lookUp } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { createSelector } from '../memoised';
import { createReader } from '../sides';

const sits = createReader(
  (state) => state.api.sitter.assignments,
  (state) => state.api.sitter.owner.messages,
  'ownerId',
);

/** Null also while only the sit's guide has come. */
export function getSitterAssignment(state: RootState, assignmentId: Id) {
  const sit = sits.getOne(state, assignmentId);
  return sit?.id ? sit : null;
}
export const getSitterOwnerWelcomeGuide = (state: RootState, assignmentId: Id) => {
  const sit = lookUp(state.api.sitter.assignments, assignmentId);
  return sit ? sit.welcomeGuide : null;
};

const createEarliestFirstSelector = (phase: 'currentAssignments' | 'upcomingAssignments') =>
  createSelector([sits.createListSelector((state) => state.api.sitter[phase].results)], (phaseSits) =>
    assignmentsDateSortHelper([...phaseSits]).reverse(),
  );
export const getSitterProfileCurrentAssignments = createEarliestFirstSelector('currentAssignments');
export const getSitterProfileUpcomingAssignments = createEarliestFirstSelector('upcomingAssignments');
/** The one that ended last comes first. */
export const getSitterProfilePastAssignments = createSelector(
  [sits.createListSelector((state) => state.api.sitter.pastAssignments.results)],
  (pastSits) => assignmentsDateSortHelper([...pastSits], 'endDate'),
);
/**
 * Past sits that the owner has reviewed.
 * @public
 */
export const getSitterProfileReviews = createSelector([getSitterProfilePastAssignments], (pastSits) =>
  pastSits.filter(({ review }) => review),
);

/** @public */
export const getSitterProfileUpcomingAssignmentsUnsorted = (state: RootState) =>
  state.api.sitter.upcomingAssignments.results;
/** @public */
export const getSitterProfilePastAssignmentsUnsorted = (state: RootState) =>
  state.api.sitter.pastAssignments.results;
/** @public */
export const getSitterProfileConfirmedAssignments = (state: RootState) =>
  state.api.sitter.confirmedAssignments;
/** Where the next page goes on; absent until this run has loaded the first. */
export const getSitterPastAssignmentsCursor = (state: RootState) =>
  state.api.sitter.pastAssignments.pages?.cursor;
/** What the server counts, loaded or not. */
export const getSitterPastAssignmentsCount = (state: RootState) => state.api.sitter.pastAssignments.count;
