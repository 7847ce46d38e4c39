import { WifiAvailable } from '../../../model/enums';
import { type HOME_FILTERS, PETS } from '../../../model/search/options';
import type { ListingsFilters } from '../../../model/search/storedFilters';

type Field = 'assignments' | 'localAttractions' | 'homeType' | 'christmasFilter' | HomeFeature;
type HomeFeature = (typeof HOME_FILTERS)[number]['type'];

/** The filters that the page edits, except the pets. The place stays in the store. */
export type ListingChoices = Required<Pick<ListingsFilters, Field>>;

/** The kinds of pets that the member wants. Choosing all nine isn't the same as "all": the next press removes one of them. */
export type PetChoice = 'all' | readonly string[];

export const petsOf = (choice: PetChoice) =>
  PETS.map(({ type }) => ({ type, exclude: choice !== 'all' && !choice.includes(type) }));

/** A kind that is missing from the stored list is unwanted if the list contains any wanted kind. */
export function petChoiceOf({ pets = [] }: ListingsFilters): PetChoice {
  const wantsSome = pets.some(({ exclude }) => !exclude);
  const wanted = PETS.map(({ type }) => type).filter((type) => {
    const stored = pets.find((pet) => pet.type === type);
    return stored ? !stored.exclude : !wantsSome;
  });
  return wanted.length === PETS.length ? 'all' : wanted;
}

export const choicesOf = (stored: ListingsFilters): ListingChoices => ({
  // Has no `durationInDays`, because even a duration filter without bounds would exclude the homes without open dates.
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
