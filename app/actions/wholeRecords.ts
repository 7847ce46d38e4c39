import { lookUp } from '../model/lookUp';
import { type Assignment, baseApplication, baseAssignment } from '../model/records/assignments';
import type { Side } from '../model/records/common';
import type { WholeRecord } from './actionTypes';

export const wholeApplication =
  (side: Side): WholeRecord =>
  (held, { id }) =>
    lookUp(held[side].applications.data, id);

export const wholeSit: WholeRecord = ({ owner }, { id }) => lookUp(owner.assignments.data, id);

/** Some decisions take only what stands in an editable copy. */
const only =
  (names: readonly string[], whole: WholeRecord): WholeRecord =>
  (...of) =>
    Object.fromEntries(Object.entries(whole(...of) ?? {}).filter(([name]) => names.includes(name)));

export const copyOfApplication = (side: Side) => only(baseApplication, wholeApplication(side));
export const copyOfSit = only(baseAssignment, wholeSit);

/** The server is told whether the dates move, or only what else is said of them. */
export const movedSit: WholeRecord = (held, sent) => {
  const copy: Partial<Assignment> = copyOfSit(held, sent) ?? {};
  const { startDate = copy.startDate, endDate = copy.endDate } = sent;
  return { ...copy, dateChanged: startDate !== copy.startDate || endDate !== copy.endDate };
};

/** A reply becomes part of what it answers. */
export const answeredFeedback: WholeRecord = ({ owner }, { assignmentId }) =>
  (lookUp(owner.assignments.data, assignmentId) as Partial<Assignment> | undefined)?.feedback;
export const answeredReview: WholeRecord = ({ sitter }, { assignmentId }) =>
  (lookUp(sitter.assignments, assignmentId) as Partial<Assignment> | undefined)?.review;
