import { WifiAvailable } from '../../../model/enums';
import { type HOME_FILTERS, PETS } from '../../../model/search/options';
import type { ListingsFilters } from '../../../model/search/storedFilters';

type Field = 'assignments' | 'localAttractions' | 'homeType' | 'christmasFilter' | HomeFeature;
type HomeFeature = (typeof HOME_FILTERS)[number]['type'];

/** What the page edits, beside the pets. The place stays in the store. */
export type ListingChoices = Required<Pick<ListingsFilters, Field>>;

/** The kinds that the member wants. Having pressed all nine isn't "all": the next press takes one away. */
export type PetChoice = 'all' | readonly string[];

export const petsOf = (choice: PetChoice) =>
  PETS.map(({ type }) => ({ type, exclude: choice !== 'all' && !choice.includes(type) }));

/** A kind that a stored list leaves out is unwanted if the list names any that is wanted. */
export function petChoiceOf({ pets = [] }: ListingsFilters): PetChoice {
  const wantsSome = pets.some(({ exclude }) => !exclude);
  const wanted = PETS.map(({ type }) => type).filter((type) => {
    const stored = pets.find((pet) => pet.type === type);
    return stored ? !stored.exclude : !wantsSome;
  });
  return wanted.length === PETS.length ? 'all' : wanted;
}

export const choicesOf = (stored: ListingsFilters): ListingChoices => ({
  // No duration at all: even one without bounds would leave out the homes that have no open dates.
  assignments: stored.assignments ?? { dateFrom: null, dateTo: null, dateOptions: [] },
  localAttractions: stored.localAttractions ?? [],
  homeType: stored.homeType ?? [],
  familyFriendly: stored.familyFriendly ?? false,
  disabledAccess: stored.disabledAccess ?? false,
  carIncluded: stored.carIncluded ?? false,
  wifiAvailable: stored.wifiAvailable ?? [],
  christmasFilter: stored.christmasFilter ?? false,
});

export const hasFeature = (choices: Pick<ListingChoices, HomeFeature>, feature: HomeFeature) =>
  feature === 'wifiAvailable' ? choices.wifiAvailable.length > 0 : choices[feature];

export const withFeature = (feature: HomeFeature, isOn: boolean) =>
  feature === 'wifiAvailable'
    ? { wifiAvailable: isOn ? [WifiAvailable.HIGHSPEED] : [] }
    : { [feature]: isOn };

export function christmasDates(year = new Date().getFullYear()) {
  return { dateFrom: `${year}-12-17`, dateTo: `${year + 1}-01-04` };
}
