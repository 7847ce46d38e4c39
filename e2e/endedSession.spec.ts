/*
 * Distinguishes two ways in which a session stops. After "expire" the app carries on, in its own
 * screens and when it opens a web page. After "end" it asks the member to sign in again, and a
 * text that was not sent has to survive that.
 */
import { PASSWORD } from '../sandbox/worlds/builders';
import { expect, test } from './phone';

const SESSION_ENDED = 'Your session has ended. Please sign in again.';
const ME = 'combined@example.com';

test.use({ world: 'quiet', member: ME });

test('an expired session is renewed without notice; one that was ended shows a message, and an unsent text stays', async ({
  phone,
  sandbox,
}) => {
  const { control } = sandbox;
  const ada = control.make.owner({ name: 'Ada Moss' });
  control.make.listing(ada);
  control.make.message(ada, control.member('combined'), {
    by: 'owner',
    body: 'Hello from Ada',
    minutesAgo: 2,
  });
  const openConversation = async () => {
    await phone.press('Inbox');
    await phone.press('Hello from Ada');
  };

  await phone.open();
  await phone.sees('Dashboard');
  // The app is already running, so opening the conversation is what meets the expired session.
  control.stopSessions('combined', 'expire');
  await openConversation();
  await phone.fill('Write a message', 'Hello Ada');
  // Ended only after the text is written, so that sending it is what fails.
  control.stopSessions('combined', 'end');
  await phone.press('Send');
  await phone.sees(SESSION_ENDED);

  await phone.press('Sign in to your account');
  await phone.press('Sign in with Email');
  await phone.fill('Email', ME);
  await phone.fill('Password', PASSWORD);
  await phone.press('Login');
  await openConversation();
  // Nothing was typed again after signing in, so the text must have been kept.
  await expect(phone.page.getByRole('textbox')).toHaveValue('Hello Ada');
});

test('a web page opens although the session has just expired', async ({ phone, sandbox }) => {
  await phone.open();
  await phone.press('Me');
  sandbox.control.stopSessions('combined', 'expire');
  await phone.press('My verifications');
  await expect((await phone.webPage()).getByText('Phone number')).toBeVisible();
});
