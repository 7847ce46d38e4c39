import type { Sandbox } from '../sandbox/start';
import { expect, type Phone, test } from './phone';

/** The pushes that arrive in a browser, once it listens. */
async function pushesOf({ page }: Phone) {
  const arrived: unknown[] = [];
  const browser = await page.context().newCDPSession(page);
  browser.on('Network.eventSourceMessageReceived', ({ data }) => arrived.push(JSON.parse(data)));
  await browser.send('Network.enable');
  return arrived;
}

const listens = ({ page }: Phone) => page.waitForResponse(/\/__sandbox\/pushes\?/);

/** One member writes to the other from some third device. Gives the push that must follow. */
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
      await phone.open();
      await phone.press('Sign in to your account');
      await phone.press('Sign in with Email');
      await phone.fill('Email', 'owner@example.com');
      await phone.fill('Password', 'pawprint');
      await Promise.all([listens(phone), phone.press('Login')]);

      // Pushes keep their order, so one that went astray would stand before the last.
      const question = await write(sandbox, 'sitter', 'Is Biscuit fond of rain?');
      const answer = await write(sandbox, 'owner', 'Only of puddles.');
      const thanks = await write(sandbox, 'sitter', 'I shall bring a towel.');
      await expect.poll(() => ofOwner).toMatchObject([question, thanks]);
      await expect.poll(() => ofSitter).toMatchObject([answer]);
    });
  });
}
