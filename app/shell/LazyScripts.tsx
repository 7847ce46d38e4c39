/** Phones have one bundle, and nothing to fetch. */
export const LazyScripts = () => null;
