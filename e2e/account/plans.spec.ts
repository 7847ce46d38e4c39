/*
 * Tests how a member chooses a plan, pays on the web page and gets back into the app. `phone`
 * operates the app and `phone.webPage()` gives the payment page, while `sandbox.control` reads and
 * changes the data on the server's side. It can also make a path fail, and returns a function that
 * ends the failure. The tests therefore set up a failure before the press that causes the request,
 * look at what the app shows meanwhile, and then let it through.
 */
import { expect, type Phone, test } from '../phone';

const CHOSEN = '/api/v3/account/membership-plan/incomplete/';
const PAYMENT = '/accounts/explore-plans/payment/';

test.describe('A sitter who has never paid', () => {
  test.use({ os: 'android', member: 'partial-sitter@example.com' });

  test('compares the plans in dollars, switches to another type, and pays', async ({ phone, sandbox }) => {
    await phone.open();
    await phone.press('Me');
    await phone.sees('Get sitter membership');
    await expect(phone.button('View & edit profile')).toBeDisabled();

    await phone.press('Explore all memberships');
    await expect(phone.page.getByText('from £89.00 / year')).toHaveCount(2);
    await phone.page.getByLabel('Select currency').selectOption({ label: 'US Dollars' });
    // Any whole number of dollars is accepted, but three prices have to match, so none may be left
    // in pounds.
    await expect(phone.page.getByText(/^from \$\d+\.00 \/ year$/)).toHaveCount(3);

    // The stalled request holds the app in the middle of the switch. Without it, the disabled
    // button and the missing plans could pass too quickly to be seen.
    const letThrough = sandbox.control.fail({ path: CHOSEN, method: 'POST', effect: 'stall' });
    await phone.press('Switch to pet parent');
    await expect(phone.button('Switch to combined')).toBeDisabled();
    await phone.seesNo('Explore Plans');
    letThrough();
    await phone.sees('Explore Plans');

    const site = await phone.webPage();
    await site.getByRole('button', { name: 'Pay $129' }).first().click();
    await phone.sees('For pet parents – when finding a sitter');
    await phone.scroll(5000);
    await phone.press('Got it!');
    await phone.sees('Inbox');
    await phone.press('Me');
    await expect(phone.button('View & edit listing')).toBeEnabled();
    await phone.press('Settings');
    await phone.press('My membership');
    await phone.sees('Basic pet parent');
  });
});

