export const isNumber = (value: unknown): value is number =>
  typeof value === 'number' && !Number.isNaN(value);

export const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export function assertArgument(isRight: boolean, name: string, expected: string): asserts isRight {
  if (!isRight) throw new TypeError(`The ${name} of a search must be ${expected}.`);
}
