import { reportError } from './reportError';

/** A key that is the same for equal data. Data that can't be serialised gets a unique key, so it equals nothing. */
export function comparisonKey(...data: unknown[]): string | symbol {
  try {
    return JSON.stringify(data);
  } catch (error) {
    reportError(error);
    return Symbol('not serialisable');
  }
}
