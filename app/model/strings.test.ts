import { pad, slugify } from './strings';

test.each([
  [undefined, ''],
  ['Hello, World!', 'hello-world'],
  ['a -- b', 'a-b'],
  [' Crème Brûlée ', '-creme-brulee-'],
])('the slug of %p is %p', (text, slug) => {
  expect(slugify(text)).toBe(slug);
});

test('pad fills up to two digits by default, and never shortens a text', () => {
  expect([pad(7), pad(5, 0), pad(5, 3), pad('123', 2), pad(null)]).toEqual(['07', '05', '005', '123', null]);
});
