/*
 * Checks the controls of the gallery: fields, check boxes, switches, selects, buttons, links and
 * ratings. The tests press keys, click or drag, then read the outcome from states, accessible
 * names and styles as well as from the text of the examples. Looking inside a captioned example
 * keeps controls with the same role apart. The last group runs once for iOS and once for Android.
 */
import { expect, test } from '../phone';
import { frameOf, openSection } from './example';
import { pressBeside } from './hand';

test.use({ client: 'gallery' });

/**
 * Written in the form that computed styles use, so that toHaveCSS can compare it.
 */
const ERROR = 'rgb(176, 0, 32)';

test('a form shows what is wrong, and can be completed with the keyboard alone', async ({ phone }) => {
  const form = (await openSection(phone, 'Forms'))('Registration');
  const { keyboard } = phone.page;
  const email = form.getByRole('textbox').first();
  const join = form.getByRole('button', { name: 'Join' });
  /** Screen readers announce only changes in a live region that existed before. So the test holds on to the element. */
  const liveRegion = await form.locator('[aria-live=polite]', { hasText: 'Email address' }).elementHandle();

  await email.pressSequentially('a@b');
  await expect(form.getByText('Please enter valid email address')).toHaveCSS('color', ERROR);
  await expect(email).toHaveCSS('border-color', ERROR);
  await expect(email).toHaveAttribute('aria-invalid', 'true');
  // This reads once without waiting, so the visible error has to be awaited first. If the form
  // replaced its live region, the held element would not show the new text.
  expect(await liveRegion?.textContent()).toBe('Please enter valid email address');
  await expect(email).toHaveAccessibleName('Email address, Please enter valid email address');
  await keyboard.type('.c');
  await expect(email).toHaveAccessibleName('Email address');

  await keyboard.press('Tab');
  // Six characters are one too few; the 7 typed next makes the password long enough.
  await keyboard.type('123456');
  await expect(form.getByText('Password should be at least 7 letters long')).toBeVisible();
  await keyboard.type('7');
  await keyboard.press('Tab');
  await expect(join).toBeDisabled();
  await keyboard.press('Space');
  await expect(join).toBeEnabled();
  // A disabled button is left out of the tab order, so it must be enabled before this key is
  // pressed.
  await keyboard.press('Tab');
  await expect(join).toBeFocused();

  await email.clear();
  await expect(join).toBeDisabled();
});

test('a long caption leaves its check box on the screen', async ({ phone }) => {
  const boxes = (await openSection(phone, 'Forms'))('Check boxes');
  const row = boxes.getByRole('checkbox', { name: 'Three quiet cats' });
  await row.click();
  await expect(row.locator('[aria-hidden]')).toBeInViewport({ ratio: 1 });
});

test('a row with a check box and a switch can be pressed anywhere within 44 points', async ({ phone }) => {
  for (const [section, caption, name] of [
    ['Forms', 'Check boxes', 'Dogs'],
    ['Choices', 'ToggleSwitch', 'Wifi'],
  ]) {
    const control = (await openSection(phone, section))(caption).getByLabel(name);
    // Half of 44 is 22, so 21 above or below the middle is just inside the area. The second press
    // also undoes the first.
    await pressBeside(control, { y: -21 });
    await expect(control).toBeChecked();
    await pressBeside(control, { y: 21 });
    await expect(control).not.toBeChecked();
  }
});

test('a label or a value that is too long shows its beginning and an ellipsis', async ({ phone }) => {
  const button = (await openSection(phone, 'Buttons'))('long label').getByRole('button');
  const label = await frameOf(button.getByText('Three quiet cats'));
  // Text that wraps and is centred could stick out above the button, and its beginning would be
  // lost.
  expect(label.top).toBeGreaterThanOrEqual((await frameOf(button)).top);

  const select = (await openSection(phone, 'Choices'))('InputSelect, long text').getByRole('combobox');
  await expect(select).toHaveCSS('text-overflow', 'ellipsis');
});

test('a field keeps its height in a column of shorter ones', async ({ phone }) => {
  const example = (await openSection(phone, 'Forms'))('Placeholder and initial value');
  const last = await frameOf(example.getByRole('textbox').last());
  expect(last.bottom).toBeLessThan((await frameOf(example)).bottom - 24);
});

