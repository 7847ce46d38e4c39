/** What a selector gives for "nothing held". Everybody gets the same two, so nobody may change them. */
export const noItems: readonly never[] = Object.freeze([]);
export const noFields = Object.freeze({});
