/*
 * Turns conditions on homes and their sits into fields of the search filters. Adding a filter
 * returns a new object and overwrites the earlier value of its field, except for `Pet`, which
 * extends a list.
 */
import { Filter, flagFilter, omitNullish, recordFilter, valueFilter } from './filters';
import { PETS } from './options';
import type { SearchFilters } from './query';

export const FamilyFriendly = flagFilter('familyFriendly');
export const CarIncluded = flagFilter('carIncluded');
/** @public */
export const CarRequired = flagFilter('carRequired');
export const DisabledAccess = flagFilter('disabledAccess');
export const HomeType = valueFilter('homeType');
export const WifiAvailable = valueFilter('wifiAvailable');
export const LocalAttractions = valueFilter('localAttractions');
/** @public */
export const SortBy = valueFilter('sortBy');
export const Published = recordFilter('published');

interface Sits {
  dateFrom: string;
  dateTo: string;
  approximateDates: boolean;
  reviewing: boolean;
  confirmed: boolean;
  minimumDurationInDays: number;
  maximumDurationInDays: number;
  minimumNumberOfApplicants: number;
  maximumNumberOfApplicants: number;
}

/**
 * Null is accepted like undefined, as a condition that isn't set; `add` drops both.
 */
export type WantedSits = { [Name in keyof Sits]?: Sits[Name] | null };

/** Filters sits by their dates, their state, their length and their number of applicants. */
export class Assignments extends Filter {
  constructor(readonly wanted: WantedSits = {}) {
    super();
  }

  add(filters: SearchFilters) {
    // False and 0 stay, so `reviewing: false` is still sent as a condition.
    const wanted = omitNullish(this.wanted);
    const { dateFrom, dateTo, approximateDates, reviewing, confirmed } = wanted;
    // Without limits this gives undefined, so the outer `omitNullish` drops the whole field
    // instead of sending an empty record. A maximum of 3 alone gives `{ maximum: 3 }`.
    const range = (minimum: number | undefined, maximum: number | undefined) =>
      minimum === undefined && maximum === undefined ? undefined : omitNullish({ minimum, maximum });
    const assignments = omitNullish({
      dateFrom,
      dateTo,
      approximateDates,
      reviewing,
      confirmed,
      durationInDays: range(wanted.minimumDurationInDays, wanted.maximumDurationInDays),
      numberOfApplicants: range(wanted.minimumNumberOfApplicants, wanted.maximumNumberOfApplicants),
    });
    // An earlier `Assignments` is replaced, not merged, so one instance must hold all conditions
    // on sits.
    return { ...filters, assignments };
  }
}

/** Includes or excludes a kind of animal. A search may have several of these filters. */
export class Pet extends Filter {
  constructor(
    readonly type: string,
    readonly details: { breed?: string; exclude?: boolean } = {},
  ) {
    super();
  }

  add(filters: SearchFilters) {
    const { breed, exclude } = this.details;
    // Copies the list before appending, so the filters passed in keep theirs. The same type can
    // occur twice.
    return { ...filters, pets: [...(filters.pets ?? []), omitNullish({ type: this.type, breed, exclude })] };
  }
}

/** Filters for all nine kinds of animals, which exclude those that aren't wanted. */
export const onlyPets = (wanted: readonly (string | undefined)[]) =>
  PETS.map(({ type }) => new Pet(type, { exclude: !wanted.includes(type) }));
