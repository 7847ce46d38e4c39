import type { Id } from '../config/actionTypes';

/** The record under the id, or nothing: reading the map directly would promise a record. */
export const lookUp = <Entity>(records: Readonly<Record<Id, Entity>>, id: Id): Entity | undefined =>
  records[id];
