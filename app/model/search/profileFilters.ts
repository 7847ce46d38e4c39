/*
 * Defines the conditions of a sitter search as classes whose instances each add one field to the
 * filters of a query. Factories make those with a single value, flag or record; the two written
 * out combine or convert values. `Query.filter` calls `add` on one instance after another and
 * passes on the object that it returns.
 */
import { parseDate, toISODate } from '../dates';
import { Filter, flagFilter, recordFilter, valueFilter } from './filters';
import type { SearchFilters } from './query';

export const Gender = valueFilter('gender');
export const Age = valueFilter('age');
export const HasExperience = flagFilter('hasExperience');
/** @public */
export const PoliceCheck = flagFilter('policeCheck');
export const Photos = flagFilter('photos');
/**
 * The second argument is the default: `new Worldwide()` sends false, whereas `new HasExperience()`
 * sends true.
 */
export const Worldwide = flagFilter('worldwide', false);
export const VerificationLevel = valueFilter('verificationLevel');
export const AnimalExperience = valueFilter('animalExperience');
export const TravellingWithChildren = recordFilter('travellingWithChildren');
export const Reviews = recordFilter('reviews');
export const References = recordFilter('references');
export const Preferences = recordFilter('preferences');

export class TravellingWithPartner extends Filter {
  constructor(
    readonly partner: { age?: InstanceType<typeof Age>; gender?: InstanceType<typeof Gender> } = {},
  ) {
    super();
  }

  /**
   * Each part fills an empty object of its own, so the partner's age lands inside
   * `travellingWithPartner` and not beside it.
   */
  add(filters: SearchFilters) {
    const { age, gender } = this.partner;
    return {
      ...filters,
      travellingWithPartner: { ...age?.add({}), ...gender?.add({}) },
    };
  }
}

/** Finds sitters who are available on these days. An invalid date causes an error. */
export class Availability extends Filter {
  constructor(
    readonly dateFrom: string | number | Date,
    readonly dateTo: string | number | Date,
  ) {
    super();
  }

  add(filters: SearchFilters) {
    // Dates are parsed only here, so the constructor accepts an invalid one. A `Date` gives its
    // local day.
    const [dateFrom, dateTo] = [this.dateFrom, this.dateTo].map((date) => toISODate(parseDate(date)));
    return { ...filters, availability: { dateFrom, dateTo } };
  }
}
