import type { GeoBounds } from '../../platform/map/types';
import type { GeoHierarchy } from '../geo';
import { isRecord } from '../isRecord';
import { uniqueArray } from '../lists';
import { getSortFunction, SortDirection, type SortEntry, type SortFunction } from '../sorting';
import { assertArgument, isNumber } from './arguments';
import { ActiveMembership, type Filter } from './filters';
import { RESULTS_PER_PAGE } from './options';
import type { GeoPoint } from './storedFilters';

interface Range {
  minimum?: number;
  maximum?: number;
}

/** The conditions of a search, under the server's names. Days are "YYYY-MM-DD". */
export interface SearchFilters {
  activeMembership?: boolean;
  ids?: readonly string[];
  freeText?: string;
  /** At most one of these three is set. */
  geoPoint?: GeoPoint;
  geoHierarchy?: GeoHierarchy;
  geoBounds?: GeoBounds;

  assignments?: {
    dateFrom?: string;
    dateTo?: string;
    approximateDates?: boolean;
    reviewing?: boolean;
    confirmed?: boolean;
    durationInDays?: Range;
    numberOfApplicants?: Range;
  };
  pets?: readonly { type: string; breed?: string; exclude?: boolean }[];
  published?: { after?: string; before?: string };
  familyFriendly?: boolean;
  carIncluded?: boolean;
  carRequired?: boolean;
  disabledAccess?: boolean;
  homeType?: readonly string[];
  wifiAvailable?: readonly string[];
  localAttractions?: readonly string[];
  sortBy?: string;

  gender?: string;
  age?: { minimum?: string | number | null; maximum?: string | number | null };
  hasExperience?: boolean;
  policeCheck?: boolean;
  worldwide?: boolean;
  travellingWithPartner?: Pick<SearchFilters, 'age' | 'gender'>;
  travellingWithChildren?: { exclude?: boolean; ageMinimum?: number };
  verificationLevel?: readonly string[];
  reviews?: { quantityMinimum?: number; ratingMinimum?: number };
  references?: { quantityMinimum?: number };
  photos?: boolean;
  availability?: { dateFrom: string; dateTo: string };
  preferences?: { localAttractions?: readonly string[]; countries?: readonly string[] };
  animalExperience?: readonly string[];
}

/** The query that a search sends, as JSON text. The store takes the filters of the latest search from it. */
export interface SearchQuery {
  filters: SearchFilters;
  facets: string[];
  sort: SortEntry[];
  page: number;
  resultsPerPage: number;
  debug: boolean;
  facetResultSize?: number;
}

const isDirection = (value: unknown) => value === SortDirection.ASC || value === SortDirection.DESC;

/**
 * Builds a search. Some of the arguments come from stored filters, so it checks them: a query that the server would
 * misread must never be sent.
 */
export class Query {
  private readonly data: SearchQuery = {
    filters: {},
    facets: [],
    sort: [],
    page: 1,
    resultsPerPage: 12,
    debug: false,
  };

  filter(...filters: Filter[]) {
    assertArgument(filters.every(isRecord), 'conditions', 'filters');
    for (const filter of filters) this.data.filters = filter.add(this.data.filters);
    return this;
  }

  facet(...names: string[]) {
    this.data.facets = uniqueArray([...this.data.facets, ...names]);
    return this;
  }

  facetResultSize(size: number) {
    this.data.facetResultSize = size;
    return this;
  }

  sort(field: string, direction: SortDirection | SortFunction) {
    assertArgument(typeof field === 'string', 'sort field', 'a text');
    const order = isRecord(direction) ? direction.order : direction;
    assertArgument(isDirection(order), 'sort direction', '"asc" or "desc"');
    this.data.sort.push({ [field]: direction });
    return this;
  }

  /** Adds a stored order, field by field. */
  sortAll(entries: readonly SortEntry[]) {
    for (const [field, direction] of entries.flatMap((entry) => Object.entries(entry)))
      this.sort(field, direction);
    return this;
  }

  sortFunction(name: string, overrides?: SortFunction) {
    assertArgument(typeof name === 'string', 'sort function', 'a name');
    this.data.sort.push({ function: getSortFunction(name, overrides) });
    return this;
  }

  page(page: number) {
    assertArgument(isNumber(page), 'page', 'a number');
    this.data.page = page;
    return this;
  }

  resultsPerPage(size: number) {
    assertArgument(isNumber(size), 'results per page', 'a number');
    this.data.resultsPerPage = size;
    return this;
  }

  debug(isOn: boolean) {
    assertArgument(typeof isOn === 'boolean', 'debug switch', 'yes or no');
    this.data.debug = isOn;
    return this;
  }

  getRequestData(): SearchQuery {
    return { ...this.data, sort: [...this.data.sort] };
  }
}

/** The start of every search in the app: full pages, and only paying members unless the filters say otherwise. */
export const startQuery = (activeMembership?: boolean) =>
  new Query().resultsPerPage(RESULTS_PER_PAGE).filter(new ActiveMembership(activeMembership ?? true));
