import { expect, test } from './phone';

const tabsOf = {
  'sitter@example.com': ['Find a Sit', 'Your Sits', 'Inbox', 'Favourites', 'Me'],
  'combined@example.com': ['Dashboard', 'Search', 'Inbox', 'Favourites', 'Me'],
  'partial-owner@example.com': ['Search', 'Favourites', 'Me'],
};

/** Matches a tab by its label. Its text begins with the glyph of the icon. */
const named = (label: string) => new RegExp(`${label}$`);

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os });

    for (const [member, tabs] of Object.entries(tabsOf)) {
      test(`${member} signs in, sees their tabs, and returns to the first`, async ({ phone }) => {
        await phone.open();
        await phone.press('Sign in to your account');
        await phone.press('Sign in with Email');
        await phone.fill('Email', member);
        await phone.fill('Password', 'pawprint');
        await phone.press('Login');
        const tab = phone.page.locator('[role=tab]:not([role=main] *)');
        await expect(tab).toHaveText(tabs.map(named));

        const selected = tab.and(phone.page.getByRole('tab', { selected: true }));
        await expect(selected).toHaveText(named(tabs[0]));
        await tab.last().click();
        await expect(selected).toHaveText(named('Me'));
        await phone.page.goBack();
        await expect(selected).toHaveText(named(tabs[0]));
      });
    }

    test.describe('while the server is being maintained', () => {
      test.use({ member: 'sitter@example.com' });

      test('a member waits, and is still signed in afterwards', async ({ phone, sandbox }) => {
        sandbox.control.fail({ path: '/api/v3/version/', effect: 'refuse', status: 503, times: 1 });
        await phone.open();
        await phone.sees("We're down for maintenance");
        await expect(phone.page.getByRole('button').or(phone.page.getByRole('tab'))).toHaveCount(0);
        await phone.open();
        await phone.sees('Your Sits');
      });
    });
  });
}
