import { foldName, placesNamed } from '../marketplace/gazetteer';
import type { Location, Place } from '../marketplace/places';
import { invalid } from '../server/errorReply';
import { field, html, type Markup } from './markup';

/** The path for suggestions of towns, which the field below requests. */
export const TOWNS = '/site/towns';

/** Includes region and country, because many towns have the same name. */
const fullName = ({ name, admin1Name, countryName }: Location): string =>
  [...new Set([name, admin1Name, countryName])].filter(Boolean).join(', ');

const townsNamed = (name: string): Place[] => placesNamed(name, ['PPL']);

export const townOptions = (name: string): Markup =>
  html`${name.trim() !== '' && townsNamed(name).map((town) => html`<option value="${fullName(town)}">`)}`;

export const townField = (location: Location | undefined): Markup =>
  field({
    name: 'town',
    label: 'Town',
    value: location && fullName(location),
    suggestions: `${TOWNS}?named=`,
  });

/** If the town hasn't changed, the home keeps its exact location. */
export const readTown = (text: string, location: Location | undefined): Location | Place => {
  if (location && fullName(location) === text) return location;
  const [town] = townsNamed(text);
  if (!town) throw invalid('town', `We don’t know a town called “${text}”.`);
  if (foldName(town.name) !== foldName(text.split(',')[0] ?? ''))
    throw invalid('town', `Do you mean ${fullName(town)}?`);
  return town;
};
