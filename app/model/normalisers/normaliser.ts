type Absent = null | undefined;

/** Makes a stored record of what the server sent; an absent record is given back as it is. */
export const normaliser =
  <Payload extends object, More extends unknown[], Stored>(
    make: (payload: Payload, ...more: More) => Stored,
  ) =>
  <Given extends Payload | Absent>(given: Given, ...more: More) =>
    (given ? make(given, ...more) : given) as Stored | Extract<Given, Absent>;
