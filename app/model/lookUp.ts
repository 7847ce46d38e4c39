import type { Id } from './records/common';

type Records<Entity> = Readonly<Record<Id, Entity>>;

/**
 * The record with this id, or undefined. `records[id]` would have the type of a record even if there is none. For an id
 * from outside, such as "constructor", it would return a property that every object has.
 */
export const lookUp = <Entity>(records: Records<Entity>, id: Id | undefined): Entity | undefined =>
  id !== undefined && Object.hasOwn(records, id) ? records[id] : undefined;

/** The records in the order of the ids. Ids without a record are left out. */
export const lookUpAll = <Entity>(records: Records<Entity>, ids: readonly Id[]): Entity[] =>
  ids.flatMap((id) => lookUp(records, id) ?? []);
