import { expect, test } from '../phone';
import { openSection } from './example';

test.use({ client: 'gallery' });

test("a browser decodes a text's character references as the phones do", async ({ phone }) => {
  const example = (await openSection(phone, 'Texts'))('Body with character references');
  await expect(example).toContainText("Cats & dogs, café, 'quoted', R&D; &copyright; <b>");
});
