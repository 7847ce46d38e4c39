import { expect, test } from './phone';

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os, world: 'quiet', member: 'sitter@example.com' });

    test('a link to a listing and a pressed push open their scenes', async ({
      phone,
      sandbox: { control },
    }) => {
      const [home] = control.marketplace.listings.where(() => true);
      await Promise.all([
        phone.page.waitForResponse(/\/__sandbox\/pushes\?/),
        phone.open(`/house-and-pet-sitting-assignments/united-kingdom/bath/l/${home.id}/`),
      ]);
      await phone.sees(home.title);

      const body = { sentBy: 'owner', ownerId: home.ownerId, listingId: home.id };
      control.sendPush('sitter@example.com', { payload: { type: 'message', userId: home.ownerId, body } });
      await phone.sees('Send');
      await expect
        .poll(() => control.requests.entries().map(({ path }) => path))
        .toContain(`/api/v3/sitter/conversations/${home.ownerId}/`);

      await phone.button('Back').click();
      await phone.sees(home.title);
    });
  });
}
