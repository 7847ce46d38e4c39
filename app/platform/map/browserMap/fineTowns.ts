/*
 * Gives the generated town rows their type, which nothing checks at runtime.
 */
import type { TownRow } from './townRow';

export const rows: TownRow[] = require('../../../assets/generated/map/fineTowns.json');
