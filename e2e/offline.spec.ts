/*
 * Checks what a sitter and an owner still see when the app restarts without a network. Each test
 * first visits the scenes online, so that their data can be stored. Then restartOffline waits for
 * the given texts in the store, cuts the network and opens the app again. The owner's test also
 * goes back online, and expects a change that was made in between.
 */
import { getFormattedDateRange } from '../app/model/dates';
import type { Sandbox } from '../sandbox/start';
import { pairOf } from './pair';
import { expect, type Phone, test } from './phone';

const ADDRESS = '7 Lantern Lane, Bath';

/** Creates a confirmed sit with a shared guide. Returns its dates as the app shows them. */
function makeAgreedSit(sandbox: Sandbox) {
  const { make, clock, home, sitter } = pairOf(sandbox);
  const sit = make.sit(home, {
    from: 5,
    to: 9,
    sitter,
    guide: { shared: true, requested: false, publishedAt: clock.ago(60) },
  });
  return getFormattedDateRange(sit.startDate, sit.endDate) ?? '';
}

async function restartOffline(phone: Phone, ...kept: string[]) {
  // A text can be on the screen before it is stored. Going offline too early could lose it for the
  // restart.
  for (const text of kept) await phone.waitUntilStored(text);
  await phone.goOffline();
  await phone.open();
}

test.use({ world: 'quiet' });

test.describe('A sitter without a network', () => {
  test.use({ os: 'android', member: 'sitter@example.com' });

  test('sees the sit on the home screen, with its address and guide', async ({ phone, sandbox }) => {
    const dates = makeAgreedSit(sandbox);
    async function openSit() {
      await phone.press('Your Sits');
      await phone.sees('Upcoming Sit');
      await phone.button(`Bath, United Kingdom, ${dates}`).click();
    }
    async function readSit() {
      await phone.sees(ADDRESS);
      await phone.press('Welcome Guide');
    }

    await phone.open();
    await openSit();
    await phone.press('Open sit page');
    await readSit();
    await phone.press('Open the Welcome Guide');
    await phone.sees(/^Welcome to our home!/);

    // After the restart the same helpers are used, but 'Open sit page' and 'Open the Welcome
    // Guide' are no longer pressed. The app has to remember offline that the sitter has passed
    // both.
    await restartOffline(phone, ADDRESS, 'sitAgreedClosed');
    await openSit();
    await readSit();
    await phone.sees(/^Welcome to our home!/);
    await phone.press('Contact');
    await phone.sees('Olivia');
  });
});

test.describe('An owner without a network', () => {
  test.use({ os: 'ios', member: 'owner@example.com' });

  test('sees dates and sit as they were, and the changes once online again', async ({ phone, sandbox }) => {
    const { make, home, sitter } = pairOf(sandbox);
    const dates = makeAgreedSit(sandbox);
    // This second sit has no sitter, so the home screen shows a number of applicants that can
    // change later.
    const open = make.sit(home, { from: 20, to: 22 });
    await phone.open();
    await phone.sees('0 applicants');
    await phone.button(dates).click();
    await phone.press('See this sit');
    await phone.sees('Chat to Sam & Nell');

    await restartOffline(phone, open.endDate, 'sitAgreedOwnerClosed');
    await phone.sees('0 applicants');
    await phone.sees('Starts in 5 days');
    await phone.button(dates).click();
    await phone.sees('Chat to Sam & Nell');
    await expect(phone.button('Unconfirm sitter')).toBeVisible();
    await phone.button('Back').click();

    // The application is made while the phone is offline. Nothing is pressed after goOnline, so
    // the new number shows that the app refreshes by itself.
    make.application(open, sitter);
    await phone.goOnline();
    await phone.sees('1 applicant');
  });
});
