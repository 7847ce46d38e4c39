type Made = { create: unknown; settings: unknown };

/**
 * The creators and the settings of a table's rows, both under the rows' names. A row is made when one of the two is
 * first asked for, since making all hundreds would hold up every start.
 */
export function madeAtFirstUse<Row>(rows: Readonly<Record<string, Row>>, make: (row: Row) => Made) {
  const made = new Map<Row, Made>();
  function madeOf(row: Row) {
    const held = made.get(row) ?? make(row);
    made.set(row, held);
    return held;
  }
  const each = (part: keyof Made) =>
    new Proxy(rows, {
      get(_, name: string) {
        const row = rows[name];
        // Whatever else an object has, such as its `constructor`, is no row.
        return Array.isArray(row) ? madeOf(row)[part] : row;
      },
    }) as unknown;
  return { actions: each('create'), settings: each('settings') };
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
