import { expect, test } from './phone';

const tabsOf = {
  'sitter@example.com': ['Find a Sit', 'Your Sits', 'Inbox', 'Favourites', 'Me'],
  'combined@example.com': ['Dashboard', 'Search', 'Inbox', 'Favourites', 'Me'],
  'partial-owner@example.com': ['Search', 'Favourites', 'Me'],
};

for (const [member, tabs] of Object.entries(tabsOf)) {
  test.describe(member, () => {
    test.use({ member });

    test('sees the tabs of their membership, and comes back to the first of them', async ({ phone }) => {
      await phone.open();
      const tab = phone.page.getByRole('tab');
      await expect(tab).toHaveText(tabs.map((label) => new RegExp(`${label}$`)));

      const selected = phone.page.getByRole('tab', { selected: true });
      await expect(selected).toHaveText(new RegExp(`${tabs[0]}$`));
      await tab.last().click();
      await expect(selected).toHaveText(/Me$/);
      await phone.page.goBack();
      await expect(selected).toHaveText(new RegExp(`${tabs[0]}$`));
    });
  });
}

test.describe('While the server is being maintained', () => {
  test.use({ member: 'sitter@example.com' });

  test('a member waits, and is still signed in afterwards', async ({ phone, sandbox }) => {
    sandbox.control.fail({ path: '/api/v3/version/', effect: 'refuse', status: 503, times: 1 });
    await phone.open();
    await phone.sees("We're down for maintenance");
    await phone.open();
    await phone.sees('Your Sits');
  });
});
