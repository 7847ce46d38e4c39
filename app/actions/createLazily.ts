type ActionParts = { create: unknown; settings: unknown };

/**
 * The action creators and the settings of a table, both under the rows' names. Those of a row are made when one of them is
 * first used, because making those of all rows would delay every start.
 */
export function createLazily<Row>(rows: Readonly<Record<string, Row>>, make: (row: Row) => ActionParts) {
  const created = new Map<Row, ActionParts>();
  function getOrCreate(row: Row) {
    const parts = created.get(row) ?? make(row);
    created.set(row, parts);
    return parts;
  }
  const createProxy = (part: keyof ActionParts) =>
    new Proxy(rows, {
      get(_, name: string) {
        const row = rows[name];
        // Other properties of an object, such as `constructor`, aren't rows.
        return Array.isArray(row) ? getOrCreate(row)[part] : row;
      },
    }) as unknown;
  return { actions: createProxy('create'), settings: createProxy('settings') };
}

/** Status → type of the row's action with that status. */
export function typesOf<Status extends string>(
  statuses: readonly Status[],
  prefix: string,
  module: string,
  action: string,
) {
  const beginning = `${prefix}/${module}/${action}/$`;
  const types = {} as Record<Status, string>;
  for (const status of statuses) types[status] = `${beginning}${status}$`;
  return types;
}
