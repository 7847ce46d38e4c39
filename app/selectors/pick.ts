import { memoised } from './memoised';

/** A record with these fields alone, as scenes begin to edit it. */
export const pick = memoised(
  <Entity extends object, Field extends keyof Entity>(record: Entity, fields: readonly Field[]) =>
    Object.fromEntries(fields.map((field) => [field, record[field]])) as Pick<Entity, Field>,
);
