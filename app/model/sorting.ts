export const SortDirection = { ASC: 'asc', DESC: 'desc' } as const;
export type SortDirection = (typeof SortDirection)[keyof typeof SortDirection];

/** The sort orders of a listing search that the server calculates itself. */
export const SORT_FUNCTIONS = {
  POPULAR_NEW_SITS: 'POPULAR_NEW_SITS',
  POPULAR_NEW_SITS_WITH_PAUSED: 'POPULAR_NEW_SITS_WITH_PAUSED',
  LOCAL_SITS: 'LOCAL_SITS',
  LOCAL_SITS_WITH_PAUSED: 'LOCAL_SITS_WITH_PAUSED',
  SITS_WITH_DATES_FIRST: 'SITS_WITH_DATES_FIRST',
  CLOSE_SITS_WITH_DATES_FIRST: 'CLOSE_SITS_WITH_DATES_FIRST',
  PRIORITISE_LOW_APPLICANTS: 'PRIORITISE_LOW_APPLICANTS',
  POPULAR_NEW_SITS_CITY_LEVEL: 'POPULAR_NEW_SITS_CITY_LEVEL',
  POPULAR_NEW_SITS_CITY_LEVEL_WITH_PAUSED: 'POPULAR_NEW_SITS_CITY_LEVEL_WITH_PAUSED',
} as const;
export type SortFunctionName = keyof typeof SORT_FUNCTIONS;

export interface SortFunction {
  name?: string;
  order?: SortDirection;
}

/** A field name with its direction, or "function" with one of the server's own sort functions. */
export type SortEntry = Readonly<Record<string, SortDirection | SortFunction>>;

export const SORT_FUNCTION_OBJECTS = Object.fromEntries(
  Object.values(SORT_FUNCTIONS).map((name) => [name, { name, order: SortDirection.ASC }]),
) as Readonly<Record<SortFunctionName, Readonly<Required<SortFunction>>>>;

/** For a name that is no sort function, the result has only the overrides. */
export const getSortFunction = (name: string, overrides?: SortFunction): SortFunction => ({
  ...(Object.hasOwn(SORT_FUNCTION_OBJECTS, name)
    ? SORT_FUNCTION_OBJECTS[name as SortFunctionName]
    : undefined),
  ...overrides,
});
