/*
 * Holds back the server's answer to an invitation and then to a decline, goes one step back in the
 * editor, and only then releases the answer. Both times the whole editor must close and the
 * conversation must show the message. The two parts run in one session, so the second begins where
 * the first left the app.
 */
import { pairOf } from '../pair';
import { test } from '../phone';

test.use({ world: 'quiet', member: 'owner@example.com' });

test('the editors of an invitation and of a decline close on success, although the owner has gone back meanwhile', async ({
  phone,
  sandbox,
}) => {
  const { make, home, sitter } = pairOf(sandbox);
  // A second sitter sends the application, so that the invitation and the decline belong to
  // different conversations.
  const max = make.sitter({ name: 'Max Lane' });
  make.profile(max);
  make.application(make.sit(home, { from: 5, to: 9 }), max);
  const back = () => phone.button('Back').click();
  // Returns the function that releases the held request. Call it just before confirming, so that
  // earlier requests with the same method are not held as well.
  const stall = (method: string) =>
    sandbox.control.fail({ path: '/api/v3/owner/*', method, effect: 'stall' });

  await phone.open();
  await phone.page.getByRole('tab', { name: 'Search' }).click();
  await phone.press(new RegExp(`^${sitter.settings.firstName}`));
  await phone.press('Invite to sit');
  await phone.page.getByRole('checkbox').filter({ visible: true }).click();
  await phone.press('Continue');
  await phone.fill('Over to you! Type your message here...', 'Do come again!');
  await phone.press('Continue');
  await phone.press('Send the invite');
  const releaseInvitation = stall('POST');
  await phone.confirmPopup('Ready to invite the sitter?');
  await back();
  // The owner is now on an earlier step of the editor, with the invitation still on its way.
  await phone.sees('Clear all');
  releaseInvitation();
  await phone.sees('Invitation has been sent');
  await phone.seesNo('Clear all');
  await phone.sees('Do come again!');
  await back();
  await phone.sees('Invite to sit');

  await back();
  await phone.page.getByRole('tab', { name: 'Inbox' }).click();
  await phone.press(/^Assignment application for/);
  await phone.press('Decline');
  await phone.press("Yes, I'll drop them a line");
  await phone.fill('Write your message', 'Another time, we hope.');
  await phone.press('Send');
  const releaseDecline = stall('PUT');
  await phone.confirmPopup('Declining application with a message');
  await back();
  await phone.sees('Would you like to send a message?');
  releaseDecline();
  await phone.sees('Application declined');
  await phone.seesNo('Would you like to send a message?');
  await phone.sees('Another time, we hope.');
});
