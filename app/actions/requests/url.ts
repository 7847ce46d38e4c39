import { ApiConfig } from '../../config/ApiConfig';
import { pathValue } from '../../model/strings';
import type { ApiAction, ApiActionSettings } from '../actionTypes';

function queryPairs(filters: object): string[] {
  return Object.entries(filters).flatMap(([filterName, value]) => {
    const name = filterName === 'startingAfter' ? 'starting_after' : filterName.replace(/\[\]$/, '');
    const values: unknown[] = filterName.endsWith('[]') ? (value ?? []) : [value];
    return values
      .filter((single) => single !== undefined && single !== null)
      .map((single) => `${encodeURIComponent(name)}=${encodeURIComponent(String(single))}`);
  });
}

/**
 * The endpoint with its `:names:` filled from the data, then the filters as its query. A filter without a value
 * is left out; one named "tiers[]" repeats "tiers" for each element of its list.
 */
export function constructUrl(
  { endpoint, fieldsEnums }: Pick<ApiActionSettings, 'endpoint' | 'fieldsEnums'>,
  { data, filters, fields }: Pick<ApiAction, 'data' | 'filters' | 'fields'>,
): string {
  const path = endpoint.replace(/:(\w+):/g, (_, name: string) => pathValue(data[name]));
  const pairs = queryPairs(filters ?? {});
  if (fields) pairs.push(`fields=${fields.flatMap((bit) => fieldsEnums[bit] ?? []).join(',')}`);
  return (ApiConfig.siteUrl ?? '') + path + (pairs.length ? `?${pairs.join('&')}` : '');
}
