import type { Sandbox } from '../sandbox/start';
import { pairOf } from './pair';
import { expect, type Phone, test } from './phone';

test.use({ os: 'ios', world: 'quiet', member: 'sitter@example.com' });

/** Starts the app for the third time after a good sit. Half a minute later the phone asks for a review in the app store. */
async function startThirdTime(phone: Phone, sandbox: Sandbox) {
  const { make, owner, sitter, home } = pairOf(sandbox);
  make.message(owner, sitter, { by: 'owner', body: 'Hello', minutesAgo: 60 });
  Object.assign(make.sit(home, { from: -20, to: -13, sitter }), { feedback: { recommended: 5 } });
  await phone.page.clock.install();
  for (const start of [1, 2]) {
    await phone.open();
    await phone.waitUntilStored(`userAuthenticatedCount\\":\\"${start}`);
  }
  await phone.open();
}

test('the request for a review in the app store does not interrupt typing', async ({
  phone,
  page,
  sandbox,
}) => {
  await startThirdTime(phone, sandbox);
  await phone.press('Inbox');
  await phone.press('Hello');
  const field = page.getByPlaceholder('Write a message');
  await field.pressSequentially('I could');
  await page.clock.fastForward(31_000);
  await page.waitForTimeout(1000);
  await page.keyboard.type(' come on Friday');
  await expect(field).toHaveValue('I could come on Friday');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a system sheet ignores stray keys, and a double tap on it does not reach the app', async ({
  phone,
  page,
  sandbox,
}) => {
  await startThirdTime(phone, sandbox);
  await phone.sees('Your Sits');
  await page.waitForTimeout(1000);
  await page.clock.fastForward(31_000);
  const sheet = page.getByRole('dialog', { name: /^Enjoying Kindlewick/ });
  await expect(sheet).toBeVisible();
  await page.keyboard.press('Space');
  await page.keyboard.press('Enter');
  await expect(sheet).toBeVisible();
  await sheet.getByRole('button', { name: 'Cancel' }).dblclick();
  await expect(sheet).toHaveCount(0);
  await page.waitForTimeout(500);
  await expect(page.getByRole('tab', { selected: true })).toHaveText(/Find a Sit$/);
});
