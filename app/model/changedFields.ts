/**
 * The fields of a form that differ from the record. Only these are sent, because the others may have changed
 * on another device.
 */
export const changedFields = <Fields extends object>(now: Fields, before: Fields) =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => value !== before[name as keyof Fields]),
  ) as Partial<Fields>;
