import { expect, test } from './phone';

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os, member: 'agreements@example.com' });

    test("a web page of the marketplace can close itself; a page of another site can't", async ({
      phone,
      sandbox,
    }) => {
      const agreements = 'Our terms & policies have been updated a little';
      await phone.open();
      await phone.press('Terms and conditions');
      const frame = await phone.webPage();
      await frame.getByText('Close').click();
      await phone.sees(agreements);
      await expect(phone.page.locator('iframe')).toHaveCount(0);

      await phone.press('Terms and conditions');
      await expect(frame.getByText('Close')).toBeVisible();
      const elsewhere = sandbox.url.replace('127.0.0.1', 'localhost');
      const stranger = phone.page.frames()[1];
      await stranger.goto(`${elsewhere}/terms-and-conditions/`);
      // This listener runs after the app's own. Two frames later the app has rendered the result.
      const reaction = await phone.page.evaluateHandle(() => ({
        rendered: new Promise((resolve) =>
          addEventListener('message', () => requestAnimationFrame(() => requestAnimationFrame(resolve))),
        ),
      }));
      await stranger.evaluate(() => parent.postMessage('{"type":"Close Webview"}', '*'));
      await reaction.evaluate(({ rendered }) => rendered);
      await phone.seesNo(agreements);
    });
  });
}
