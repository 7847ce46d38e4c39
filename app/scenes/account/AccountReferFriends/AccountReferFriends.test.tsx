/*
 * Tests the page for inviting friends through what a member sees and presses. Two ways of setting
 * it up are used: `show` puts a made-up account into the store, while the e-mail test works
 * against test clients whose reply it can hold back. Between them the tests cover the share
 * sheet's outcomes, the resetting of the form and the wording of the earned months.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { settings } from '../../../actions/actions';
import type { AccountDetails } from '../../../model/records/account';
import { shareSheet } from '../../../platform/shareSheet';
import { clientsForTests } from '../../../testing/client';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';

const clients = clientsForTests('quiet');

function show(details: AccountDetails, expiryDate?: string) {
  const account = { id: 7, details, settings: { firstName: 'Anna' }, membershipPlan: { expiryDate } };
  return showScene('AccountReferFriends', {}, { after: [success(settings.account.load, account)] });
}

// Puts the real `shareSheet.open` back, so the rejection set up in one case can't leak into the
// next.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['User did not share', []],
  ['No app can share this', ['There was an error when sharing.']],
])('a share sheet that ends with "%s" shows an error only if sharing has failed', async (reason, toasts) => {
  const open = jest.spyOn(shareSheet, 'open').mockRejectedValue(new Error(reason));
  const app = await show({ referAFriendUrl: 'https://site.example/anna' });
  await userEvent.press(screen.getByText('Share your unique link'));
  // `toMatchObject` ignores further properties, so the `message` that is passed too isn't checked
  // here.
  expect(open.mock.calls[0][0]).toMatchObject({
    subject: 'Anna has sent you 25% off at Kindlewick',
    url: 'https://site.example/anna?utm_medium=refer-a-friend&utm_campaign=refer-a-friend&utm_source=app_native_share',
  });
  expect(app.toasts()).toEqual(toasts);
  // The tap is tracked in both cases, since it doesn't depend on how the sheet ends.
  expect(app.events()).toEqual(['Interaction']);
});

test('a sent invitation empties the form, unless another address was typed before the reply', async () => {
  const app = await showScene('AccountReferFriends', {}, { clients, member: 'sitter@example.com' });
  const invite = async (address: string) => {
    const field = screen.getByLabelText(/^Email/);
    await userEvent.clear(field);
    await userEvent.type(field, address);
    await userEvent.press(screen.getByRole('button', { name: /^Send invite/ }));
  };
  const path = '/api/v3/account/refer-a-friend/email/';
  // Only the first request is held back. That leaves time to type before its reply, and the second
  // invitation is answered normally.
  const release = clients.control().fail({ path, effect: 'stall', times: 1 });
  await invite('ada@example.org');
  await userEvent.clear(screen.getByLabelText(/^Email/));
  await userEvent.type(screen.getByLabelText(/^Email/), 'gus@exam');
  release();
  await app.settled();
  // The field no longer matches what was sent, so `onSent` wasn't called and the form kept its
  // key.
  expect(screen.getByLabelText(/^Email/)).toHaveDisplayValue('gus@exam');
  // This time the field is left alone until the reply, so the values match and an empty form is
  // mounted.
  await invite('gus@example.org');
  await app.settled();
  expect(screen.getByLabelText(/^Email/)).toHaveDisplayValue('');
});

test('without a link the share button is disabled, and without an expiry date no month is named', async () => {
  await show({ referAFriendMonthsEarned: 2 });
  expect(screen.getByRole('button', { name: /^Share your unique link/ })).toBeDisabled();
  expect(screen.getByText('months of free membership! Keep spreading the word, Anna!')).toBeOnTheScreen();
  // `queryByText` returns null for a missing text, where `getByText` would throw.
  expect(screen.queryByText(/^Membership extended/)).toBeNull();
});

test('a membership that ends on the first of a month is shown as extended until that month', async () => {
  // The first day of a month is the critical one: a shift of a single day backwards, as time zones
  // can cause, would show February instead of March.
  await show({ referAFriendMonthsEarned: 1 }, '2031-03-01');
  expect(screen.getByText(/^month of free membership/)).toBeOnTheScreen();
  expect(screen.getByText('Membership extended until March 2031')).toBeOnTheScreen();
});
