import { animations } from './animations';
import { images, isStaticPicture } from './assets';

test('tells whether a picture is bundled or comes from a server', () => {
  expect(isStaticPicture(images.placeholderDog)).toBe(true);
  expect(isStaticPicture(12)).toBe(true);
  expect(isStaticPicture({ uri: 'https://pictures.example/dog.jpg' })).toBe(false);
  expect(isStaticPicture(undefined)).toBe(false);
});

test('every animation can be read', () => {
  expect(Object.values(animations).every(({ layers }) => layers.length > 0)).toBe(true);
});