/** The member uses another app, such as that of their bank, and then returns. */
const leaveAndReturn = ({ page }: Phone) =>
  page.evaluate(() => {
    // The page isn't really hidden, so the property is replaced and the event sent by hand.
    // Without `configurable`, the second round would throw, because the property could not be
    // defined again.
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

test.describe('A sitter whose first payment is noticed when they return to the app', () => {
  test.use({ os: 'android', member: 'partial-sitter@example.com' });

  async function agree(phone: Phone) {
    await phone.sees('For sitters – when house and pet sitting');
    await phone.scroll(5000);
    await phone.press('Got it!');
    await phone.sees('Inbox');
  }

  test('becomes a member after a payment on a computer', async ({ phone, sandbox }) => {
    await phone.open();
    await phone.sees('Favourites');
    // The payment is entered directly in the sandbox, so the app hasn't taken part in it and can
    // find out only on the return.
    sandbox.control.member('partial-sitter').membership.expiryDate = sandbox.control.clock.day(365);
    await leaveAndReturn(phone);
    await agree(phone);
  });

  test('leaves the payment page only once it has reported the order', async ({ phone, sandbox }) => {
    await phone.open();
    await phone.press('Me');
    await phone.press('Explore all memberships');
    await phone.press('Get sitter membership');
    const site = await phone.webPage();
    // With `late`, the payment takes effect at once but its answer is held back, as the next steps
    // show: the membership gets its date before `letThrough` is called.
    const letThrough = sandbox.control.fail({ path: PAYMENT, effect: 'late', delay: 60_000 });
    await site.getByRole('button', { name: /^Pay/ }).first().click();
    // The return has to come after this, or there would be no membership yet for the app to
    // notice.
    await expect.poll(() => sandbox.control.member('partial-sitter').membership.expiryDate).toBeDefined();
    await leaveAndReturn(phone);
    // The app already could know of the membership here, but it has to keep waiting for the page's
    // answer.
    await expect(phone.page.getByRole('progressbar').filter({ visible: true })).toBeVisible();
    letThrough();
    await agree(phone);
    const properties = expect.objectContaining({ customerType: 'New' });
    const order = { event: 'Order Completed', properties };
    // The event may arrive after the inbox has appeared, so the list is read repeatedly.
    await expect.poll(() => sandbox.control.events.entries()).toContainEqual(expect.objectContaining(order));
  });
});

test.describe("On the details of another type's plan", () => {
  test.use({ os: 'ios', member: 'partial-combined@example.com' });

  test('a switch to another type that has failed can be repeated', async ({ phone, sandbox }) => {
    await phone.open();
    // The details of a type offer a switch to it only while another type is chosen. The search scene opens the details of the
    // member's own type. So first choose "sitter", and let the app save only part of that switch.
    await phone.press('Me');
    await phone.press('Explore all memberships');
    // This failure has no `times`, so it lasts until `letThrough` is called near the end.
    const letThrough = sandbox.control.fail({
      path: '/api/v3/account/membership-plan/',
      effect: 'refuse',
      status: 500,
    });
    await phone.press('Switch to sitter');
    await phone.sees('Explore Plans');
    // After the web page the app loads the account, and repeats that until it succeeds.
    sandbox.control.fail({ path: '/api/v3/account/', effect: 'refuse', status: 500 });
    await phone.button('Back').click();
    // The second press on Back has to wait until the web page has gone, or it could still be meant
    // for that page.
    await expect(phone.page.locator('iframe')).toHaveCount(0);
    await phone.button('Back').click();
    await phone.press('Search');
    await phone.press('Get combined membership');

    // `times: 1` lets this failure end by itself, so only the first attempt to choose the plan
    // meets it.
    sandbox.control.fail({ path: CHOSEN, method: 'POST', effect: 'refuse', status: 500, times: 1 });
    await phone.press('Switch to a combined account');
    await phone.sees('Switching to a free combined account');
    await phone.press('OK');
    await phone.sees(/could not be switched/);

    // Both causes are gone now, so the same steps as before have to succeed.
    letThrough();
    await phone.press('Switch to a combined account');
    await phone.press('OK');
    await phone.sees('Explore all memberships');
    await phone.sees('Get combined membership');
  });
});

test.describe('A sitter whose membership has ended', () => {
  test.use({ os: 'android', member: 'expired-sitter@example.com' });

  test('pays only once, although keys are pressed until the app has loaded the new plan', async ({
    phone,
    sandbox,
  }) => {
    // The methods are recorded and not just counted, so the comparison at the end also shows that
    // the one request was a POST. Listening starts before the app opens, so that no request is
    // missed.
    const payments: string[] = [];
    phone.page.on('request', (request) => {
      if (request.url().endsWith('/payment/')) payments.push(request.method());
    });
    await phone.open();
    await phone.press('Manage my membership');
    const site = await phone.webPage();
    // While the account is stalled, the app can't learn of the new plan, which leaves time to
    // press keys.
    const letThrough = sandbox.control.fail({ path: '/api/v3/account/', effect: 'stall' });
    const button = site.getByRole('button', { name: /^Pay/ }).first();
    await button.press('Enter');
    await expect(phone.page.getByRole('progressbar').filter({ visible: true })).toBeVisible();
    // The button on the page is still enabled, so it isn't the page's own button that prevents a
    // second payment.
    await expect(button).toBeEnabled();
    // Tab moves the focus between the presses of Enter, so other controls than the first button
    // are tried too.
    for (const key of ['Enter', 'Tab', 'Enter', 'Tab', 'Enter']) await phone.page.keyboard.press(key);
    letThrough();
    await phone.sees('Inbox');
    // Counting waits for the inbox, so that payments caused by any of the keys are included.
    expect(payments).toEqual(['POST']);
  });
});
