/*
 * Opens the dialogs of the gallery and checks their buttons, their focus and the ways to close
 * them, on iOS and Android. The tests go through openDialog, which opens the section, presses the
 * opener and waits for the dialog. It hands back locators rather than elements, so they can be
 * used again after the dialog has closed and reopened.
 */
import { expect, type Phone, test } from '../phone';
import { frameOf, openSection } from './example';
import { pressBeside } from './hand';

test.use({ client: 'gallery' });

async function openDialog(phone: Phone, caption: string) {
  const opener = (await openSection(phone, 'Dialogs'))(caption).getByRole('button', { name: 'Open' });
  await opener.click();
  const dialog = phone.page.getByRole('dialog');
  await dialog.waitFor();
  // Exact names are case-sensitive, so "CANCEL" on Android and "Cancel" on iOS are told apart.
  const button = (name: string) => dialog.getByRole('button', { name, exact: true });
  return { opener, dialog, button };
}

test('on iOS two outlined buttons share the width; the focus stays inside until Escape', async ({
  phone,
}) => {
  const { opener, dialog, button } = await openDialog(phone, 'Popup');
  await expect(dialog).toHaveAccessibleName('No longer need this message?');
  await expect(button('Cancel')).toHaveCSS('border-width', '1px');
  // With 0 digits, the widths may differ by less than half a pixel.
  expect((await frameOf(button('Cancel'))).width).toBeCloseTo((await frameOf(button('OK'))).width, 0);

  // Four presses lead past both buttons, so the focus has to come round again inside the dialog.
  for (let presses = 0; presses < 4; presses++) {
    await phone.page.keyboard.press('Tab');
    await expect(phone.page.locator('[aria-modal] :focus')).toHaveCount(1);
  }
  await phone.page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await expect(opener).toBeFocused();
});

test('the loader covers the buttons, but not the close icon', async ({ phone }) => {
  const { dialog, button } = await openDialog(phone, 'Popup that loads');
  const loader = await frameOf(dialog.getByRole('progressbar'));
  expect(loader.bottom).toBeGreaterThanOrEqual((await frameOf(button('OK'))).bottom);
  // Playwright clicks only if the element itself would receive the press, so a loader over the
  // icon would make this fail.
  await button('close').click();
  await expect(dialog).toHaveCount(0);
});

test.describe('On Android', () => {
  test.use({ os: 'android' });

  test('the low buttons of a popup can be pressed anywhere within 44 points', async ({ phone }) => {
    // An area of 44 points reaches 22 to each side of the middle, so 21 is just inside. A press
    // closes the popup, so it is opened anew for the second distance.
    for (const y of [-21, 21]) {
      const { dialog, button } = await openDialog(phone, 'Popup');
      await pressBeside(button('OK'), { y });
      await expect(dialog).toHaveCount(0);
    }
  });

  test('narrow buttons in capitals are on the right, and the back button cancels', async ({ phone }) => {
    const { dialog, button } = await openDialog(phone, 'Popup');
    await expect(button('CANCEL')).toHaveCSS('border-width', '0px');
    const [cancel, ok] = [await frameOf(button('CANCEL')), await frameOf(button('OK'))];
    expect([cancel.width, ok.width]).toEqual([72, 72]);
    expect(ok.right).toBe((await frameOf(dialog.getByRole('heading'))).right);
    await phone.page.goBack();
    await expect(dialog).toHaveCount(0);
    // Going back takes away the dialog alone and leaves the section open.
    await expect(phone.page).toHaveURL(/show=Dialogs/);
  });
});

for (const os of ['ios', 'android'] as const) {
  test.describe(`On the smallest ${os} phone`, () => {
    test.use({ os, viewport: { width: 320, height: 568 } });

    test('long texts leave the buttons in reach', async ({ phone }) => {
      const popup = await openDialog(phone, 'Popup with a very long text');
      await expect(popup.button('OK')).toBeInViewport({ ratio: 1 });
      // The app is in split screen, with half of the height.
      await phone.page.setViewportSize({ width: 320, height: 284 });
      // The popup stayed open while the height was halved, so it has to adapt its layout.
      await expect(popup.button('OK')).toBeInViewport({ ratio: 1 });
      const modal = await openDialog(phone, 'ConfirmationModal with a list of buttons and a long text');
      await modal.button('Not now').click();
      await expect(modal.dialog).toHaveCount(0);
    });
  });
}

test('a second press on a popup that is fading out confirms nothing', async ({ phone }) => {
  const { dialog, button } = await openDialog(phone, 'confirmationPopup, accent');
  // Both clicks run inside the page, one frame apart. Separate clicks by Playwright could come too
  // late, when the button is gone.
  await button('OK').evaluate(async (ok: HTMLElement) => {
    ok.click();
    await new Promise(requestAnimationFrame);
    ok.click();
  });
  await expect(dialog).toHaveCount(0);
  await expect(phone.text('Confirmed: 1')).toBeVisible();
});

for (const [os, no, yes] of [
  ['ios', 'Cancel', 'Delete'],
  ['android', 'CANCEL', 'DELETE'],
] as const) {
  test.describe(`A destructive choice on ${os}`, () => {
    test.use({ os });

    test('can be cancelled, and confirmed the next time', async ({ phone }) => {
      const { opener, dialog, button } = await openDialog(phone, 'DestructiveChoice');
      await expect(dialog).toContainText('This will delete your filters.');
      await button(no).click();
      await expect(dialog).toHaveCount(0);
      // The dialog is reopened on the same page, so a count of 1 also shows that the cancelled
      // attempt was not counted.
      await opener.click();
      await button(yes).click();
      // The page may have scrolled.
      await expect(phone.text('Confirmed: 1')).toBeVisible();
    });
  });
}
