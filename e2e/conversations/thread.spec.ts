/*
 * Checks a conversation between an owner and a sitter from the screen, in a sandboxed marketplace
 * whose records can be made and whose requests can be held, refused or listed. The tests make
 * their records first, because `openThread` finds a conversation by its latest message in the
 * inbox. In the first test two phones answer each other. In the others one Android phone is
 * watched, while the owner's side comes from prepared records or a direct request.
 */
import { getFormattedDateRange } from '../../app/model/dates';
import { addDays } from '../../sandbox/marketplace/clock';
import { pressBeside } from '../gallery/hand';
import { pairOf } from '../pair';
import { expect, type Phone, test } from '../phone';

const [OWNER, SITTER] = ['owner@example.com', 'sitter@example.com'];

/** Starts the app, and opens the conversation with this latest message from the inbox. */
async function openThread(phone: Phone, latest: string | RegExp) {
  await phone.openForPushes();
  await phone.press('Inbox');
  await phone.press(latest);
  // The send button stands for an opened conversation, so later steps do not act on the inbox.
  await phone.sees('Send');
}

test.use({ world: 'quiet' });

test.describe('Two phones', () => {
  test.use({ os: 'ios', member: OWNER, secondMember: SITTER });

  test('the owner confirms and the sitter agrees, and each sees the other’s answer at once', async ({
    phone: owners,
    secondPhone: sitters,
    sandbox,
  }) => {
    test.slow();
    const { make, home, sitter } = pairOf(sandbox);
    // This sit at another owner's listing runs from day 12 to 20, so it overlaps the one below,
    // day 10 to 17, on days 12 to 17. The extra prompt before the sitter agrees depends on that
    // clash.
    make.sit(make.listing(make.owner({ name: 'Ada Moss' })), { from: 12, to: 20, sitter });
    const sit = make.sit(home, { from: 10, to: 17 });
    make.application(sit, sitter);
    await Promise.all([owners, sitters].map((phone) => openThread(phone, /^Assignment application for/)));

    // The expectation starts before the message is sent, since an announcement in the live region
    // may be gone again by the time the sending has finished.
    await Promise.all([
      expect(owners.page.locator('[aria-live]').getByText(/^Sam.*: Is Biscuit fond/)).toBeAttached(),
      sitters.send('Is Biscuit fond of rain?'),
    ]);
    await owners.sees('Is Biscuit fond of rain?');
    await owners.send('Only of puddles.');
    await sitters.sees('Only of puddles.');

    await expect(owners.text('Application from sitter')).toBeVisible();
    await owners.press('Confirm');
    await owners.sees('Ask sitter to confirm');
    await owners.press('OK');
    await owners.sees('Sitter confirmation requested');
    await owners.sees('Confirmation request');

    // Neither phone is reloaded from here on, so whatever one side sees of the other's answer has
    // to arrive by itself.
    await sitters.sees('Application dates: new request');
    await sitters.press('Agree to sit');
    await sitters.sees('Whoa there, busy bee!');
    await sitters.press('Got it! Continue to confirm');
    await sitters.sees('Agreeing to sit');
    await sitters.press('OK');
    await sitters.sees('Sit confirmed');
    await sitters.sees('Confirmed dates');
    await owners.sees('Confirmed sitter');

    const greeting = /^How exciting! You.re going to sit in/;
    await sitters.button(/^View sit/).click();
    await sitters.sees(greeting);
    await sitters.press('Open sit page');
    await sitters.seesNo(greeting);
    // The closed greeting has to be stored before `openThread` starts the app again. Otherwise the
    // restart could come first, and the greeting would show a second time.
    await sitters.waitUntilStored('sitAgreedClosed');
    await openThread(sitters, `Sit agreed / ${getFormattedDateRange(sit.startDate, sit.endDate)}`);
    await sitters.button(/^View sit/).click();
    await sitters.sees('View listing');
    await sitters.seesNo(greeting);
  });
});

