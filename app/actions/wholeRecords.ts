import { lookUp } from '../model/lookUp';
import { type Assignment, baseApplication, baseAssignment } from '../model/records/assignments';
import type { Side } from '../model/records/common';
import type { WholeRecord } from './actionTypes';

export const wholeApplication =
  (side: Side): WholeRecord =>
  (stored, { id }) =>
    lookUp(stored[side].applications.data, id);

export const wholeSit: WholeRecord = ({ owner }, { id }) => lookUp(owner.assignments.data, id);

/** Reduces the record to the named fields. Some endpoints only take those in `baseApplication` or `baseAssignment`. */
const pickFields =
  (names: readonly string[], whole: WholeRecord): WholeRecord =>
  (...args) =>
    Object.fromEntries(Object.entries(whole(...args) ?? {}).filter(([name]) => names.includes(name)));

export const baseFieldsOfApplication = (side: Side) => pickFields(baseApplication, wholeApplication(side));
export const baseFieldsOfSit = pickFields(baseAssignment, wholeSit);

/** Adds `dateChanged`: whether the dates themselves change, and not only other details of the sit. */
export const movedSit: WholeRecord = (stored, sent) => {
  const copy: Partial<Assignment> = baseFieldsOfSit(stored, sent) ?? {};
  const { startDate = copy.startDate, endDate = copy.endDate } = sent;
  return { ...copy, dateChanged: startDate !== copy.startDate || endDate !== copy.endDate };
};

// A member's reply is a field of the feedback or review that it belongs to, so the server takes that record whole.
export const repliedFeedback: WholeRecord = ({ owner }, { assignmentId }) =>
  (lookUp(owner.assignments.data, assignmentId) as Partial<Assignment> | undefined)?.feedback;
export const repliedReview: WholeRecord = ({ sitter }, { assignmentId }) =>
  (lookUp(sitter.assignments, assignmentId) as Partial<Assignment> | undefined)?.review;
