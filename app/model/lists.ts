/** The distinct values in the order of their first occurrence; records are the same only as the same object. */
export const uniqueArray = <Value>(list: readonly Value[]): Value[] => [...new Set(list)];
