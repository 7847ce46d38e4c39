import { lookUp } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { createSelector } from '../memoised';
import { createRecordSelectors } from '../sides';

const sits = createRecordSelectors(
  (state) => state.api.sitter.assignments,
  (state) => state.api.sitter.owner.messages,
  'ownerId',
);

/** Null as long as only the sit's welcome guide has been loaded. */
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
/** Sorted by end date, latest first. */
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
/**
 * The cursor for the next page. Each page of past sits sets it. So does a reply with the confirmed sits, but if that has no past
 * ones, it removes the cursor.
 */
export const getSitterPastAssignmentsCursor = (state: RootState) =>
  state.api.sitter.pastAssignments.pages?.cursor;
/** The server's count, including sits that aren't loaded. */
export const getSitterPastAssignmentsCount = (state: RootState) => state.api.sitter.pastAssignments.count;
