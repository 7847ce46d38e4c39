import { Linking } from 'react-native';
import {
  addRemoveListItem,
  arraySimpleContentEqual,
  debounce,
  openLink,
  openMap,
  random,
  random01,
  randomUnsigned,
  removeListItem,
  temporarilyFixCountryNameCase,
} from './utilities';

test('lists are toggled in copies', () => {
  const list = Object.freeze([1, 2, 1]);
  expect(removeListItem(list, 1)).toEqual([2, 1]);
  expect(addRemoveListItem(list, 2)).toEqual([1, 1]);
  expect(addRemoveListItem(list, 3)).toEqual([1, 2, 1, 3]);
  expect(arraySimpleContentEqual([], [])).toBe(true);
  expect(arraySimpleContentEqual([{}], [{}])).toBe(false);
  expect(arraySimpleContentEqual(undefined, [])).toBe(false);
});

test('a seed always gives the same number', () => {
  expect([randomUnsigned(0, 5, 10), randomUnsigned(1, 0, 100), randomUnsigned(4, 0, 100)]).toEqual([
    5, 84, -76,
  ]);
  expect(random(4, 0, 100)).toBe(76);
  expect(random01(3)).toBeCloseTo(0.4112, 4);
});

test.each([
  ['andorra', 'Andorra'],
  ['kingdom of the isles of thera', 'Kingdom of the Isles of Thera'],
  ['the gambia', 'The Gambia'],
  ['isle of man', 'Isle of Man'],
  ['saint vincent and the grenadines', 'Saint Vincent and the Grenadines'],
  ['guinea-bissau', 'Guinea-bissau'],
])('%s is written %s', (name, expected) => {
  expect(temporarilyFixCountryNameCase(name)).toBe(expected);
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

describe('links', () => {
  const canOpen = jest.spyOn(Linking, 'canOpenURL');
  const open = jest.spyOn(Linking, 'openURL');
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  beforeEach(() => jest.clearAllMocks());

  test('an address is encoded, whatever another member wrote', async () => {
    canOpen.mockResolvedValue(true);
    open.mockResolvedValue(true);
    await openMap('1 High Street & #2');
    expect(open).toHaveBeenCalledWith('maps:?address=1%20High%20Street%20%26%20%232');
  });

  test.each([
    [
      'at once',
      () => {
        throw new Error('no browser');
      },
    ],
    ['later', () => Promise.reject(new Error('no browser'))],
  ])('an opening that fails %s is logged and thrown at nobody', async (_, fails) => {
    canOpen.mockResolvedValue(true);
    open.mockImplementation(fails);
    await openLink('https://example.com');
    await new Promise(setImmediate);
    expect(log).toHaveBeenCalledWith('The URL is invalid: https://example.com');
  });

  test('a system that can’t tell whether it opens an address fails the result', async () => {
    canOpen.mockRejectedValue(new Error('not allowed to ask'));
    await expect(openLink('maps:')).rejects.toThrow('not allowed to ask');
  });

  test('nothing is opened that the system refuses', async () => {
    canOpen.mockResolvedValue(false);
    await openLink('nothing:');
    expect(open).not.toHaveBeenCalled();
  });
});
