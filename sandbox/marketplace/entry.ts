/** Looks up a name from a request. Ignores inherited properties, such as "constructor". */
export const entry = <T>(table: Record<string, T>, name: string | undefined): T | undefined =>
  name !== undefined && Object.hasOwn(table, name) ? table[name] : undefined;
