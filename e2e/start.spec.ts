import { expect, test } from './phone';

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os });

    test('the app opens and shows its first picture of itself', async ({ phone }) => {
      await phone.open();
      const drawn = phone.page.locator('#root').locator('img, svg, canvas, :text-matches("\\\\w")');
      await expect(drawn.filter({ visible: true }).first()).toBeInViewport();
    });
  });
}
