import type { Sandbox } from '../sandbox/start';
import { pairOf } from './pair';
import { expect, type Phone, test } from './phone';

/** Collects the pushes that arrive in a phone's browser. */
async function pushesOf({ page }: Phone) {
  const arrived: unknown[] = [];
  const browser = await page.context().newCDPSession(page);
  browser.on('Network.eventSourceMessageReceived', ({ data }) => arrived.push(JSON.parse(data)));
  await browser.send('Network.enable');
  return arrived;
}

const waitForPushRegistration = ({ page }: Phone) => page.waitForResponse(/\/__sandbox\/pushes\?/);

/** One member writes to the other from a third device. Returns the push that must follow. */
async function write({ url, control }: Sandbox, by: 'owner' | 'sitter', message: string) {
  const [sender, contact] = [by, by === 'owner' ? 'sitter' : 'owner'].map((side) => control.member(side));
  await fetch(`${url}/api/v3/${by}/conversations/${contact.id}/`, {
    method: 'POST',
    headers: {
      authorization: `JWT ${control.marketplace.sessions.begin(sender).token}`,
      'content-type': 'application/json',
    },
    body: JSON.stringify({ body: message }),
  });
  return {
    state: 'foreground',
    payload: { type: 'message', userId: sender.id, body: { message, sentBy: by } },
  };
}

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os, world: 'quiet', secondMember: 'sitter@example.com' });

    test('a push reaches its member’s phone and no other', async ({ phone, secondPhone, sandbox }) => {
      const [ofOwner, ofSitter] = [await pushesOf(phone), await pushesOf(secondPhone)];
      await secondPhone.openForPushes();
      const signIn = async () => {
        await phone.press('Sign in to your account');
        await phone.press('Sign in with Email');
        await phone.fill('Email', 'owner@example.com');
        await phone.fill('Password', 'pawprint');
        await Promise.all([waitForPushRegistration(phone), phone.press('Login')]);
      };
      await phone.open();
      await signIn();

      // Pushes arrive in order. So a push for the other member would show up before the last one.
      const question = await write(sandbox, 'sitter', 'Is Biscuit fond of rain?');
      const answer = await write(sandbox, 'owner', 'Only of puddles.');
      const thanks = await write(sandbox, 'sitter', 'I shall bring a towel.');
      await expect.poll(() => ofOwner).toMatchObject([question, thanks]);
      await expect.poll(() => ofSitter).toMatchObject([answer]);

      await phone.press('Me');
      await phone.press('Settings');
      await phone.press('Logout');
      await phone.sees('Sign in to your account');
      await write(sandbox, 'sitter', 'The towel is packed.');
      const reply = await write(sandbox, 'owner', 'He can’t wait.');
      await expect.poll(() => ofSitter).toMatchObject([answer, reply]);
      expect(ofOwner).toHaveLength(2);
      await signIn();
      const last = await write(sandbox, 'sitter', 'We are on our way.');
      await expect.poll(() => ofOwner).toMatchObject([question, thanks, last]);
    });
  });
}

test.describe('Two members', () => {
  test.use({ world: 'quiet', member: 'owner@example.com', secondMember: 'sitter@example.com' });

  test('a message counts as read only once it is on the contact’s screen', async ({
    phone,
    secondPhone,
    sandbox,
  }) => {
    const { make, marketplace, owner, sitter } = pairOf(sandbox);
    make.message(owner, sitter, { by: 'sitter', body: 'Is Biscuit fond of rain?', isRead: true });
    const isRead = (text: string) => marketplace.messages.where(({ body }) => body === text)[0]?.isRead;
    const dot = secondPhone.page.getByTestId('BottomNavigation.unread');
    const openThread = async (reader: Phone, latest: string) => {
      await reader.press('Inbox');
      await reader.press(latest);
      await reader.sees('Send');
    };
    await phone.openForPushes();
    await secondPhone.openForPushes();
    await openThread(phone, 'Is Biscuit fond of rain?');

    await phone.send('Only of puddles.');
    await expect(dot).toHaveAccessibleName('Unread');
    expect(isRead('Only of puddles.')).toBe(false);
    await openThread(secondPhone, 'Only of puddles.');
    await expect.poll(() => isRead('Only of puddles.')).toBe(true);
    await phone.send('And of mud.');
    await secondPhone.sees('And of mud.');
    expect(isRead('And of mud.')).toBe(true);

    await secondPhone.press('Olivia');
    await secondPhone.seesNo('And of mud.');
    await phone.send('Bring a towel!');
    await phone.sees('Unread');
    await expect(dot).toHaveCount(1);
    expect(isRead('Bring a towel!')).toBe(false);
    await secondPhone.page.goBack();
    await secondPhone.sees('Bring a towel!');
    expect(isRead('Bring a towel!')).toBe(true);
    await secondPhone.page.goBack();
    await secondPhone.sees('Bring a towel!');
    await expect(dot).toHaveCount(0);
  });
});
