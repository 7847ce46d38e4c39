/**
 * A placeholder for the sandbox's own address in records. Each reply has the address of its request in place of it.
 */
export const SITE = 'http://marketplace.invalid';
