/** Shown in place of a page that fails to load. */
export const FAILURE = 'This page could not be loaded.';
