import { type Phone, test } from './phone';

const APPLICATION = 'We would love to come back in spring.';
const ANSWER = 'Biscuit will be so pleased!';

test.use({ member: 'sitter@example.com', secondMember: 'owner@example.com', secondOs: 'android' });

/** Presses the first button with this name. It is on the newest card, because a thread renders its newest message first. */
const pressNewest = ({ page }: Phone, name: RegExp) => page.getByRole('button', { name }).first().click();

test('the tour in the README works as described', async ({ phone: sam, secondPhone: olivia }) => {
  test.slow();
  for (const phone of [sam, olivia]) await phone.openForPushes();
  await olivia.press('Inbox');
  await olivia.press('Sam');

  await sam.press('Georgian terrace, cheerful spaniel');
  await sam.press('View dates (2)');
  await sam.page.getByRole('checkbox').last().click();
  await sam.press('Apply to sit');
  await sam.fill("Tell them why you're perfect for their sit.", APPLICATION);
  await sam.press('Continue');
  await sam.press('Confirm and send');

  await olivia.sees(APPLICATION);
  await olivia.send(ANSWER);
  await sam.sees(ANSWER);

  await pressNewest(olivia, /^Confirm,/);
  await olivia.confirmPopup('Ask sitter to confirm');
  await sam.press('Agree to sit');
  await sam.confirmPopup('Agreeing to sit');

  await pressNewest(sam, /^View sit/);
  await sam.press('Open sit page');
  await pressNewest(olivia, /^View sit/);
  await olivia.press('See this sit');
  await olivia.press('Share my Welcome Guide');
  await olivia.press('Share with sitter');
  await sam.press('Welcome Guide');
  await sam.press('Open the Welcome Guide');
  await sam.sees(/^Welcome to our home!/);
});
