type ActionParts = { create: unknown; settings: unknown };

/**
 * The creators and the settings of a table's rows, both under the rows' names. A row is made when one of the two is
 * first asked for, since making all hundreds would hold up every start.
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
        // Whatever else an object has, such as its `constructor`, is no row.
        return Array.isArray(row) ? getOrCreate(row)[part] : row;
      },
    }) as unknown;
  return { actions: createProxy('create'), settings: createProxy('settings') };
}

/** The types of a row's action, by status. */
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
