/*
 * Checks how the app starts while its lazy scripts are late or fail, and which fonts its first
 * screen loads. The tests catch the scripts by their file names, hold them back or let them fail,
 * and watch the screen meanwhile. Routes and listeners are set up before phone.open, because they
 * would miss requests that start with the page. Most tests for members end in seesHome, which
 * tells a loaded home scene from a loader or an error.
 */
import { basename } from 'node:path';
import type { Page, Route } from '@playwright/test';
import { PASSWORD } from '../sandbox/worlds/builders';
import { expect, test } from './phone';

const SCENES = /\/memberScenes-\w+\.js$/;
const ANIMATIONS = /\/browserPlayer-\w+\.js$/;
const NOT_LOADED = 'This screen could not be loaded. Please check your connection.';

/**
 * Scenes that are hidden can have loaders too, and those must not count.
 */
const loader = (page: Page) => page.getByRole('progressbar').filter({ visible: true });

/** Waits for the home scene. The tabs alone aren't enough, because they show before the bundle with the scenes has loaded. */
async function seesHome(page: Page) {
  await expect(page.getByRole('tab').first()).toBeVisible();
  // Neither a loader nor a failed scene may be left. The long timeout also gives the app time to
  // repeat a failed request.
  await expect(loader(page).or(page.getByTestId('SceneFailed'))).toHaveCount(0, { timeout: 30_000 });
}

/** Delays a script until the returned function is called. */
async function delayScript(page: Page, script: RegExp) {
  let release = () => {};
  // The function given to a promise runs at once, so release is already the real one when it is
  // returned. Requests made before the call wait for it, and later ones pass straight through.
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(script, (route) => released.then(() => route.continue()));
  return release;
}

test('a visitor can use the app without the lazy scripts, and loads both before signing in', async ({
  phone,
  page,
}) => {
  const releases = [await delayScript(page, SCENES), await delayScript(page, ANIMATIONS)];
  // The wait begins before the app opens and is awaited before 'Login' is pressed. So the test
  // fails if a script is requested only after signing in.
  const requested = Promise.all([SCENES, ANIMATIONS].map((script) => page.waitForRequest(script)));
  await phone.open();
  await phone.press('Sign in to your account');
  await phone.press('Sign in with Email');
  await phone.fill('Email', 'owner@example.com');
  await phone.fill('Password', PASSWORD);
  await requested;
  for (const release of releases) release();
  await phone.press('Login');
  await seesHome(page);
});

test('the first screen uses just the four fonts that the start loads', async ({ phone, page }) => {
  const fetched: string[] = [];
  // The status is part of each entry, so a font that fails to load breaks the comparison. Fonts
  // arrive in any order, hence the sorting; the expected names are in alphabetical order already.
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

  test('loads the script with their scenes in parallel with the first requests', async ({
    phone,
    page,
    sandbox,
  }) => {
    // The account request is left hanging. A script that waited for its reply would never come,
    // and the test would time out.
    sandbox.control.fail({ path: '/api/v3/account/', effect: 'stall' });
    const script = page.waitForResponse(SCENES);
    await phone.open();
    await script;
    await expect(loader(page)).toBeVisible();
    await expect(page.getByRole('tab')).toHaveCount(0);
  });

  test('sees a still loader, then an animated one, while the script with their scenes is late', async ({
    phone,
    page,
  }) => {
    // The two scripts are released separately, so that the still loader can be seen before its
    // animation arrives.
    const releaseScenes = await delayScript(page, SCENES);
    const releaseAnimations = await delayScript(page, ANIMATIONS);
    await phone.open();
    await expect(page.getByRole('tab').first()).toBeVisible();
    await expect(loader(page).locator('svg use').first()).toBeInViewport();

    const still = await loader(page).innerHTML();
    releaseAnimations();
    await expect.poll(() => loader(page).innerHTML()).not.toBe(still);
    // The first change may be just the swap of the still loader for the animated one. A second
    // change proves that it moves.
    const frame = await loader(page).innerHTML();
    await expect.poll(() => loader(page).innerHTML()).not.toBe(frame);
    await expect(loader(page).locator('svg')).toHaveCount(1);

    releaseScenes();
    await seesHome(page);
  });

  const failures = {
    'fails with a 500': (route: Route) => route.fulfill({ status: 500 }),
    'gets no reply': (route: Route) => route.abort('internetdisconnected'),
  };
  for (const [failure, handle] of Object.entries(failures)) {
    test(`sees an error when their script ${failure}, and the app repeats the request by itself`, async ({
      phone,
      page,
    }) => {
      await page.route(SCENES, handle);
      await phone.open();
      await phone.sees(NOT_LOADED);
      // From here on the script can load, but the test presses nothing. Home appears only if the
      // app asks again by itself.
      await page.unrouteAll();
      await seesHome(page);
    });
  }

  for (const way of ['"Try again" is pressed', 'the app is online again']) {
    test(`gets their script at once when ${way}`, async ({ phone, page }) => {
      // Installed before the app opens, so that its timers run on a clock that the test can stop.
      await page.clock.install();
      await page.route(SCENES, failures['gets no reply']);
      await phone.open();
      await phone.sees(NOT_LOADED);
      // The jump by a minute sets off the app's own next attempt, which still fails, and then the
      // clock stands still. With no timer running, only the press or the return of the network can
      // fetch the script.
      const failed = page.waitForEvent('requestfailed', (request) => SCENES.test(request.url()));
      await page.clock.pauseAt(Date.now() + 60_000);
      await failed;
      await page.unrouteAll({ behavior: 'wait' });

      if (way === 'the app is online again') {
        // The browser reports being online only when that changes, so it has to go offline first.
        await page.context().setOffline(true);
        await page.context().setOffline(false);
      } else {
        await phone.press('Try again');
      }
      await phone.seesNo(NOT_LOADED);
      // The error is gone while the clock still stood, so no timer had a part in it. The home
      // scene may need timers again.
      await page.clock.resume();
      await seesHome(page);
    });
  }
});
