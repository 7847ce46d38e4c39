import { slugify } from './strings';

test.each([
  [undefined, ''],
  ['Hello, World!', 'hello-world'],
  ['a -- b', 'a-b'],
  [' Crème Brûlée ', '-creme-brulee-'],
])('the slug of %p is %p', (text, slug) => {
  expect(slugify(text)).toBe(slug);
});
