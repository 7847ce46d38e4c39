/*
 * Turns a listing into a short list of words for a drawing: house, paint, setting and landmark, in
 * that order, without those that don't apply. The title is tried against tables of patterns, while
 * the town and the first local attraction supply a usual house, a street or a landmark.
 */
import type { Landmark } from '../../artwork/drawing/homes';
import type { HouseKind, Paint } from '../../artwork/drawing/houses';
import type { SettingKind } from '../../artwork/drawing/settings';
import type { Listing } from '../marketplace/records';

/** Chooses the house in a photo by words in the home's title and by its town. In each table the first match counts. */

type Rows<Word> = readonly (readonly [words: RegExp, drawn: Word])[];

/**
 * Narrow patterns stand above the broad ones that would also match: "Brownstone floor" must meet
 * brownstone before floor and stone, and "Island cottage" must meet wooden before cottage.
 */
const HOUSES: Rows<HouseKind> = [
  [/houseboat|narrowboat/i, 'houseboat'],
  [/garden house/i, 'cottage'],
  [/loft|mill/i, 'mill'],
  [/brownstone/i, 'brownstone'],
  [/machiya/i, 'machiya'],
  [/adobe/i, 'adobe'],
  [/thatched/i, 'thatched'],
  [/flat|apartment|floor|duplex/i, 'apartments'],
  [/wooden|teak|boathouse|weatherboard|craftsman|bungalow|island cottage/i, 'wooden'],
  [/stone/i, 'stone'],
  [/cabin|chalet/i, 'cabin'],
  [/cottage/i, 'cottage'],
  [/farm|rectory|holding|orchard/i, 'farmhouse'],
  [/villa|finca|white house|roof terrace/i, 'villa'],
];

/** The kind of house for a town, if the title names none or a flat. */
const TOWN_HOUSES: Partial<Record<string, HouseKind>> = {
  Paris: 'parisian',
  'New York City': 'brownstone',
  Amsterdam: 'gabled',
  Utrecht: 'gabled',
  Ghent: 'gabled',
};

/**
 * The word boundaries keep "red" from matching inside words such as "tired" or "covered".
 */
const PAINTS: Rows<Paint> = [
  [/\bred\b|boathouse/i, 'painted-red'],
  [/\bwhite(washed)?\b/i, 'painted-white'],
  [/\byellow\b|island cottage/i, 'painted-yellow'],
  [/\bblue[- ]tiled\b|dunes/i, 'painted-blue'],
  [/georgian/i, 'painted-honey'],
  [/teak/i, 'painted-teak'],
];

/**
 * Spelling decides here: "boathouse" gives a fjord, "boat-house" a river.
 */
const SETTINGS: Rows<SettingKind> = [
  [/houseboat|narrowboat/i, 'afloat'],
  [/canal/i, 'canal'],
  [/fjord|boathouse/i, 'fjord'],
  [/harbour|fisherman|pilot/i, 'harbour'],
  [/river|boat-house|left-bank/i, 'river'],
  [/lake/i, 'lake'],
  [/ferry/i, 'ferry'],
  [/pool|finca/i, 'pool'],
  [/\bvines?\b|vineyard/i, 'vines'],
  [/olive/i, 'olives'],
  [/lemon/i, 'lemons'],
  [/orchard|mango/i, 'orchard'],
  [/forest|woods/i, 'forest'],
  [/jungle/i, 'jungle'],
  [/dunes/i, 'dunes'],
  [/adobe/i, 'desert'],
  [/alhambra/i, 'fortress'],
];

const LANDMARKS: Partial<Record<string, Landmark>> = {
  Paris: 'paris',
  London: 'london',
  'New York City': 'new-york',
};

/**
 * Gives undefined if no row matches. The patterns must stay without the g flag, which would make
 * test() remember its position between calls.
 */
const firstIn = <Word>(rows: Rows<Word>, title: string) => rows.find(([words]) => words.test(title))?.[1];

/** The kind of house that the title names. */
export const houseIn = (title: string) => firstIn(HOUSES, title);

/**
 * The type admits undefined so that a title that names no house can be looked up too; such a home
 * counts as having a garden.
 */
const WITHOUT_GARDEN: readonly (HouseKind | undefined)[] = ['apartments', 'mill', 'houseboat'];

export const hasGarden = ({ title }: Listing) =>
  /garden/i.test(title) || !WITHOUT_GARDEN.includes(houseIn(title));

export const homeWords = (listing: Listing): string[] => {
  const { title, location, localAttractions } = listing;
  const isInCity = localAttractions[0] === 'city';
  const named = houseIn(title);
  const town = location?.name ?? '';
  const usual = isInCity ? (TOWN_HOUSES[town] ?? 'terrace') : undefined;
  // A flat gives way to the town's own kind of house where there is one: "Attic flat" becomes
  // 'parisian' in Paris but stays 'apartments' in Prague. Outside a city the usual house is
  // undefined, so a home that follows its town then gets no house word.
  const followsTown = !named || (named === 'apartments' && TOWN_HOUSES[town]);
  return [
    followsTown ? usual : named,
    firstIn(PAINTS, title),
    firstIn(SETTINGS, title) ?? (isInCity && !hasGarden(listing) && 'street'),
    isInCity && LANDMARKS[town],
  ].filter((word) => typeof word === 'string');
};
