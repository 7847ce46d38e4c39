import { expect, test } from './phone';

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os });

    test('the app opens with its loader, then shows the intro', async ({ phone, sandbox }) => {
      const letThrough = sandbox.control.fail({ path: '/api/v3/version/', effect: 'stall' });
      await phone.open();
      await expect(phone.page.getByRole('progressbar')).toBeVisible();
      letThrough();
      await phone.sees('Hi there, fellow pet lover');
      await phone.sees('Create an account');
    });
  });
}

test.describe('On a wide screen', () => {
  test.use({ viewport: { width: 1280, height: 900 } });

  test('the app runs in a frame of a phone’s size', async ({ phone }) => {
    await phone.open();
    const app = phone.page.frameLocator('iframe');
    await expect(app.getByText('Hi there, fellow pet lover')).toBeVisible();
    expect(await app.locator('#root').boundingBox()).toMatchObject({ width: 390 });
    await expect(phone.page.locator('body > :visible')).toHaveCount(1);
  });

  test('in a low window the phone is scaled to fit, and the app keeps its size', async ({ phone, page }) => {
    await phone.open();
    await page.setViewportSize({ width: 1280, height: 620 });
    await expect(page.locator('iframe')).toBeInViewport({ ratio: 0.999 });
    const app = page.frameLocator('iframe');
    await app.getByText('Sign in to your account').click();
    await expect(app.getByText('Sign in with Email')).toBeInViewport();
    expect(await app.locator('#root').evaluate(() => [innerWidth, innerHeight])).toEqual([390, 844]);
  });
});

test('a window that becomes wide gets the frame, but printing and turning a phone keep the app', async ({
  phone,
  page,
}) => {
  await phone.open();
  await phone.press('Sign in to your account');
  await page.setViewportSize({ width: 812, height: 375 });
  await phone.sees('Sign in with Email');
  await page.setViewportSize({ width: 375, height: 812 });
  await page.pdf();
  await phone.sees('Sign in with Email');
  await page.setViewportSize({ width: 1280, height: 900 });
  await expect(page.frameLocator('iframe').getByText('Hi there, fellow pet lover')).toBeVisible();
});

for (const width of [375, 1280]) {
  test(`a sideways swipe that nothing can scroll doesn’t leave the app, ${width} points wide`, async ({
    phone,
    page,
    sandbox,
  }) => {
    await page.setViewportSize({ width, height: 812 });
    await page.goto(`${sandbox.url}/favicon.ico`);
    await phone.open();
    const app = width > 600 ? page.frameLocator('iframe') : page;
    await expect(app.getByText('Hi there, fellow pet lover')).toBeVisible();
    const browser = await page.context().newCDPSession(page);
    const touch = (
      type: 'touchStart' | 'touchMove' | 'touchEnd',
      ...touchPoints: { x: number; y: number }[]
    ) => browser.send('Input.dispatchTouchEvent', { type, touchPoints });
    const start = width / 2 - 150;
    await touch('touchStart', { x: start, y: 400 });
    for (let x = start; x < start + 300; x += 15) await touch('touchMove', { x, y: 400 });
    await touch('touchEnd');
    // The browser would go back within this time.
    await page.waitForTimeout(1000);
    expect(page.url()).toContain('?os=');
  });
}
