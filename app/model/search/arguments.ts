export const isNumber = (value: unknown): value is number =>
  typeof value === 'number' && !Number.isNaN(value);

export function assertArgument(isRight: boolean, name: string, expected: string): asserts isRight {
  if (!isRight) throw new TypeError(`The ${name} of a search must be ${expected}.`);
}
