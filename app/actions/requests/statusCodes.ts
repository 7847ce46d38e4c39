/** By these the server asks for another try, or for a newer app (426), and has judged nothing. */
const RETRY_CODES: readonly unknown[] = [408, 426, 429];

type WithStatusCode = { statusCode?: number | null };

/** Whether the server has turned down what was asked, and not merely failed to deal with it. */
export const isRejected = ({ statusCode }: WithStatusCode) =>
  Boolean(statusCode && statusCode >= 400 && statusCode < 500) && !RETRY_CODES.includes(statusCode);

/** The same, unless only the session is over: then it refuses whatever is asked. */
export const isFinalRejection = (reply: WithStatusCode) => isRejected(reply) && reply.statusCode !== 401;

/** Whether the server may have carried out what it was asked, and has not said so. */
export const mayHaveTakenEffect = ({ statusCode }: WithStatusCode) => !statusCode || statusCode >= 500;
