/*
 * Tests how a sitter applies for the dates of a listing, from ticking the dates to the sent
 * application or an error. The listing and its three sets of dates come from openListing, and the
 * boxes helper finds the ones to tick. A sitter who was never chosen gets a scene of advice first,
 * while one with a sit of their own lands in the text field at once.
 */
import type { Control } from '../../sandbox/server/control';
import { expect, type Phone, test } from '../phone';

const MESSAGE = 'Dear Ada, I would love to look after Pixel.';
const FIELD = "Tell them why you're perfect for their sit.";

/** Opens a listing with three sets of dates. */
async function openListing(phone: Phone, { make }: Control) {
  const home = make.listing(make.owner({ name: 'Ada Moss' }), { pets: [make.pet('cat', 'Pixel')] });
  // The sets run from day 5 to 9, 20 to 24 and 40 to 44, so they don't overlap.
  for (const from of [5, 20, 40]) make.sit(home, { from, to: from + 4 });
  await phone.open(`/house-and-pet-sitting-assignments/united-kingdom/bath/l/${home.id}/`);
  await phone.sees('LAST MIN');
  return home;
}

/**
 * Boxes that are in the page but hidden are left out, so nth counts just what the sitter sees.
 */
const boxes = ({ page }: Phone) => page.getByRole('checkbox').filter({ visible: true });

test.describe('A sitter who never had a sit', () => {
  test.use({ os: 'ios', world: 'quiet', member: 'sitter@example.com' });

  test('reads the advice, applies for several dates and drops one of them', async ({
    phone,
    page,
    sandbox,
  }) => {
    await openListing(phone, sandbox.control);
    await phone.press('View dates (3)');
    await phone.sees('Select dates to apply');
    await boxes(phone).nth(0).click();
    await boxes(phone).nth(2).click();
    await phone.press('Apply to sit');

    await phone.sees('Things to keep in mind when writing your application');
    await expect(phone.button('Continue')).toBeDisabled();
    // The wheel scrolls what lies under the pointer, so the pointer has to be over the advice
    // first. Continue stays disabled until the advice has been scrolled.
    await phone.text('References').hover();
    await page.mouse.wheel(0, 2000);
    await phone.button('Continue').click();

    await phone.sees('Write your application');
    // The typing below goes to whatever has the focus, so the field must have it by now.
    await expect(page.getByPlaceholder(FIELD)).toBeFocused();
    await page.keyboard.type(MESSAGE);
    // The second press is where "Confirm and send" appears. That button must ignore it.
    await phone.button('Continue').dblclick();

    await phone.sees('Check your application');
    await phone.sees(MESSAGE);
    const dates = page.locator('main:not([inert])').getByLabel(/^\d\d \w{3}.* - /);
    await expect(dates).toHaveCount(2);
    await page.getByRole('link', { name: 'Edit dates' }).click();
    await boxes(phone).nth(0).click();
    await phone.button('Save & continue').dblclick();
    // Two dates were ticked and the first is now dropped, which leaves one. If the second press of
    // the double click had sent the application, this scene would be gone.
    await expect(dates).toHaveCount(1);

    await phone.press('Confirm and send');
    await phone.sees('Application has been sent');
    await phone.seesNo('Check your application');
    await phone.sees('My application');
    await phone.sees(MESSAGE);

    await phone.button('Back').click();
    await phone.press('View dates (3)');
    await phone.sees('Already applied / 1 applicant');
  });
});

test.describe('A sitter who has been chosen before', () => {
  test.use({ os: 'android', world: 'quiet', member: 'sitter@example.com' });

  test('sees the line that they write in a long application, also when the keyboard opens', async ({
    phone,
    page,
    sandbox: { control },
  }) => {
    const { make, marketplace } = control;
    make.sit(marketplace.listings.all()[0], { from: 60, to: 63, sitter: control.member('sitter') });
    await openListing(phone, control);
    await phone.press('View dates (3)');
    await boxes(phone).first().click();
    await phone.press('Apply to sit');
    const field = page.getByPlaceholder(FIELD);
    await expect(field).toBeFocused();
    await page.keyboard.insertText(`${'I love cats.\n'.repeat(40)}Kind regards,\nSam`);
    for (const key of ['ArrowUp', 'Home']) await page.keyboard.press(key);
    await page.keyboard.insertText('I love dogs.\n'.repeat(5));

    const endOfLine = () =>
      field.evaluate((element: HTMLTextAreaElement) => {
        const { top, height } = element.getBoundingClientRect();
        const count = (text: string) => text.split('\n').length;
        const { value, selectionEnd } = element;
        return top + (height * count(value.slice(0, selectionEnd))) / count(value);
      });
    const topOfButton = async () => (await phone.button('Continue').boundingBox())?.y ?? 0;
    const isInView = async () => (await endOfLine()) < (await topOfButton());
    await expect.poll(isInView).toBe(true);

    // Stands for a keyboard that covers the lower part of the page: the visual viewport gets
    // smaller, innerHeight stays, and the resize event has to be sent by hand.
    const showKeyboard = (height: number) =>
      page.evaluate((covered) => {
        Object.defineProperty(visualViewport, 'height', { value: innerHeight - covered, configurable: true });
        visualViewport?.dispatchEvent(new Event('resize'));
      }, height);
    await page.keyboard.press('Control+End');
    await expect.poll(isInView).toBe(true);
    const top = await topOfButton();
    await showKeyboard(300);
    // With 0 digits, toBeCloseTo allows less than half a pixel of difference, so the button has to
    // rise by the full height of the keyboard.
    await expect.poll(topOfButton).toBeCloseTo(top - 300, 0);
    await expect.poll(isInView).toBe(true);
  });

  test('discards one application, and gets an error for the next', async ({
    phone,
    page,
    sandbox: { control },
  }) => {
    // Expects the listing to be open. The check for an empty field matters on the second call,
    // where the discarded text must not come back.
    async function write() {
      await phone.press('View dates (3)');
      await boxes(phone).first().click();
      await phone.press('Apply to sit');
      await expect(page.getByPlaceholder(FIELD)).toBeFocused();
      await expect(page.getByPlaceholder(FIELD)).toHaveValue('');
      await phone.fill(FIELD, MESSAGE);
    }

    const { make, marketplace } = control;
    const sitter = control.member('sitter');
    make.sit(marketplace.listings.all()[0], { from: 60, to: 63, sitter });
    const home = await openListing(phone, control);
    await write();
    await phone.press('View listing');
    await phone.sees(home.title);
    await phone.seesNo('View dates (3)');
    await page.goBack();
    await phone.seesNo(home.title);

    await page.goBack();
    await phone.sees('Discard your application?');
    await phone.press('NO THANKS');
    await expect(page.getByPlaceholder(FIELD)).toHaveValue(MESSAGE);
    await phone.button('close').click();
    await phone.press('DISCARD');
    await phone.seesNo('Write your application');

    control.fail({ method: 'POST', path: '/api/*/sitter/applications/', effect: 'refuse' });
    await write();
    await phone.press('Continue');
    // Meanwhile the owner has deleted the dates.
    for (const sit of marketplace.sitsOf(home.id)) sit.isDeleted = true;
    await phone.press('Confirm and send');
    await phone.sees(
      'Your application could not be sent. This pet parent is no longer accepting applications.',
    );
    await expect(page.getByRole('tab', { selected: true })).toHaveText(/Find a Sit$/);
  });
});