test.describe('On android', () => {
  test.use({ os: 'android', member: SITTER });

  test('changed dates are accepted, and again when they change once more', async ({ phone, sandbox }) => {
    const { make, home, owner, sitter } = pairOf(sandbox);
    const sit = make.sit(home, { from: 10, to: 17 });
    make.application(sit, sitter);
    await openThread(phone, /^Assignment application for/);

    // The second round shows that an accepted change does not stop the question from coming back.
    // It needs `sit` to carry the first change: day 10 to 17 becomes 11 to 18, then 12 to 19.
    for (const time of [1, 2]) {
      // Read before the request, because the question names the dates as they were before the
      // change.
      const former = getFormattedDateRange(sit.startDate, sit.endDate);
      // The owner changes the dates on another device.
      await fetch(`${sandbox.url}/api/v3/owner/listings/${home.id}/assignments/open/${sit.id}/`, {
        method: 'PUT',
        headers: {
          authorization: `JWT ${sandbox.control.marketplace.sessions.begin(owner).token}`,
          'content-type': 'application/json',
        },
        body: JSON.stringify({ startDate: addDays(sit.startDate, 1), endDate: addDays(sit.endDate, 1) }),
      });
      const question = `You applied for ${former}. The dates of this sit have changed. Are you still available?`;
      await phone.sees(question);
      await phone.press("I'm available");
      await phone.press('CONFIRM');
      await phone.sees('Date change accepted');
      await phone.seesNo(question);
      // The log keeps earlier rounds, so the count must equal the round number; an answer sent
      // twice would fail here. The owner's own PUT has another path and is not counted.
      const answers = sandbox.control.requests
        .entries()
        .filter(({ method, path }) => method === 'PUT' && path.includes('/sitter/applications/'));
      expect(answers).toHaveLength(time);
    }
  });

  test('texts and a photo are sent, and a rejected text returns to the message box', async ({
    phone,
    sandbox,
  }) => {
    const { make, owner, sitter } = pairOf(sandbox);
    const { page } = phone;
    make.message(owner, sitter, { by: 'owner', body: 'Hello', minutesAgo: 60 });
    await openThread(phone, 'Hello');

    const field = page.getByRole('textbox');
    await pressBeside(field, { y: 21 });
    await expect(field).toBeFocused();

    const path = `/api/v3/sitter/conversations/${owner.id}/`;
    // Only the first POST is held. Both texts are still expected to be marked as sending, so the
    // second has to wait its turn behind the first. Calling the returned function lets the held
    // request go.
    const letThrough = sandbox.control.fail({ path, method: 'POST', effect: 'stall', times: 1 });
    const onTheirWay = page.getByRole('img', { name: /^Me, .*sending$/ });
    await phone.send('See https://example.com/me');
    await phone.send('Or ring 01234 567890');
    await expect(onTheirWay).toHaveCount(2);
    letThrough();
    await phone.sees('Or ring 01234 567890');
    await phone.sees('Unread');
    // A list in `toHaveText` also fixes the number of matches, so this proves that the web address
    // became a link and the phone number did not.
    await expect(page.getByRole('link').filter({ visible: true })).toHaveText(['https://example.com/me']);

    // Without `times`, uploads stay held until `upload()` is called, which leaves time to check
    // the progress bar.
    const upload = sandbox.control.fail({ path: '/api/v2/media/upload/photo/', effect: 'stall' });
    await phone.sendPhoto();
    const sending = phone.button('Photo').getByRole('progressbar');
    await expect(sending).toBeVisible();
    await expect(onTheirWay).toHaveCount(1);
    // Listening begins before the upload is released, or the response could be missed. The awaited
    // response is that of the conversation, not of the upload: the photo still has to be posted as
    // a message.
    await Promise.all([page.waitForResponse((response) => response.url().endsWith(path)), upload()]);
    await expect(sending).toHaveCount(0);
    await expect(onTheirWay).toHaveCount(0);
    await phone.button('Photo').click();
    await phone.seesNo('Send');
    await page.goBack();

    sandbox.control.fail({ path, method: 'POST', effect: 'refuse' });
    await phone.send('Are you there?');
    await phone.sees(/^There was an error with your request/);
    await expect(page.getByPlaceholder('Write a message')).toHaveValue('Are you there?');
  });

  test('scrolling up loads a long thread to its beginning, each page once', async ({ phone, sandbox }) => {
    const { make, owner, sitter } = pairOf(sandbox);
    const lines = Array.from({ length: 65 }, (_, place) => `Line ${place + 1}`);
    make.talk(
      owner,
      sitter,
      lines.map((line) => ['owner', line]),
    );
    await openThread(phone, 'Line 65');
    await phone.sees('Line 64');

    // The wheel acts on whatever lies under the pointer, so the screen must have stopped moving
    // before the mouse is placed over the thread.
    await phone.waitForTransition();
    await phone.page.mouse.move(180, 300);
    // One turn of the wheel cannot reach the beginning while older pages are still loading. Each
    // attempt scrolls once more and looks only briefly, with no pause between attempts.
    await expect(async () => {
      await phone.page.mouse.wheel(0, -1200);
      await expect(phone.text('Line 1')).toBeInViewport({ timeout: 200 });
    }).toPass({ intervals: [0] });
    const rendered = await phone.page
      .getByText(/^Line \d+$/)
      .filter({ visible: true })
      .allTextContents();
    expect(rendered.reverse().slice(0, 20)).toEqual(lines.slice(0, 20));
    const pages = sandbox.control.requests
      .entries()
      .filter(({ path }) => path.includes('/sitter/conversations/'));
    const cursors = pages.map(({ query }) => query.starting_after);
    expect(cursors.length).toBeGreaterThan(2);
    // The set drops repeats, so the lists are equal only if no cursor was requested twice. The
    // first page has no cursor, and that `undefined` may occur only once too.
    expect(cursors).toEqual([...new Set(cursors)]);

    await phone.send('I have read it all.');
    await phone.sees('I have read it all.');
  });

  test('scrolling up continues past pages whose messages are all hidden', async ({ phone, sandbox }) => {
    const { make, owner, sitter, home } = pairOf(sandbox);
    // Ninety days in minutes, which is older than both histories below (80 and 85 days), so this
    // text is reached only by loading past them.
    make.message(owner, sitter, { by: 'owner', body: 'Our first words', minutesAgo: 90 * 1440 });
    // Each status message replaces the one before, so only one of sixty shows.
    make.application(make.sit(home, { from: 30, to: 35 }), sitter, {
      message: null,
      daysAgo: 80,
      history: Array.from(
        { length: 30 },
        () => ['assignment-datechange', 'datechange-accepted'] as const,
      ).flat(),
    });
    // A type of message that shows neither a text nor a card.
    make.application(make.sit(home, { from: 40, to: 45 }), sitter, {
      message: null,
      daysAgo: 85,
      history: Array.from({ length: 30 }, () => 'assignment-finished' as const),
    });
    const lines = Array.from({ length: 20 }, (_, place) => ['owner', `Line ${place + 1}`] as const);
    make.talk(owner, sitter, lines);
    await openThread(phone, 'Line 20');
    await phone.sees('Line 19');
    await phone.waitForTransition();
    await phone.page.mouse.move(180, 300);
    // Pages of hidden messages add nothing to scroll through, so each attempt waits up to a second
    // for loading to go on, within 15 seconds in all.
    await expect(async () => {
      await phone.page.mouse.wheel(0, -1200);
      await expect(phone.text('Our first words')).toBeInViewport({ timeout: 1000 });
    }).toPass({ timeout: 15_000 });
  });
});
