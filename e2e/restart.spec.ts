import { PASSWORD } from '../sandbox/worlds/builders';
import { expect, type Phone, test } from './phone';

const INTRO = 'Hi there, fellow pet lover';
const SIGNED_OUT = 'Your session has ended. Please sign in again.';
const NO_CONNECTION = 'There was an error. Please check your connection.';
const VERSION = '/api/v3/version/';
const REFRESH = '/api-token-refresh/';
const ACCOUNT = '/api/v3/account/';
const DAY = 86_400_000;

const storage = ({ page }: Phone) => page.evaluate(() => ({ ...localStorage }) as Record<string, string>);

async function signIn(phone: Phone) {
  await phone.open();
  await phone.press('Sign in to your account');
  await phone.press('Sign in with Email');
  await phone.fill('Email', 'owner@example.com');
  await phone.fill('Password', PASSWORD);
  await phone.press('Login');
  await phone.sees('Dashboard');
}

/** Watches for a text from the next start on. Returns a function that says whether it has ever been on screen. */
async function watchFor({ page }: Phone, text: string) {
  let wasSeen = false;
  await page.exposeFunction('noteText', () => {
    wasSeen = true;
  });
  await page.addInitScript((wanted) => {
    const { noteText } = globalThis as unknown as { noteText(): void };
    new MutationObserver(() => document.body?.textContent?.includes(wanted) && noteText()).observe(document, {
      characterData: true,
      childList: true,
      subtree: true,
    });
  }, text);
  return () => wasSeen;
}

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os });

    test('a member is still signed in after a restart, and leaves no data after a logout', async ({
      phone,
      sandbox,
    }) => {
      const { requests } = sandbox.control;
      await signIn(phone);

      const sawIntro = await watchFor(phone, INTRO);
      requests.clear();
      await phone.open();
      await phone.sees('Dashboard');
      expect(sawIntro()).toBe(false);
      expect(requests.entries().filter(({ path }) => path === REFRESH)).toHaveLength(1);

      await phone.press('Me');
      await phone.press('Settings');
      await phone.press('Logout');
      await phone.sees(INTRO);
      await expect.poll(sawIntro).toBe(true);

      requests.clear();
      await phone.open();
      await phone.sees(INTRO);
      // Tokens are stored encrypted, so the test can't search for them. If one were left, this start would refresh it.
      expect(requests.entries().map(({ path }) => path)).not.toContain(REFRESH);
      const records = await storage(phone);
      expect(Object.keys(records)).toContain('persist:kwk_settings');
      expect(JSON.stringify(records)).not.toContain('owner@example.com');
    });

    test('a member who is offline stays signed in at each start, but not after 15 days', async ({
      phone,
      sandbox,
    }) => {
      const { requests } = sandbox.control;
      await signIn(phone);
      await phone.goOffline();
      for (let start = 0; start < 3; start += 1) {
        await phone.open();
        await phone.sees('Dashboard');
        // Requests from the sign-in may still have arrived until here.
        if (start === 0) requests.clear();
      }
      // Each start would request the version first. Other requests don't count: while the browser replaces a page, it briefly
      // reports to the old one that the network is back, and the home scene then loads.
      expect(requests.entries().map(({ path }) => path)).not.toContain(VERSION);

      await phone.page.clock.setSystemTime(Date.now() + 15 * DAY);
      await phone.open();
      await phone.sees(INTRO);
      await phone.goOnline();
      await phone.open();
      await phone.sees(INTRO);
    });

    test('a first start while offline shows the intro, and that there is no connection', async ({
      phone,
    }) => {
      const wasShown = await watchFor(phone, NO_CONNECTION);
      await phone.goOffline();
      await phone.open();
      await phone.sees(INTRO);
      await expect.poll(wasShown).toBe(true);
    });
  });
}

test.describe('With a session', () => {
  test.use({ member: 'owner@example.com' });

  test('a start that gets an error for the account can be repeated', async ({ phone, sandbox }) => {
    sandbox.control.fail({ path: '/api/v3/account/', effect: 'refuse', status: 403, times: 2 });
    await phone.open();
    await phone.press('Try again');
    await phone.press('Try again');
    await phone.sees('Dashboard');
  });

  test('a member stays signed in no matter when the app is closed, and no readable token is stored', async ({
    phone,
    sandbox,
  }) => {
    const { page } = phone;
    await phone.open();
    await phone.sees('Dashboard');

    // The app persists records two seconds after a change. These starts end before, during and after that.
    for (const time of [300, 2000, 2100, 2200, 2600]) {
      await phone.open();
      await page.waitForTimeout(time);
    }
    const { requests } = sandbox.control;
    const before = requests.entries().length;
    const accountRequest = page.waitForRequest('**/api/v3/account/');
    await phone.open();
    await phone.sees('Dashboard');
    const headers = (await accountRequest).headers();
    const requestsOfStart = requests.entries().slice(before);
    expect(requestsOfStart.filter(({ path }) => path === REFRESH)).toHaveLength(1);

    const [token] = Object.values(headers).flatMap((value) => value.match(/^JWT (.+)/)?.[1] ?? []);
    expect(token).toBeTruthy();
    const stored = await page.evaluate(() => JSON.stringify(localStorage));
    expect(stored).toContain('sealed:');
    expect(stored).not.toContain(token);
  });

  for (const [path, effect, status, shown, next] of [
    [VERSION, 'refuse', 500, 'Dashboard', 'Dashboard'],
    [VERSION, 'stall', 0, 'Dashboard', 'Dashboard'],
    [REFRESH, 'refuse', 401, SIGNED_OUT, INTRO],
    [REFRESH, 'refuse', 502, NO_CONNECTION, 'Dashboard'],
    [REFRESH, 'stall', 0, NO_CONNECTION, 'Dashboard'],
    [ACCOUNT, 'refuse', 500, NO_CONNECTION, 'Dashboard'],
    [ACCOUNT, 'stall', 0, NO_CONNECTION, 'Dashboard'],
  ] as const) {
    test(`if ${path} has the failure "${effect}" (${status}), the start shows "${shown}" and then "${next}"`, async ({
      phone,
      sandbox,
    }) => {
      await phone.open();
      await phone.sees('Dashboard');

      const wasShown = await watchFor(phone, shown);
      const end = sandbox.control.fail({ path, effect, ...(status && { status }) });
      await phone.open();
      // The app's requests have a timeout of 15 seconds.
      await expect.poll(wasShown, { timeout: 30_000 }).toBe(true);
      await phone.sees(next);

      end();
      await phone.open();
      await phone.sees(next);
    });
  }
});
