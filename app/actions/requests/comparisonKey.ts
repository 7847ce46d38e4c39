import { reportError } from './reportError';

/** Tells equal data by. What can't be written equals nothing. */
export function comparisonKey(...data: unknown[]): string | symbol {
  try {
    return JSON.stringify(data);
  } catch (error) {
    reportError(error);
    return Symbol('unwritten');
  }
}
