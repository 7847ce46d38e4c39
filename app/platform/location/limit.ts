import { PositionError } from './types';

const LONGEST_WAIT = 20_000;

/** A prompt left open, or a phone without reception, gives no answer of its own. */
export function answerInTime<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new PositionError(3, 'No position in time')), LONGEST_WAIT);
  });
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer));
}
