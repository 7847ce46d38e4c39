/** An answer that is not a success, in the marketplace's form: field, then its message keys. */
export class ErrorReply extends Error {
  constructor(
    readonly status: number,
    readonly body: Record<string, string[]>,
  ) {
    super(`${status} ${JSON.stringify(body)}`);
  }
}

/** The field of refusals that concern no single field of the request. */
export const GENERAL = 'nonFieldErrors';

export const invalid = (field: string, message: string) => new ErrorReply(400, { [field]: [message] });
export const signedOut = () => new ErrorReply(401, { [GENERAL]: ['Signature has expired.'] });
export const forbidden = () =>
  new ErrorReply(403, { [GENERAL]: ['You do not have permission to perform this action.'] });
/** Also the answer for another member's record: a stranger doesn't learn that it exists. */
export const notFound = () => new ErrorReply(404, { [GENERAL]: ['Not found.'] });