test('"All" follows the other boxes, and checks or clears them', async ({ phone }) => {
  const group = (await openSection(phone, 'Choices'))('CheckboxGroup with one for all');
  const box = (name: string) => group.getByRole('checkbox', { name: new RegExp(`^${name}`) });
  const checked = group.getByRole('checkbox', { checked: true });

  for (const name of ['Dogs', 'Cats', 'Three']) await box(name).click();
  await expect(box('All')).toBeChecked();
  await box('Dogs').click();
  await expect(box('All')).not.toBeChecked();
  await box('All').click();
  await expect(checked).toHaveCount(4);
  await box('All').click();
  await expect(checked).toHaveCount(0);
});

test('the space bar changes check boxes, radio buttons and switches', async ({ phone }) => {
  await openSection(phone, 'Choices');
  for (const role of ['checkbox', 'radio', 'switch'] as const) {
    // The check box and the switch have to start unchecked, or Space would turn them off.
    const control = phone.page.getByRole(role).first();
    await control.press('Space');
    await expect(control, role).toBeChecked();
  }
});

test('a key presses a button or link once, and only if the key went down on it', async ({ phone }) => {
  const button = (await openSection(phone, 'Buttons'))('primary, counting').getByRole('button');
  await button.press('Enter');
  await expect(button).toHaveText('Pressed 1');
  await button.press('Space');
  await expect(button).toHaveText('Pressed 2');

  const link = (await openSection(phone, 'Texts'))('Link').getByRole('link');
  await link.waitFor();
  // Enter goes down before the link has the focus and comes up on it, which must not count as a
  // press.
  await phone.page.keyboard.down('Enter');
  await link.focus();
  await phone.page.keyboard.up('Enter');
  await expect(link).toHaveText('Followed 0 times');
  await link.press('Enter');
  await expect(link).toHaveText('Followed 1 times');
});

test('a rating follows a drag along a row that is not at the edge, and the arrow keys', async ({ phone }) => {
  const example = (await openSection(phone, 'Ratings'))('interactive, indented, of feedback');
  const row = example.getByRole('slider');
  const { mouse } = phone.page;
  // Hovering scrolls the row into view. It has to come before the measurement, because the mouse
  // moves to positions in the viewport.
  await row.hover();
  const { left, top, width, height } = await frameOf(row);
  // Icons count from 1 and each takes a fifth of the width: icon 4 has its middle at 3.5 / 5, or
  // 70%. Icons 8 and -1 lie at 150% and -30%, outside the row, where the rating stops at 5 and 0.
  const over = (icon: number, below = 0) =>
    mouse.move(left + ((icon - 0.5) * width) / 5, top + height / 2 + below);

  await over(1);
  await mouse.down();
  await expect(example).toContainText('Rated 1');
  // The pointer is now 40 below the middle of the row, and the drag still counts.
  await over(4, 40);
  await expect(example).toContainText('Rated 4');
  await over(8);
  await expect(example).toContainText('Rated 5');
  await over(-1);
  await expect(example).toContainText('Rated 0');
  await mouse.up();

  await row.press('ArrowRight');
  await expect(row).toHaveAttribute('aria-valuenow', '1');
});

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os });

    test('a select writes its choice into the form, and shows if it is not allowed', async ({ phone }) => {
      const example = (await openSection(phone, 'Choices'))('InputSelect, large, must not be "Any"');
      const select = example.getByRole('combobox');
      await select.selectOption({ label: '18' });
      await expect(example).toContainText('Holds 18');
      // "Any" can be chosen, but this example rejects it, and the error joins the name of the
      // field.
      await select.selectOption({ label: 'Any' });
      await expect(example.getByText('Please choose an age')).toHaveCSS('color', ERROR);
      await expect(select).toHaveAccessibleName('From, Please choose an age');
    });

    test('a long choice stays inside its field', async ({ phone }) => {
      const example = (await openSection(phone, 'Choices'))('InputSelect, long text');
      expect((await frameOf(example.getByRole('combobox'))).right).toBeLessThan(
        (await frameOf(example)).right,
      );
    });
  });
}
