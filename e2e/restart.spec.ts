import { expect, test } from './phone';

test.use({ member: 'owner@example.com' });

test('a member stays signed in whenever the app is closed, and leaves no readable token', async ({
  phone,
  sandbox,
}) => {
  const { page } = phone;
  await phone.open();
  await phone.sees('Dashboard');

  // Records are written two seconds after a change: these starts end before, while and after that.
  for (const time of [300, 2000, 2100, 2200, 2600]) {
    await phone.open();
    await page.waitForTimeout(time);
  }
  const { requests } = sandbox.control;
  const before = requests.entries().length;
  const signed = page.waitForRequest('**/api/v3/account/');
  await phone.open();
  await phone.sees('Dashboard');
  const headers = (await signed).headers();
  const validations = requests.entries().slice(before);
  expect(validations.filter(({ path }) => path === '/api-token-refresh/')).toHaveLength(1);

  const [token] = Object.values(headers).flatMap((value) => value.match(/^JWT (.+)/)?.[1] ?? []);
  expect(token).toBeTruthy();
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  expect(stored).toContain('sealed:');
  expect(stored).not.toContain(token);
});
