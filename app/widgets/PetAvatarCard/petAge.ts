import { yearsBetween } from '../../model/dates';
import { texts } from '../../texts/texts';

/** "3 years old". Only the year of birth is known, so the age counts from 1 January. */
export const petAge = (yearOfBirth: number) =>
  texts.format(texts.date.yearsOld, yearsBetween(new Date(yearOfBirth, 0, 1), new Date()));
