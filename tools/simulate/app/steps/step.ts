import { DAY, today, toISODate } from '../../../../app/model/dates';
import { selectors } from '../../../../app/selectors/selectors';
import type { Random } from '../../../../artwork/random';
import type { Person, StepResult } from '../../types';
import { state } from '../store';

/**
 * Does what a member does in a scene. Returns undefined if there is nothing to press, for example because data is still
 * loading. `words` is a text that only this step uses, for anything that the member writes.
 */
export type Step = (me: Person, random: Random, words: string) => StepResult;

const ofSide =
  (side: Person['side']) =>
  (step: Step): Step =>
  (me, ...given) =>
    me.side === side ? step(me, ...given) : undefined;
export const ofOwner = ofSide('owner');
export const ofSitter = ofSide('sitter');

type Dates = { startDate?: string | null; endDate?: string | null };
export const datesOf = ({ startDate, endDate }: Dates) => `${startDate?.slice(5)} to ${endDate?.slice(5)}`;

/** Dates on which the new world has no sit. */
export function unusedDates(random: Random) {
  const from = 100 + 10 * Math.floor(random.between(0, 8));
  const day = (offset: number) => toISODate(today().getTime() + (offset + 0.5) * DAY);
  return { startDate: day(from), endDate: day(from + 4) };
}

export const openSits = ({ listingId }: Person) =>
  selectors.getOwnerOpenAssignments(state()).filter((sit) => sit.listingId === listingId);

/** Whether a record of the marketplace has these values. */
export const hasFields = (record: object | undefined, fields: object) => {
  const values = new Map(Object.entries(record ?? {}));
  return Object.entries(fields).every(([name, value]) => values.get(name) === value);
};
