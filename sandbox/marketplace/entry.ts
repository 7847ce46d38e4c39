/** Looks up a name that came from outside: only what the table itself holds counts. */
export const entry = <T>(table: Record<string, T>, name: string | undefined): T | undefined =>
  name !== undefined && Object.hasOwn(table, name) ? table[name] : undefined;
