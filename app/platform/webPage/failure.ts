/** What stands in place of a page that doesn't load. */
export const FAILURE = 'This page could not be loaded.';
