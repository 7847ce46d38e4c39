/** A placeholder for the sandbox's own URL in records. Each reply contains the host of its request instead. */
export const SITE = 'http://marketplace.invalid';
