/** By these the server asks for another try, or for a newer app (426), and has judged nothing. */
const NOT_YET: readonly unknown[] = [408, 426, 429];

type Answered = { statusCode?: number | null };

/** Whether the server has turned down what was asked, and not merely failed to deal with it. */
export const isTurnedDown = ({ statusCode }: Answered) =>
  Boolean(statusCode && statusCode >= 400 && statusCode < 500) && !NOT_YET.includes(statusCode);

/** The same, unless only the session is over: then it refuses whatever is asked. */
export const isAboutContent = (answer: Answered) => isTurnedDown(answer) && answer.statusCode !== 401;

/** Whether the server may have carried out what it was asked, and has not said so. */
export const isUnclear = ({ statusCode }: Answered) => !statusCode || statusCode >= 500;
