/*
 * Drives the account screens of the app through the phone fixture: an owner edits details and
 * notifications, a sitter refers a friend, and a member of staff works as a member for a while.
 * Presses and texts show what the member sees, while the records and prepared failures of
 * sandbox.control show what reached the server. The steps of a test build on one another, so a
 * refused change, for example, has to come after one that was stored.
 */
import { expect, test } from '../phone';

test.describe('A member', () => {
  test.use({ os: 'ios', member: 'owner@example.com', world: 'quiet' });

  test('changes surname, password and notifications', async ({ phone, sandbox }) => {
    const owner = sandbox.control.member('owner');
    Object.assign(owner.settings, { alerts: 'real', hasAcceptedMarketingComms: true });
    await phone.open();
    await phone.press('Me');
    await phone.press('Settings');
    await phone.press('Account');

    await expect(phone.button('Update Details')).toBeDisabled();
    await phone.fill('Surname', 'Thistlewood');
    await phone.press('Update Details');
    await phone.sees('Account settings updated');
    await expect(phone.button('Update Details')).toBeDisabled();

    // Labels match on a part of their text unless exact is set, so 'Your password' would also find
    // 'Confirm your password' and the fill would fail on two fields.
    await phone.page.getByLabel('Your password', { exact: true }).fill('biscuits');
    // The two passwords differ in one capital, so the comparison has to respect case.
    await phone.fill('Confirm your password', 'Biscuits');
    await phone.press('Change password');
    await phone.sees("Passwords don't match");
    await phone.fill('Confirm your password', 'biscuits');
    // The button ignores a press that follows another too soon.
    await expect(async () => {
      await phone.press('Change password');
      // Two seconds limit one try. If the press was ignored, this line throws and toPass presses
      // again.
      await expect(phone.text('Account password updated')).toBeVisible({ timeout: 2000 });
    }).toPass();

    await phone.button('Back').click();
    await phone.press('Notifications');
    const messages = phone.page.getByRole('switch', { name: 'Message alerts' });
    await phone.doubleTap(messages);
    // Two taps must count as one change, since a second flip would bring the switch back to where
    // it began. The poll also makes sure that this change is stored before the refusal is set up,
    // which could otherwise hit it.
    await expect.poll(() => owner?.subscriptions.messages).toBe(false);
    const path = '/api/v3/account/notifications/subscriptions/';
    sandbox.control.fail({ path, effect: 'refuse', body: { messages: ['Not now.'] } });
    await messages.click();
    await phone.sees(/Not now\.$/);
    await expect(messages).not.toBeChecked();

    const daily = 'Daily summary of all new properties in all countries';
    await phone.press(daily);
    await phone.sees('Sure you want to switch?');
    await phone.press('OK');
    await phone.seesNo(daily);
    expect(owner?.settings).toMatchObject({ lastName: 'Thistlewood', alerts: 'daily' });
  });
});

test.describe('A sitter', () => {
  test.use({ os: 'android', member: 'sitter@example.com', world: 'quiet' });

  test('refers a friend', async ({ phone, sandbox }) => {
    const sitter = sandbox.control.member('sitter');
    sitter.referAFriendMonthsEarned = 2;
    await phone.open();
    await phone.press('Me');
    await phone.press('Refer friends');

    await phone.press('Share your unique link');
    await phone.sees(/^Copy link/);
    await phone.press('Cancel');
    await phone.seesNo(/^Copy link/);
    await phone.press('Share your unique link');
    const copied = await phone.text(/^Copy link/).evaluate(async (row: HTMLElement) => {
      const texts: string[] = [];
      // Replaces the clipboard inside the page, so the texts can be collected. Click, wait and
      // return run in one evaluate call: awaiting null yields to promise callbacks but lets no
      // timer run, so a copy started by a timer would leave the list empty.
      navigator.clipboard.writeText = async (text) => void texts.push(text);
      row.click();
      // Safari lets a page copy only directly after a press. Promise callbacks still count, timers don't.
      for (let count = 0; count < 100; count += 1) await null;
      return texts;
    });
    expect(copied).toEqual([expect.stringContaining('/invitation/')]);
    await phone.seesNo(/^Copy link/);
    await phone.seesNo('Message can not be empty');
    await expect(phone.text(/^months of free membership! Keep spreading the word, \w+!$/)).toBeVisible();

    await phone.fill('Email address', 'friend@example.org');
    await phone.press('Send invite');
    await phone.sees(/^Invite sent!/);
    await expect(phone.page.getByLabel('Email address')).toHaveValue('');
    await expect(phone.button('Send invite')).toBeDisabled();
  });
});

test.describe('A member of staff', () => {
  test.use({ os: 'android', member: 'staff@example.com' });

  test('logs in as a member, and returns to the form after the logout', async ({ phone }) => {
    await phone.open();
    await phone.press('Me');
    await phone.press('Settings');
    await phone.press('Log in as a member');
    await phone.fill("Member's email", 'nobody@example.com');
    await phone.press('Log in');
    await phone.sees('Whoops! Login error');
    await phone.press('OK');
    await expect(phone.page.getByLabel("Member's email")).toHaveValue('nobody@example.com');

    await phone.fill("Member's email", 'sitter@example.com');
    await phone.press('Log in');
    await phone.sees('Your Sits');
    await phone.press('Me');
    await phone.sees('Sam & Nell');
    await phone.press('Settings');
    await phone.sees('Log out of member account');
    // While staff act as a member, the way back replaces both the normal logout and the form.
    await phone.seesNo('Logout');
    await phone.seesNo('Log in as a member');

    await phone.press('Log out of member account');
    await phone.sees("Member's email");
    await phone.button('Back').click();
    await phone.sees('Logout');
    await phone.sees('Log in as a member');
  });
});
