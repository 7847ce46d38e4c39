import { getApplication, getAssignment } from '../model/normalisers/assignments';
import {
  type Application,
  type Assignment,
  baseApplication,
  baseAssignment,
} from '../model/records/assignments';
import type { WholeRecord } from './actionTypes';

const only = (record: object, names: readonly string[]) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => names.includes(name)));

export const wholeSit: WholeRecord = (sit) => only(getAssignment(sit as Assignment), baseAssignment);
export const wholeApplication: WholeRecord = (application) =>
  only(getApplication(application as Application), baseApplication);
/** A reply becomes part of what it answers. */
export const answered =
  (kind: 'review' | 'feedback'): WholeRecord =>
  (sit: Partial<Assignment>) =>
    sit[kind] ?? {};
