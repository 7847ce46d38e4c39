/**
 * Stands for the sandbox's own address in records, which don't know it; answers carry the address at which
 * they were asked for.
 */
export const SITE = 'http://marketplace.invalid';
