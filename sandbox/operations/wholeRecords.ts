import type { Application } from '../marketplace/records';
import { GENERAL, invalid } from '../server/errorReply';
import { flag, isRecord, type Reader, read } from '../server/input';

/** Readers for records that clients send as a whole. Fields that are missing in the body are emptied. */

const flagOrNone: Reader<boolean> = (value) => flag(value ?? false);

export const SIT_FLAGS = ['isReviewing', 'isApproximateDates', 'isPrivate'] as const;

export const flags = <Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, flagOrNone])) as Record<Name, Reader<boolean>>;

type Flag = Extract<keyof Application, `is${string}` | `has${string}`>;

/**
 * Finds the flags that a decision changes. The app sends the whole application with one flag changed, so they are compared
 * with the record. Only flags that the member's side may change count. If a decision is sent twice, there is no difference.
 */
export const turnedFlags = <Name extends Flag>(application: Application, body: unknown, names: Name[]) => {
  const given = Object.entries(read(body, flags(names)));
  if (!isRecord(body) || !names.some((name) => name in body)) throw invalid(GENERAL, 'No answer given.');
  const turned = given.filter(([name, value]) => value !== application[name as Name]);
  return Object.fromEntries(turned) as Partial<Record<Name, boolean>>;
};

/**
 * A review or feedback with its reply. The member can't change the text of the other side, but if the body lacks it, the text
 * is lost.
 */
export const answeredBy = <Written extends { id: string; sentAt: string }>(
  written: Written,
  body: unknown,
): Written => {
  const { id, sentAt } = written;
  const sent = Object.entries(written).filter(([name]) => isRecord(body) && name in body);
  return { ...(Object.fromEntries(sent) as Written), id, sentAt };
};
