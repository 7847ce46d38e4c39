type Absent = null | undefined;

/** A record with a line for each field, be it an empty one, but for those named: a new field without one doesn't compile. */
export type AllFields<Stored, Omitted extends keyof Stored = never> = Pick<Stored, Omitted> & {
  [Name in Exclude<keyof Stored, Omitted>]: Stored[Name];
};

/** Makes a stored record of what the server sent; an absent record is given back as it is. */
export const normaliser =
  <Payload extends object, More extends unknown[], Stored>(
    make: (payload: Payload, ...more: More) => Stored,
  ) =>
  <Given extends Payload | Absent>(given: Given, ...more: More) =>
    (given ? make(given, ...more) : given) as Stored | Extract<Given, Absent>;

/** What an answer may bring under the first of these names, a stored record holds under the second. */
const STORED_AS: Partial<Record<string, string>> = {
  reviewing: 'isReviewing',
  numberOfApplicants: 'applicationsCount',
  applicantsNewMessagesCount: 'newMessagesCount',
  partnerFirstName: 'partner',
  policy: 'policeCheck',
};

/** A payload with what it leaves out as it is held. Whatever it tells, under either name, is newer. */
export function mergePayload<Payload extends object>(stored: object | undefined, payload: Payload): Payload {
  const replacedFields = Object.keys(payload).flatMap((name) => STORED_AS[name] ?? []);
  return { ...stored, ...Object.fromEntries(replacedFields.map((name) => [name, undefined])), ...payload };
}
