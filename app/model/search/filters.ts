import type { GeoHierarchy as Slugs } from '../geo';
import { isRecord } from '../isRecord';
import { assertArgument, isNumber } from './arguments';
import type { SearchFilters } from './query';

/** A condition of a search. */
export abstract class Filter {
  /**
   * Returns the filters with this one added. It replaces an earlier filter of the same kind, unless a search may have several
   * of that kind, such as `Pet`.
   */
  abstract add(filters: SearchFilters): SearchFilters;
}

type Key = keyof SearchFilters;
type FlagKey = { [Name in Key]-?: ValueOf<Name> extends boolean ? Name : never }[Key];
type ValueOf<Name extends Key> = NonNullable<SearchFilters[Name]>;

/** Creates a filter that sends its value unchanged. */
export const valueFilter = <Name extends Key>(name: Name) =>
  class extends Filter {
    constructor(readonly value: ValueOf<Name>) {
      super();
    }

    add(filters: SearchFilters) {
      return { ...filters, [name]: this.value };
    }
  };

/** Creates a yes-or-no filter. Without a value it sends `defaultValue`. */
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

/** Leaves out null and undefined fields. A query must not contain null for a condition that wasn't set. */
export const omitNullish = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null)) as {
    [Name in keyof Fields]: Exclude<Fields[Name], null>;
  };

/** Creates a filter that sends a record, even if the record is empty. */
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

/** A search has only one place: the last one added. */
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
