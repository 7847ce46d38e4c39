import { addRemoveListItem, arraySimpleContentEqual, removeListItem } from './lists';

test('adding and removing items leaves the original list unchanged', () => {
  const list = Object.freeze([1, 2, 1]);
  expect(removeListItem(list, 1)).toEqual([2, 1]);
  expect(addRemoveListItem(list, 2)).toEqual([1, 1]);
  expect(addRemoveListItem(list, 3)).toEqual([1, 2, 1, 3]);
  expect(arraySimpleContentEqual([], [])).toBe(true);
  expect(arraySimpleContentEqual([{}], [{}])).toBe(false);
  expect(arraySimpleContentEqual(undefined, [])).toBe(false);
});
