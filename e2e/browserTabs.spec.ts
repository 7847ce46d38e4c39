import { expect, type Phone, test } from './phone';

/** Simulates that another tab covers this one, or no longer does. Playwright itself keeps all tabs visible. */
const setVisibility = ({ page }: Phone, value: 'hidden' | 'visible') =>
  page.evaluate((state) => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, value);

test.use({ world: 'quiet' });

test.describe('With seven tabs of a member', () => {
  test.use({ member: 'owner@example.com' });

  test('hidden tabs keep no connection open until they are visible again', async ({ phone }) => {
    await phone.openForPushes();
    await setVisibility(phone, 'hidden');
    for (let count = 2; count < 7; count += 1) {
      const tab = await phone.openTab();
      await tab.openForPushes();
      await setVisibility(tab, 'hidden');
    }
    // Browsers allow six connections to a server.
    const last = await phone.openTab();
    await last.openForPushes();
    await last.sees('Dashboard');
    await Promise.all([phone.page.waitForResponse(/\/__sandbox\/pushes\?/), setVisibility(phone, 'visible')]);
  });
});
