/** With these codes the server asks for another attempt, or for a newer app (426). They don't reject the request itself. */
const RETRY_CODES: readonly unknown[] = [408, 426, 429];

type WithStatusCode = { statusCode?: number | null };

/** Whether the server has rejected the request, and not merely failed to handle it. */
export const isRejected = ({ statusCode }: WithStatusCode) =>
  Boolean(statusCode && statusCode >= 400 && statusCode < 500) && !RETRY_CODES.includes(statusCode);

/** Whether the server has rejected the request itself, and not only its session (401). */
export const isFinalRejection = (reply: WithStatusCode) => isRejected(reply) && reply.statusCode !== 401;

/** For a failed change: whether the server may have carried it out all the same. */
export const mayHaveTakenEffect = ({ statusCode }: WithStatusCode) => !statusCode || statusCode >= 500;
