import type { Application } from '../marketplace/records';
import { GENERAL, invalid } from '../server/errorReply';
import { flag, isRecord, type Reader, read } from '../server/input';

/** Readers for records that clients send as a whole. Fields that are missing in the body are emptied. */

const flagOrFalse: Reader<boolean> = (value) => flag(value ?? false);

export const SIT_FLAGS = ['isReviewing', 'isApproximateDates', 'isPrivate'] as const;

export const flags = <Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, flagOrFalse])) as Record<Name, Reader<boolean>>;

type Flag = Extract<keyof Application, `is${string}` | `has${string}`>;

/**
 * Finds the flags that a decision changes. The app sends the whole application with one flag changed, so they are compared
 * with the record. Only flags that the member's side may change count. If a decision is sent twice, there is no difference.
 */
export const changedFlags = <Name extends Flag>(application: Application, body: unknown, names: Name[]) => {
  const given = Object.entries(read(body, flags(names)));
  if (!isRecord(body) || !names.some((name) => name in body)) throw invalid(GENERAL, 'No answer given.');
  const changed = given.filter(([name, value]) => value !== application[name as Name]);
  return Object.fromEntries(changed) as Partial<Record<Name, boolean>>;
};

/**
 * Returns a review or feedback with only the fields that the body names, because a PUT replaces the whole record. The values
 * stay the stored ones: members can't change what the other side has written about them.
 */
export const withoutMissingFields = <Opinion extends { id: string; sentAt: string }>(
  opinion: Opinion,
  body: unknown,
): Opinion => {
  const { id, sentAt } = opinion;
  const sent = Object.entries(opinion).filter(([name]) => isRecord(body) && name in body);
  return { ...(Object.fromEntries(sent) as Opinion), id, sentAt };
};
