/** Selectors return these if there is no data. They are frozen, because all callers share them. */
export const noItems: readonly never[] = Object.freeze([]);
export const noFields = Object.freeze({});
