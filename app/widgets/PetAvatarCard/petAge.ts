import { yearsBetween } from '../../model/dates';
import { texts } from '../../texts/texts';

/** "3 years old". Owners tell only the year, so it counts from its first day. */
export const petAge = (yearOfBirth: number) =>
  texts.format(texts.date.yearsOld, yearsBetween(new Date(yearOfBirth, 0, 1), new Date()));
