import type { Id } from './records/common';

type Records<Entity> = Readonly<Record<Id, Entity>>;

/**
 * The record under the id, or nothing. Reading the map directly would promise a record, and for an id from outside, such as
 * "constructor", give what every object has.
 */
export const lookUp = <Entity>(records: Records<Entity>, id: Id | undefined): Entity | undefined =>
  id !== undefined && Object.hasOwn(records, id) ? records[id] : undefined;

/** In the order of the ids; those without a record are left out. */
export const lookUpAll = <Entity>(records: Records<Entity>, ids: readonly Id[]): Entity[] =>
  ids.flatMap((id) => lookUp(records, id) ?? []);
