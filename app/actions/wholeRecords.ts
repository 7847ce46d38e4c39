import { baseApplication, baseAssignment } from '../model/records/assignments';
import type { Side } from '../model/records/common';
import type { HeldRecord } from './actionTypes';

type Held = { data: Readonly<Record<string, object>> };
/** What these read of the store's `api` tree. */
type Tree = {
  account: { pushNotificationSubscriptions: object };
  owner: Record<'applications' | 'assignments', Held>;
  sitter: Record<'applications', Held>;
};

const held =
  (recordsIn: (tree: Tree) => Held, fields: readonly string[]): HeldRecord =>
  (tree, { id }) => {
    const record = new Map(Object.entries(recordsIn(tree as Tree).data[String(id)] ?? {}));
    return Object.fromEntries(fields.map((field) => [field, record.get(field)]));
  };

export const wholeSit = held(({ owner }) => owner.assignments, baseAssignment);
export const wholeApplication = (side: Side) => held((tree) => tree[side].applications, baseApplication);
export const allSubscriptions: HeldRecord = (tree) => (tree as Tree).account.pushNotificationSubscriptions;
