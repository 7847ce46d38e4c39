/** Phones have a single bundle, so there is nothing to load. */
export const LazyScripts = () => null;
