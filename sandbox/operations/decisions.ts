import type { Application } from '../marketplace/records';
import { flag, optional, read } from '../server/input';
import { GENERAL, invalid } from '../server/refusal';

type Flag = Extract<keyof Application, `is${string}` | `has${string}`>;

/**
 * The app sends the whole application with one flag turned, so a decision is what differs from the record.
 * Only the flags that the member's side may turn are looked at; nothing differs when a decision is sent twice.
 */
export const turnedFlags = <Name extends Flag>(application: Application, body: unknown, names: Name[]) => {
  const given = Object.entries(read(body, Object.fromEntries(names.map((name) => [name, optional(flag)]))));
  if (given.length === 0) throw invalid(GENERAL, 'No answer given.');
  const turned = given.filter(([name, value]) => value !== application[name as Name]);
  return Object.fromEntries(turned) as Partial<Record<Name, boolean>>;
};
