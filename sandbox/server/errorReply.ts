/** An error reply in the marketplace's format: each field of the request with its messages. */
export class ErrorReply extends Error {
  constructor(
    readonly status: number,
    readonly body: Record<string, string[]>,
  ) {
    super(`${status} ${JSON.stringify(body)}`);
  }
}

/** The field for errors that don't belong to a single field of the request. */
export const GENERAL = 'nonFieldErrors';

export const invalid = (field: string, message: string) => new ErrorReply(400, { [field]: [message] });
export const signedOut = () => new ErrorReply(401, { [GENERAL]: ['Signature has expired.'] });
export const forbidden = () =>
  new ErrorReply(403, { [GENERAL]: ['You do not have permission to perform this action.'] });
/** Also for records of other members, so that nobody can find out whether they exist. */
export const notFound = () => new ErrorReply(404, { [GENERAL]: ['Not found.'] });
