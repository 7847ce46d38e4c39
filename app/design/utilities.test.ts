import { debounce, random, random01, randomUnsigned } from './utilities';

test('a seed always gives the same number', () => {
  expect([randomUnsigned(0, 5, 10), randomUnsigned(1, 0, 100), randomUnsigned(4, 0, 100)]).toEqual([
    5, 84, -76,
  ]);
  expect(random(4, 0, 100)).toBe(76);
  expect(random01(3)).toBeCloseTo(0.4112, 4);
});

describe('debounce', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    ['the last call of a burst', false, ['c', 'd']],
    ['with immediate, the first one', true, ['a', 'd']],
  ])('runs %s', (_, immediate, expected) => {
    const calls: string[] = [];
    const search = debounce((text: string) => calls.push(text), 250, immediate);
    for (const [text, pause] of [
      ['a', 100],
      ['b', 100],
      ['c', 300],
      ['d', 300],
    ] as const) {
      search(text);
      jest.advanceTimersByTime(pause);
    }
    expect(calls).toEqual(expected);
  });
});
