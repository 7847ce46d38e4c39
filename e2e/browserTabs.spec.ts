/*
 * Checks what tabs of one browser do to each other, as they share its connections to the server
 * and the stored records of the signed-in member. One test hides tabs with setVisibility and
 * expects a seventh one to load. The others record page loads to see which tab reloads after a
 * change of member. They add their listeners after both tabs have opened, so the first loads don't
 * count.
 */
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
    // The wait is set up before the tab becomes visible, so the response to its new connection
    // can't be missed.
    await Promise.all([phone.page.waitForResponse(/\/__sandbox\/pushes\?/), setVisibility(phone, 'visible')]);
  });
});

test('a tab reloads once after another tab has signed in as another member', async ({ phone }) => {
  const signIn = async (tab: Phone, member: string) => {
    await tab.press('Sign in to your account');
    await tab.press('Sign in with Email');
    await tab.fill('Email', member);
    await tab.fill('Password', 'pawprint');
    await tab.press('Login');
  };
  await phone.open();
  await signIn(phone, 'owner@example.com');
  await phone.sees('Dashboard');
  await phone.waitUntilStored('owner@example.com');
  const tab = await phone.openTab();
  await tab.open();
  await tab.press('Me');
  await tab.press('Settings');
  await tab.press('Logout');

  const reloads: string[] = [];
  for (const [name, { page }] of Object.entries({ phone, tab })) page.on('load', () => reloads.push(name));
  await signIn(tab, 'sitter@example.com');
  await phone.sees('Your Sits');
  // Each tab stores its records two seconds after a change. That must not reload the other one again.
  await phone.page.waitForTimeout(4000);
  await tab.sees('Your Sits');
  // The tab that signed in doesn't reload, and the other one does so once.
  expect(reloads).toEqual(['phone']);
});

test.describe('With two tabs of a member of staff', () => {
  test.use({ member: 'staff@example.com', world: 'default' });

  test('neither reloads while staff work as a member in one of them', async ({ phone }) => {
    const record = 'persist:kwk_api';
    await phone.open();
    await phone.waitUntilStored('staff@example.com');
    const ofStaff = await phone.page.evaluate((key) => localStorage.getItem(key) ?? '', record);
    const tab = await phone.openTab();
    await tab.open();
    await tab.press('Me');
    await tab.press('Settings');
    await tab.press('Log in as a member');
    const reloads: string[] = [];
    for (const [name, { page }] of Object.entries({ phone, tab })) page.on('load', () => reloads.push(name));
    await tab.fill("Member's email", 'sitter@example.com');
    await tab.press('Log in');
    await tab.sees('Your Sits');
    // A storage event goes to the other tabs, not to the one that writes, and needs a changed
    // text. So the sitter's record has to be stored before the first tab writes the one of staff
    // over it.
    await tab.waitUntilStored('sitter@example.com');
    // Simulates that the first tab stores its records again.
    await phone.page.evaluate(([key, text]) => localStorage.setItem(key, text), [record, ofStaff] as const);
    await tab.page.waitForTimeout(2000);
    await tab.sees('Your Sits');
    expect(reloads).toEqual([]);
  });
});
