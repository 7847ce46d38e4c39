/*
 * Follows the welcome guide from both sides: owners edit, create and share it, and a sitter is
 * notified of it and reads it. The tests prepare homes, sits and guides directly in the sandbox
 * before the app opens, and then work through the texts on the screen. Writing happens on a web
 * page that phone.webPage returns, and the app has to show the saved address afterwards. Within
 * the guide, turnTo changes the tab and waits for its page.
 */
import { pairOf } from '../pair';
import { expect, type Phone, test } from '../phone';

const tabs = ({ page }: Phone) => page.getByRole('main').getByRole('tab');

/** Presses a tab, and waits until the first line of its page is fully visible. */
async function turnTo(phone: Phone, tab: string, firstLine: string) {
  // The filter matches a part of the text in any case. If several tabs fit, the last one in the
  // page is pressed.
  await tabs(phone).filter({ hasText: tab }).last().click();
  await expect(phone.text(firstLine)).toBeInViewport({ ratio: 1 });
}

test.use({ world: 'quiet', member: 'owner@example.com' });

test('an owner with two homes edits a guide, reads it and looks at its photos', async ({
  phone,
  sandbox,
}) => {
  const { owner } = pairOf(sandbox);
  // With a second home the app has to ask whose guide is meant, which is why the test chooses the
  // home in Bath below.
  sandbox.control.make.listing(owner, { town: 'York' });
  await phone.open();
  await phone.press('Me');
  await phone.press('My Welcome Guide');
  await phone.press('My home in Bath');
  await expect(tabs(phone)).toHaveText([
    'Contact',
    'Home',
    'Pets',
    'Transport',
    'Neighbourhood',
    'Emergency',
  ]);

  await phone.press('Edit');
  const site = await phone.webPage();
  await site.getByLabel('Address').fill('1 Mill Lane');
  await site.getByText('Save the welcome guide').click();
  await phone.sees('1 Mill Lane');

  await turnTo(phone, 'Emergency', 'Emergency Contact');
  // The Edit button hides on the way down and returns after a scroll of just 100 points up, long
  // before the top. It is hidden once more before the change of tab, to show that turning to
  // another page brings it back too.
  await phone.scroll(300);
  await expect(phone.text('Edit')).not.toBeInViewport();
  await phone.page.mouse.wheel(0, -100);
  await phone.sees('Edit');
  await phone.page.mouse.wheel(0, 100);
  await expect(phone.text('Edit')).not.toBeInViewport();
  await turnTo(phone, 'Home', 'About my home');
  await phone.sees('Edit');

  await phone.press('About my home');
  // The headings must contain these texts in this order, but others may stand between them.
  await expect(phone.page.getByRole('heading')).toContainText([
    'Kitchen features',
    'Heating, water & electricity',
    'Rubbish & recycling',
    'Rooms',
    'House rules',
  ]);
  await phone.button('Back').click();
  await phone.press('Photos');
  await phone.button('Photo 3 of 9').click();
  await phone.sees('3/9');
});

test.describe('On android', () => {
  test.use({ os: 'android', secondMember: 'sitter@example.com' });

  test('an owner without a guide creates one', async ({ phone, sandbox }) => {
    // Removed before the app opens, so that its first requests already find no guide.
    pairOf(sandbox).home.welcomeGuide = undefined;
    await phone.open();
    await phone.press('Me');
    await phone.press('My Welcome Guide');
    await phone.sees('Welcome Guide');
    await phone.press('Create Welcome Guide');
    await phone.sees('My guide');
    const site = await phone.webPage();
    await site.getByLabel('Address').fill('1 Mill Lane');
    await site.getByText('Create the welcome guide').click();
    await phone.sees('1 Mill Lane');
    // The six tabs are there although the test filled in nothing but the address.
    await expect(tabs(phone)).toHaveCount(6);
  });

  test('an owner shares the guide, and the sitter is notified', async ({
    phone,
    secondPhone: reader,
    sandbox,
  }) => {
    const { home, sitter } = pairOf(sandbox);
    // The days count from the sandbox's today, so this sit is still ahead and has a sitter to
    // share the guide with.
    sandbox.control.make.sit(home, { from: 5, to: 9, sitter });
    await phone.open();
    await phone.press(/^Sam/);
    await phone.press('See this sit');
    await phone.press('Share my Welcome Guide');
    await phone.press('Share with sitter');
    await phone.sees('Welcome Guide shared');
    await phone.seesNo('Share with sitter');

    // The second phone opens after the guide was shared, so the notification is already waiting
    // for it.
    await reader.open();
    await reader.press('Your Sits');
    await reader.button('Notifications').click();
    await reader.press('Welcome Guide received');
    await reader.sees('Here it is, hot off the press! Your Welcome Guide');
    await reader.press('Open the Welcome Guide');
    await reader.sees(/^Welcome to our home!/);
  });

  test.describe('with a shared guide', () => {
    // Replaces the owner chosen at the top, so that phone belongs to the sitter in this group.
    test.use({ member: 'sitter@example.com' });

    test('the sitter reads it, even without the places nearby', async ({ phone, sandbox }) => {
      const { home, sitter } = pairOf(sandbox);
      const { make, clock } = sandbox.control;
      make.sit(home, {
        from: 5,
        to: 9,
        sitter,
        guide: { shared: true, requested: false, publishedAt: clock.ago(60) },
      });
      // Just the places nearby fail. The contacts, the emergency page and the home must appear
      // nevertheless.
      sandbox.control.fail({ path: '*/places-of-interest/', effect: 'fail' });
      await phone.open();
      await phone.press('Your Sits');
      await phone.press(/^Bath/);
      await phone.button('close').click();
      await phone.press('Welcome Guide');
      await phone.press('Open the Welcome Guide');
      await phone.sees(/^Welcome to our home!/);
      await turnTo(phone, 'Contact', 'Olivia');
      await turnTo(phone, 'Emergency', 'Emergency Contact');
      for (const person of ['Hannah Pike', 'Leo Marsh', 'Ruth Okafor']) await phone.sees(person);
      await turnTo(phone, 'Home', 'About my home');
      await phone.press('Calendar');
      await phone.sees('On sit reminders');

      // On the second visit the way is shorter: the test goes from the sit to the guide without
      // 'close' and without 'Open the Welcome Guide'.
      await phone.open();
      await phone.press('Your Sits');
      await phone.press(/^Bath/);
      await phone.press('Welcome Guide');
      await phone.sees(/^Welcome to our home!/);
    });
  });
});
