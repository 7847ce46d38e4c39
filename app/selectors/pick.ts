import { memoised } from './memoised';

/** A copy of the record with only these fields, for scenes that edit it. */
export const pick = memoised(
  <Entity extends object, Field extends keyof Entity>(record: Entity, fields: readonly Field[]) =>
    Object.fromEntries(fields.map((field) => [field, record[field]])) as Pick<Entity, Field>,
);
