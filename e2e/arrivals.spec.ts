/*
 * Tests how the app opens scenes for links and pressed pushes: while it runs, while it starts,
 * while it is offline and with unsaved work open. pushOfMessage prepares a message in the sandbox
 * and hands back the press, so a test chooses the moment. Several tests then go back, to check
 * which scene lies beneath. Held requests and watched events fix the order, as a push that comes
 * too early or too late would test something else.
 */
import type { Sandbox } from '../sandbox/start';
import { pairOf } from './pair';
import { expect, test } from './phone';

// In a browser every link loads the page anew. The walk tests links that reach the running app.

const WORDS = 'Biscuit has packed his bag.';

/** Creates a message by the owner. Returns a function that presses the push about it. */
function pushOfMessage(sandbox: Sandbox) {
  const { make, owner, sitter, home } = pairOf(sandbox);
  make.message(owner, sitter, { by: 'owner', body: WORDS });
  const body = { sentBy: 'owner', ownerId: owner.id, listingId: home.id };
  return () =>
    sandbox.control.sendPush('sitter@example.com', { payload: { type: 'message', userId: owner.id, body } });
}

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os, world: 'quiet', member: 'sitter@example.com' });

    test('a link starts the app on its listing, and a pressed push opens another scene', async ({
      phone,
      sandbox,
    }) => {
      const { home } = pairOf(sandbox);
      const pressPush = pushOfMessage(sandbox);
      await phone.openForPushes(`/house-and-pet-sitting-assignments/united-kingdom/bath/l/${home.id}/`);
      await phone.sees('Home & location');
      await phone.sees(home.title);

      pressPush();
      await phone.sees(WORDS);
      await phone.button('Back').click();
      await phone.seesNo(WORDS);
      await phone.sees(home.title);
      // The link started the app directly on the listing, yet the search has to lie beneath it.
      await phone.button('Back').click();
      await phone.sees('Where would you like to go?');
    });

    test('a push that is pressed while the app starts opens its scene', async ({ phone, page, sandbox }) => {
      const pressPush = pushOfMessage(sandbox);
      await phone.open();
      await phone.sees('Inbox');
      await phone.waitUntilStored('sitter@example.com');

      const browser = await page.context().newCDPSession(page);
      await browser.send('Network.enable');
      // Playwright has no event for a message on an event stream, so the DevTools protocol reports
      // it. The listener has to be set before the push is sent.
      const arrived = new Promise((resolve) => browser.once('Network.eventSourceMessageReceived', resolve));

      const letStart = sandbox.control.fail({ path: '/api/v3/account/', effect: 'stall' });
      // The wait for the request begins together with the opening, or a quick request could be
      // missed. From then on the stalled account request keeps the app in its start.
      await Promise.all([page.waitForRequest('**/api/v3/account/'), phone.openForPushes()]);
      pressPush();
      await arrived;
      // The push has reached the page by now and the app is still starting, so the message can
      // appear later only if the app has kept the push.
      await phone.seesNo('Inbox');
      letStart();
      await phone.sees(WORDS);
      await phone.button('Back').click();
      await phone.seesNo(WORDS);
      await expect(page.getByRole('tab', { selected: true })).toHaveText(/Find a Sit$/);
    });

    test('a push that is pressed while offline shows its message once the app is online again', async ({
      phone,
      sandbox,
    }) => {
      await phone.openForPushes();
      await phone.sees('Inbox');
      // This cuts off the API alone: pushes use another path and still arrive. Aborted requests
      // neither change navigator.onLine nor send an event, so both are simulated below.
      await phone.page.route('**/api/**', (route) => route.abort('internetdisconnected'));
      await phone.page.evaluate(() => {
        Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => false });
        dispatchEvent(new Event('offline'));
      });
      pushOfMessage(sandbox)();
      await phone.sees('Try again');
      // The routes have to go before the online event, or the app's new attempt would be aborted
      // as well.
      await phone.page.unrouteAll({ behavior: 'wait' });
      await phone.page.evaluate(() => {
        Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => true });
        dispatchEvent(new Event('online'));
      });
      await phone.sees(WORDS);
    });
  });
}

test.describe('An owner', () => {
  test.use({ world: 'quiet', member: 'owner@example.com' });

  test('keeps the text of an open guide editor while a push opens scenes on top of it', async ({
    phone,
    sandbox,
  }) => {
    await phone.openForPushes();
    await phone.press('Me');
    await phone.press('My Welcome Guide');
    await phone.press('Edit');
    const site = await phone.webPage();
    await site.getByLabel('Address').fill('1 Mill Lane');

    sandbox.control.sendPush('owner@example.com', { payload: { type: 'new-sits-today' } });
    await phone.sees('Where would you like to go?');
    await phone.button('Back').click();
    await phone.seesNo('Where would you like to go?');
    await expect(site.getByLabel('Address')).toHaveValue('1 Mill Lane');

    // The editor closes itself after saving, but not the scene that has opened on top of it.
    const { make, owner, sitter } = pairOf(sandbox);
    // Holding back the save keeps the editor open until the message scene lies on top of it.
    const letSave = sandbox.control.fail({ path: '/accounts/*/welcome/', effect: 'stall', times: 1 });
    await site.getByText('Save the welcome guide').click();
    make.message(owner, sitter, { by: 'sitter', body: WORDS });
    const body = { sentBy: 'sitter', ownerId: owner.id, sitterId: sitter.id, profileId: '1' };
    sandbox.control.sendPush('owner@example.com', { payload: { type: 'message', userId: sitter.id, body } });
    await phone.sees(WORDS);
    letSave();
    await expect(phone.page.locator('iframe')).toHaveCount(0);
    await phone.sees(WORDS);
    await phone.button('Back').click();
    await phone.sees('1 Mill Lane');
  });
});
