/*
 * Checks in a browser that the app can be used by keyboard and with imprecise presses. The tests
 * follow the focus through scenes, hidden tabs and a closing popup, and press near the edge of
 * small controls. Each test opens the app itself and relies on no other test.
 */
import { pressBeside } from './gallery/hand';
import { expect, test } from './phone';

test('the scene on top is the main landmark and has the focus, on the way in and back', async ({
  phone,
  page,
}) => {
  const main = page.getByRole('main');
  // The text comes first, because it proves that the new scene has become the landmark. Before
  // that, the old scene could still pass the check for focus. Both checks also fail if the page
  // keeps showing two main landmarks.
  const expectFocusOn = async (text: string) => {
    await expect(main).toContainText(text);
    await expect(main).toBeFocused();
  };
  await phone.open();
  await expectFocusOn('Create an account');
  await phone.button('Sign in to your account').press('Enter');
  await expectFocusOn('Sign in with Email');
  await phone.button('Sign in with Email').press('Enter');
  await expectFocusOn('Forgot password?');
  await expect(page.getByText('Sign in with Email')).toBeHidden();
  await page.keyboard.press('Tab');
  await expect(phone.button('Back')).toBeFocused();
  await page.keyboard.press('Enter');
  await expectFocusOn('Sign in with Email');
});

test('the check box and links about privacy can be pressed anywhere within 44 points', async ({
  phone,
  page,
}) => {
  await phone.open();
  await phone.press('Sign in to your account');
  await phone.press('Sign in with Email');
  // While the old scene is still visible, `last()` below could find a link in it.
  await expect(page.getByText('Sign in with Email')).toBeHidden();
  // Half of 44 is 22, so 21 is the last whole point inside the area.
  await pressBeside(page.getByRole('link').last(), { y: 21 });
  await phone.press('Create a sitter account');
  await phone.press('Sign up with Email');
  const box = page.getByRole('checkbox');
  // Two opposite corners are pressed. The first press checks the box and the second clears it, so
  // each has to work by itself.
  await pressBeside(box, { x: -21, y: -21 });
  await expect(box).toBeChecked();
  await pressBeside(box, { x: 21, y: 21 });
  await expect(box).not.toBeChecked();
});

test.describe('A member with a keyboard', () => {
  test.use({ world: 'quiet', member: 'sitter@example.com' });

  test('presses a tab with the space bar, and never reaches the tabs while they are hidden', async ({
    phone,
    page,
    sandbox,
  }) => {
    await phone.open();
    await page.getByRole('tab').last().press('Space');
    await expect(page.getByRole('tab', { selected: true })).toHaveText(/Me$/);

    const [home] = sandbox.control.marketplace.listings.all();
    await phone.open(`/house-and-pet-sitting-assignments/united-kingdom/bath/l/${home.id}/`);
    await phone.sees(home.title);
    const bar = page.getByTestId('BottomNavigation');
    await expect(bar).not.toBeInViewport();
    // A bar outside the viewport could still take the focus, so this looks after every press and
    // not only at the end.
    for (let presses = 0; presses < 4; presses++) {
      await page.keyboard.press('Tab');
      await expect(bar.locator(':focus')).toHaveCount(0);
    }
  });
});

test('an element that gets the focus while a popup fades out keeps it', async ({ phone, page }) => {
  await phone.open();
  await phone.press('Sign in to your account');
  await phone.press('Sign in with Email');
  await phone.fill('Password', 'pawpri');
  await page.keyboard.press('Enter');
  const popup = page.getByRole('dialog');
  const next = phone.button('Back');
  // A trial click waits until the button could be clicked but doesn't click it, so the popup has
  // finished appearing.
  await popup.getByRole('button', { name: 'OK' }).click({ trial: true });
  // The click and the change of focus run in one script, a frame apart. As separate commands, the
  // second could arrive after the popup has gone.
  await next.evaluate(async (next: HTMLElement) => {
    document.querySelector<HTMLElement>('[aria-modal] button')?.click();
    await new Promise(requestAnimationFrame);
    next.focus();
  });
  // The focus is checked only after the popup has been removed, since its removal could still move
  // the focus.
  await expect(popup).toHaveCount(0);
  await expect(next).toBeFocused();
});
