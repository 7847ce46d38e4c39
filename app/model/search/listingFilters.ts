import { Filter, flagFilter, given, recordFilter, valueFilter } from './filters';
import type { SearchFilters } from './query';

export const FamilyFriendly = flagFilter('familyFriendly');
export const CarIncluded = flagFilter('carIncluded');
export const CarRequired = flagFilter('carRequired');
export const DisabledAccess = flagFilter('disabledAccess');
export const HomeType = valueFilter('homeType');
export const WifiAvailable = valueFilter('wifiAvailable');
export const LocalAttractions = valueFilter('localAttractions');
export const SortBy = valueFilter('sortBy');
export const Published = recordFilter('published');

interface WantedSits {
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

/** Sits by their dates, their state, their length and how many have applied. */
export class Assignments extends Filter {
  constructor(readonly wanted: { [Name in keyof WantedSits]?: WantedSits[Name] | null } = {}) {
    super();
  }

  add(filters: SearchFilters) {
    const {
      minimumDurationInDays,
      maximumDurationInDays,
      minimumNumberOfApplicants,
      maximumNumberOfApplicants,
      ...sit
    } = given(this.wanted);
    const range = (minimum: number | undefined, maximum: number | undefined) =>
      minimum === undefined && maximum === undefined ? undefined : given({ minimum, maximum });
    const assignments = given({
      ...sit,
      durationInDays: range(minimumDurationInDays, maximumDurationInDays),
      numberOfApplicants: range(minimumNumberOfApplicants, maximumNumberOfApplicants),
    });
    return { ...filters, assignments };
  }
}

/** One kind of animal; several add up. */
export class Pet extends Filter {
  constructor(
    readonly type: string,
    readonly details: { breed?: string; exclude?: boolean } = {},
  ) {
    super();
  }

  add(filters: SearchFilters) {
    const { breed, exclude } = this.details;
    return { ...filters, pets: [...(filters.pets ?? []), given({ type: this.type, breed, exclude })] };
  }
}
