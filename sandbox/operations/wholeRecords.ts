import type { Application } from '../marketplace/records';
import { GENERAL, invalid } from '../server/errorReply';
import { flag, isRecord, type Reader, read } from '../server/input';

/** Clients send these records whole. What a body lacks is emptied, as if the member had wished it so. */

const flagOrNone: Reader<boolean> = (value) => flag(value ?? false);

export const SIT_FLAGS = ['isReviewing', 'isApproximateDates', 'isPrivate'] as const;

export const flags = <Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, flagOrNone])) as Record<Name, Reader<boolean>>;

type Flag = Extract<keyof Application, `is${string}` | `has${string}`>;

/**
 * The app sends the whole application with one flag turned, so a decision is what differs from the record.
 * Only the flags that the member's side may turn are looked at; nothing differs when a decision is sent twice.
 */
export const turnedFlags = <Name extends Flag>(application: Application, body: unknown, names: Name[]) => {
  const given = Object.entries(read(body, flags(names)));
  if (!isRecord(body) || !names.some((name) => name in body)) throw invalid(GENERAL, 'No answer given.');
  const turned = given.filter(([name, value]) => value !== application[name as Name]);
  return Object.fromEntries(turned) as Partial<Record<Name, boolean>>;
};

/** A review or feedback as it comes back with its reply: nobody can change the other's words, but they can be lost. */
export const answeredBy = <Written extends { id: string; sentAt: string }>(
  written: Written,
  body: unknown,
): Written => {
  const { id, sentAt } = written;
  const sent = Object.entries(written).filter(([name]) => isRecord(body) && name in body);
  return { ...(Object.fromEntries(sent) as Written), id, sentAt };
};
