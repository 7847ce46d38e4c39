import type { Id } from '../model/records/common';

type Records<Entity> = Readonly<Record<Id, Entity>>;

/** The record under the id, or nothing: reading the map directly would promise a record. */
export const lookUp = <Entity>(records: Records<Entity>, id: Id): Entity | undefined => records[id];

/** In the order of the ids; those without a record are left out. */
export const lookUpAll = <Entity>(records: Records<Entity>, ids: readonly Id[]): Entity[] =>
  ids.flatMap((id) => lookUp(records, id) ?? []);
