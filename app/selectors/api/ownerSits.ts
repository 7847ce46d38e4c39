import { lookUp } from '../../model/lookUp';
import { type Assignment, openAssignmentProps } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { noFields, noItems } from '../empty';
import { createSelector } from '../memoised';
import { pick } from '../pick';
import { createRecordSelectors } from '../sides';

const sits = createRecordSelectors(
  (state) => state.api.owner.assignments.data,
  (state) => state.api.owner.sitter.messages,
  'sitterId',
);

const noSit: Partial<Assignment> = noFields;

/** The record may consist only of dates or applications, if these were loaded before the sit itself. */
export const getOwnerAssignmentParts = (state: RootState, assignmentId: Id) =>
  sits.getOne(state, assignmentId) ?? noSit;

export function getOwnerAssignment(state: RootState, assignmentId: Id) {
  const sit = getOwnerAssignmentParts(state, assignmentId);
  return sit.id ? sit : noSit;
}

type Phase = 'open' | 'current' | 'upcoming' | 'past' | 'deleted' | 'unconfirmedPast';

const createLatestFirstSelector = (phase: Phase) =>
  createSelector(
    [sits.createListSelector((state) => state.api.owner[`${phase}Assignments`].results)],
    (phaseSits) => assignmentsDateSortHelper([...phaseSits]),
  );
type SitsSelector = ReturnType<typeof createLatestFirstSelector>;

const createReversedSelector = (getSits: SitsSelector) =>
  createSelector([getSits], (phaseSits) => [...phaseSits].reverse());

const createByIdsSelector = (getSits: SitsSelector) =>
  createSelector([getSits, (_state: RootState, ids?: readonly Id[]) => ids ?? noItems], (phaseSits, ids) =>
    phaseSits.filter(({ id }) => ids.includes(id)),
  );

const getOpenLatestFirst = createLatestFirstSelector('open');
export const getOwnerOpenAssignments = createReversedSelector(getOpenLatestFirst);
/** @public */
export const getOwnerOpenAssignmentsByIds = createByIdsSelector(getOpenLatestFirst);
export const getOwnerCurrentAssignments = createLatestFirstSelector('current');
export const getOwnerUpcomingAssignments = createReversedSelector(createLatestFirstSelector('upcoming'));
export const getOwnerPastAssignments = createLatestFirstSelector('past');
export const getOwnerDeletedAssignments = createLatestFirstSelector('deleted');
/** @public */
export const getOwnerDeletedAssignmentsByIds = createByIdsSelector(getOwnerDeletedAssignments);
export const getOwnerUnconfirmedPastAssignments = createLatestFirstSelector('unconfirmedPast');
/** @public */
export const getOwnerUnconfirmedPastAssignmentsByIds = createByIdsSelector(
  getOwnerUnconfirmedPastAssignments,
);
/**
 * The future sits of the listing that was requested last, in the server's order.
 * @public
 */
export const getOwnerListingFutureAssignments = sits.createListSelector(
  (state) => state.api.owner.futureAssignments.results,
);

/** Counts only the sits that are loaded. */
export const getOwnerPastAssignmentsCount = (state: RootState) =>
  state.api.owner.pastAssignments.results.length;
/**
 * The cursor for the next page. Each page of past sits sets it. So does a reply with the confirmed sits, but if that has no past
 * ones, it removes the cursor.
 */
export const getOwnerPastAssignmentsCursor = (state: RootState) =>
  state.api.owner.pastAssignments.pages?.cursor;
/**
 * Past sits that the owner has reviewed.
 * @public
 */
export const getOwnerProfileReviews = createSelector([getOwnerPastAssignments], (pastSits) =>
  pastSits.filter(({ review }) => review),
);
/** @public */
export const getOwnerConfirmedAssignments = (state: RootState) => state.api.owner.confirmedAssignments;
/**
 * The fields of a sit that the scenes of open sits use.
 * @public
 */
export function getOwnerOpenAssignment(state: RootState, assignmentId: Id) {
  const sit = lookUp(state.api.owner.assignments.data, assignmentId);
  return sit ? pick(sit, openAssignmentProps) : null;
}
