import type { GeoHierarchy as Slugs } from '../geo';
import { isRecord } from '../isRecord';
import { assertArgument, isNumber } from './arguments';
import type { SearchFilters } from './query';

/** One condition of a search. */
export abstract class Filter {
  /** Gives the filters with this one's key set; a filter of the same kind before it gives way. */
  abstract add(filters: SearchFilters): SearchFilters;
}

type Key = keyof SearchFilters;
type FlagKey = { [Name in Key]-?: ValueOf<Name> extends boolean ? Name : never }[Key];
type ValueOf<Name extends Key> = NonNullable<SearchFilters[Name]>;

/** A filter that writes its value as it is. */
export const valueFilter = <Name extends Key>(name: Name) =>
  class extends Filter {
    constructor(readonly value: ValueOf<Name>) {
      super();
    }

    add(filters: SearchFilters) {
      return { ...filters, [name]: this.value };
    }
  };

/** A yes-or-no filter; without a value it takes the usual one. */
export const flagFilter = (name: FlagKey, defaultValue = true) =>
  class extends Filter {
    constructor(readonly value = defaultValue) {
      super();
      assertArgument(typeof value === 'boolean', `filter "${name}"`, 'yes or no');
    }

    add(filters: SearchFilters) {
      return { ...filters, [name]: this.value };
    }
  };

/** The members that hold a value; what was not asked for is left out of a query, never sent as null. */
export const omitNullish = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null)) as {
    [Name in keyof Fields]: Exclude<Fields[Name], null>;
  };

/** A filter that writes a record of what it was given, also an empty one. */
export const recordFilter = <Name extends Key>(name: Name) =>
  class extends Filter {
    constructor(readonly fields: ValueOf<Name> | Record<string, never> = {}) {
      super();
    }

    add(filters: SearchFilters) {
      return { ...filters, [name]: omitNullish(this.fields) };
    }
  };

export const ActiveMembership = flagFilter('activeMembership');
/** @public */
export const FreeText = valueFilter('freeText');

export class IdsFilter extends Filter {
  constructor(readonly ids: readonly string[] = []) {
    super();
    assertArgument(Array.isArray(ids), 'ids', 'a list');
  }

  add(filters: SearchFilters) {
    return { ...filters, ids: this.ids };
  }
}

/** A search has one place: the last one given. */
abstract class GeoFilter extends Filter {
  protected removeExisting({ geoPoint, geoHierarchy, geoBounds, ...others }: SearchFilters): SearchFilters {
    return others;
  }
}

export class GeoPoint extends GeoFilter {
  constructor(
    readonly latitude: number,
    readonly longitude: number,
    readonly distance?: number | string,
  ) {
    super();
    assertArgument(isNumber(latitude) && isNumber(longitude), 'point', 'a latitude and a longitude');
    const isDistance = distance == null || isNumber(distance) || typeof distance === 'string';
    assertArgument(isDistance, 'distance', 'a number or a text');
  }

  add(filters: SearchFilters) {
    const { latitude, longitude, distance } = this;
    return { ...this.removeExisting(filters), geoPoint: omitNullish({ latitude, longitude, distance }) };
  }
}

export class GeoBounds extends GeoFilter {
  constructor(
    readonly north: number,
    readonly south: number,
    readonly east: number,
    readonly west: number,
  ) {
    super();
    assertArgument([north, south, east, west].every(isNumber), 'bounds', 'four numbers');
  }

  add(filters: SearchFilters) {
    const { north, south, east, west } = this;
    return { ...this.removeExisting(filters), geoBounds: { north, south, east, west } };
  }
}

export class GeoHierarchy extends GeoFilter {
  constructor(readonly slugs: Slugs) {
    super();
    assertArgument(isRecord(slugs), 'place', 'a record of slugs');
  }

  add(filters: SearchFilters) {
    return { ...this.removeExisting(filters), geoHierarchy: this.slugs };
  }
}
