import { type DateValue, parseDate } from './dates';
import type { Partner, Profile } from './records/profiles';

type Person = Pick<Profile, 'sitterName' | 'birthDate'> & {
  partner?: Pick<Partner, 'firstName' | 'birthDate'>;
};

/** In ms; the average year of the Gregorian calendar. */
const YEAR = 365.2425 * 24 * 60 * 60 * 1000;
const MAXIMUM_AGE = 65;

export const isCouple = ({ partner }: Person) => Boolean(partner?.firstName);

/** "Ann", for a couple "Ann & Ben"; empty while the sitter has no name. */
export function getProfileName({ sitterName, partner }: Person): string {
  if (!sitterName) return '';
  return partner?.firstName ? `${sitterName} & ${partner.firstName}` : sitterName;
}

export function stringifyAgeWithMaximum(birthDate: string): string {
  const age = Math.floor((Date.now() - parseDate(birthDate).getTime()) / YEAR);
  return age >= MAXIMUM_AGE ? `${MAXIMUM_AGE}+` : String(age);
}

/** "34", for a couple "Ann 34, Ben 65+". */
export function getProfileAgeText({ sitterName, birthDate, partner }: Person): string {
  if (!birthDate) return '';
  const age = stringifyAgeWithMaximum(birthDate);
  return sitterName && partner?.firstName && partner.birthDate
    ? `${sitterName} ${age}, ${partner.firstName} ${stringifyAgeWithMaximum(partner.birthDate)}`
    : age;
}

type Conversation = { lastMessage?: { sendDate?: DateValue } | null };

/** Sorts the list in place: first conversations without a message, then the latest message first. */
export function sortByLastMessageReceived<Item extends Conversation>(items: Item[]): Item[] {
  const sentAt = ({ lastMessage }: Item) =>
    lastMessage ? parseDate(lastMessage.sendDate)?.getTime() || 0 : Number.MAX_VALUE;
  return items.sort((a, b) => sentAt(b) - sentAt(a));
}
