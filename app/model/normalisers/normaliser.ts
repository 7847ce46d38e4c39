type Absent = null | undefined;

/**
 * Requires every field of the record, even if its value is undefined, except those in `Omitted`. A new field therefore
 * doesn't compile until its normaliser handles it.
 */
export type AllFields<Stored, Omitted extends keyof Stored = never> = Pick<Stored, Omitted> & {
  [Name in Exclude<keyof Stored, Omitted>]: Stored[Name];
};

/**
 * Creates a function that turns a payload from the server into a stored record. It returns null and
 * undefined unchanged.
 */
export const normaliser =
  <Payload extends object, More extends unknown[], Stored>(
    make: (payload: Payload, ...more: More) => Stored,
  ) =>
  <Given extends Payload | Absent>(given: Given, ...more: More) =>
    (given ? make(given, ...more) : given) as Stored | Extract<Given, Absent>;

/** The server's other names for some fields, each with the name in the store. */
const STORED_AS: Partial<Record<string, string>> = {
  reviewing: 'isReviewing',
  numberOfApplicants: 'applicationsCount',
  applicantsNewMessagesCount: 'newMessagesCount',
  partnerFirstName: 'partner',
  policy: 'policeCheck',
};

/**
 * Merges a payload over the stored record: fields that the payload lacks keep their stored value. If it has a field
 * under the server's other name, the stored value is dropped, because the payload is newer.
 */
export function mergePayload<Payload extends object>(stored: object | undefined, payload: Payload): Payload {
  const replacedFields = Object.keys(payload).flatMap((name) => STORED_AS[name] ?? []);
  return { ...stored, ...Object.fromEntries(replacedFields.map((name) => [name, undefined])), ...payload };
}
