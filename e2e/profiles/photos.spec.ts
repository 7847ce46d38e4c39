import { expect, test } from '../gallery/hand';
import { pairOf } from '../pair';

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ client: 'web', os, world: 'quiet', member: 'sitter@example.com' });

    test('a listing’s photo opens in the viewer, and the next ones can be swiped', async ({
      phone,
      page,
      hand,
      sandbox,
    }) => {
      const { make, home } = pairOf(sandbox);
      make.sit(home, { from: 10, to: 17 });
      await phone.open();
      await phone.press(home.title);
      await phone.sees('View date');
      await phone.swipe('Photos');
      // Photos that are far from the visible one aren't downloaded.
      await expect(page.locator(`img[src*="${home.photos[4].publicId}"]`)).toHaveCount(0);
      await phone.button('Photo 2 of 9').click();
      await phone.sees('2/9');
      await phone.seesNo('View date');

      const viewer = page.locator('main:not([inert])');
      const photo = (index: number) => viewer.locator(`img[src*="${home.photos[index].publicId}"]`).last();
      await expect(photo(1)).toBeInViewport({ ratio: 0.99 });
      await phone.waitForTransition();
      await hand.drag(viewer, { x: -160 });
      await phone.sees('3/9');
      await expect(photo(2)).toBeInViewport({ ratio: 0.99 });
      await expect(photo(2)).not.toHaveJSProperty('naturalWidth', 0);

      await (os === 'ios' ? phone.button('Back').click() : page.goBack());
      await phone.seesNo('3/9');
      await phone.sees('View date');
      await expect(phone.button('Photo 2 of 9')).toBeInViewport({ ratio: 0.99 });
    });
  });
}
