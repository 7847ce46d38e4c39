import { basename } from 'node:path';
import type { Page, Route } from '@playwright/test';
import { PASSWORD } from '../sandbox/worlds/builders';
import { expect, test } from './phone';

const SCENES = /\/memberScenes-\w+\.js$/;
const ANIMATIONS = /\/browserPlayer-\w+\.js$/;
const NOT_LOADED = 'This screen could not be loaded. Please check your connection.';

const loader = (page: Page) => page.getByRole('progressbar').filter({ visible: true });

/** The tabs are there without the scenes; nothing may stand in for the scene above them. */
async function seesHome(page: Page) {
  await expect(page.getByRole('tab').first()).toBeVisible();
  await expect(loader(page).or(page.getByTestId('SceneFailed'))).toHaveCount(0, { timeout: 30_000 });
}

/** Keeps a script on its way until the returned function is called. */
async function delayScript(page: Page, script: RegExp) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(script, (route) => released.then(() => route.continue()));
  return release;
}

test('a visitor needs no later script, and gets both before signing in', async ({ phone, page }) => {
  const releases = [await delayScript(page, SCENES), await delayScript(page, ANIMATIONS)];
  const asked = Promise.all([SCENES, ANIMATIONS].map((script) => page.waitForRequest(script)));
  await phone.open();
  await phone.press('Sign in to your account');
  await phone.press('Sign in with Email');
  await phone.fill('Email', 'owner@example.com');
  await phone.fill('Password', PASSWORD);
  await asked;
  for (const release of releases) release();
  await phone.press('Login');
  await seesHome(page);
});

test('the fonts of the first screen are the four that the start asks for', async ({ phone, page }) => {
  const fetched: string[] = [];
  page.on('response', (response) => {
    if (response.request().resourceType() === 'font')
      fetched.push(`${response.status()} ${basename(response.url())}`);
  });
  await phone.open();
  await phone.sees('Create an account');
  const awaited = ['kindlewick', 'poppins-400-latin', 'poppins-600-latin', 'poppins-800-latin'];
  expect(fetched.sort()).toEqual(awaited.map((name) => `200 ${name}.woff2`));
});

test.describe('A member', () => {
  test.use({ member: 'owner@example.com' });

  test('has their scenes fetched beside the first requests', async ({ phone, page, sandbox }) => {
    sandbox.control.fail({ path: '/api/v3/account/', effect: 'stall' });
    const script = page.waitForResponse(SCENES);
    await phone.open();
    await script;
    await expect(loader(page)).toBeVisible();
    await expect(page.getByRole('tab')).toHaveCount(0);
  });

  test('sees still paws, then moving ones, while their scenes are late', async ({ phone, page }) => {
    const releaseScenes = await delayScript(page, SCENES);
    const releaseAnimations = await delayScript(page, ANIMATIONS);
    await phone.open();
    await expect(page.getByRole('tab').first()).toBeVisible();
    await expect(loader(page).locator('svg use').first()).toBeInViewport();

    const still = await loader(page).innerHTML();
    releaseAnimations();
    await expect.poll(() => loader(page).innerHTML()).not.toBe(still);
    const frame = await loader(page).innerHTML();
    await expect.poll(() => loader(page).innerHTML()).not.toBe(frame);
    await expect(loader(page).locator('svg')).toHaveCount(1);

    releaseScenes();
    await seesHome(page);
  });

  const failures = {
    'is answered with 500': (route: Route) => route.fulfill({ status: 500 }),
    'is cut off': (route: Route) => route.abort('internetdisconnected'),
  };
  for (const [failure, answer] of Object.entries(failures)) {
    test(`is told when their script ${failure}, and gets it without a press`, async ({ phone, page }) => {
      await page.route(SCENES, answer);
      await phone.open();
      await phone.sees(NOT_LOADED);
      await page.unrouteAll();
      await seesHome(page);
    });
  }

  for (const way of ['"Try again" is pressed', 'the network is back']) {
    test(`waits for no pause when ${way}`, async ({ phone, page }) => {
      await page.clock.install();
      await page.route(SCENES, failures['is cut off']);
      await phone.open();
      await phone.sees(NOT_LOADED);
      const refused = page.waitForEvent('requestfailed', (request) => SCENES.test(request.url()));
      await page.clock.pauseAt(Date.now() + 60_000);
      await refused;
      await page.unrouteAll({ behavior: 'wait' });

      if (way === 'the network is back') {
        await page.context().setOffline(true);
        await page.context().setOffline(false);
      } else {
        await phone.press('Try again');
      }
      await phone.seesNo(NOT_LOADED);
      await page.clock.resume();
      await seesHome(page);
    });
  }
});
