import { type Assignment, baseApplication, baseAssignment } from '../model/records/assignments';
import type { Side } from '../model/records/common';
import type { HeldRecord } from './actionTypes';
import { generateStatusKey, type RequestStatusMap } from './requests/status';

type Held = { data: Readonly<Record<string, object>> };
/** What these read of the store's `api` tree. */
type Tree = {
  status: RequestStatusMap;
  account: { pushNotificationSubscriptions: object };
  owner: Record<'applications' | 'assignments', Held>;
  sitter: Record<'applications', Held> & { assignments: Held['data'] };
};

const held =
  (recordsIn: (tree: Tree) => Held, fields: readonly string[]): HeldRecord =>
  (tree, { id }) => {
    const record = new Map(Object.entries(recordsIn(tree as Tree).data[String(id)] ?? {}));
    return Object.fromEntries(fields.map((field) => [field, record.get(field)]));
  };

const heldSit = held(({ owner }) => owner.assignments, baseAssignment);
/** One that has lain in the phone since an earlier run may bring former dates back, of which every applicant would hear. */
export const wholeSit: HeldRecord = (tree, sent) => {
  const loads = (tree as Tree).status[generateStatusKey('OWNER_ASSIGNMENT', sent.id)];
  return loads?.LOAD?.isLoaded ? heldSit(tree, sent) : undefined;
};
export const wholeApplication = (side: Side) => held((tree) => tree[side].applications, baseApplication);

const answered =
  (sitsIn: (tree: Tree) => Held['data'], kind: 'review' | 'feedback'): HeldRecord =>
  (tree, { assignmentId }) => {
    const sit: Partial<Assignment> | undefined = sitsIn(tree as Tree)[String(assignmentId)];
    return sit?.[kind] ?? {};
  };
/** What a reply becomes part of. */
export const answeredFeedback = answered(({ owner }) => owner.assignments.data, 'feedback');
export const answeredReview = answered(({ sitter }) => sitter.assignments, 'review');

export const allSubscriptions: HeldRecord = (tree) => (tree as Tree).account.pushNotificationSubscriptions;
