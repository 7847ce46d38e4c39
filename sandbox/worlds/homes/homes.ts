/*
 * Joins the regional lists of pet-sitting homes into one flat array, so that callers can read
 * every region through a single import.
 */
import { americas } from './americas';
import { britain } from './britain';
import type { CommunityHome } from './home';
import { london } from './london';
import { newYork } from './newYork';
import { northernEurope } from './northernEurope';
import { paris } from './paris';
import { southAndEast } from './southAndEast';
import { southernEurope } from './southernEurope';

/**
 * Spread order is the array order: London's eight homes take indexes 0 to 7 and Britain's start at
 * 8. The spreads copy references, not records, and nothing removes duplicates, so a home put in
 * two regional lists would appear twice. A new region needs both an import and a spread here.
 */
export const HOMES: readonly CommunityHome[] = [
  ...london,
  ...britain,
  ...paris,
  ...northernEurope,
  ...southernEurope,
  ...newYork,
  ...americas,
  ...southAndEast,
];
