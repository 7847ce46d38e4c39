/**
 * Lets filter constructors reject wrong values with a TypeError; NaN is no number here.
 */
export const isNumber = (value: unknown): value is number =>
  typeof value === 'number' && !Number.isNaN(value);

export function assertArgument(isValid: boolean, name: string, expected: string): asserts isValid {
  if (!isValid) throw new TypeError(`The ${name} of a search must be ${expected}.`);
}
