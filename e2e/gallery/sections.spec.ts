/*
 * Opens the gallery's sections one by one on both systems, and expects a visible group in each.
 */
import { expect, test } from '../phone';

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ client: 'gallery', os });

    test('every section of the gallery renders', async ({ phone }) => {
      const sections = phone.page.getByRole('navigation', { name: 'Sections' }).getByRole('link');
      await phone.open();
      await sections.first().waitFor();
      // The titles come from the page itself, so a new section is tested without a change here.
      for (const title of await sections.allTextContents()) {
        await phone.open(`/?show=${title}`);
        await expect(phone.page.getByRole('group').first(), title).toBeVisible();
      }
    });
  });
}
