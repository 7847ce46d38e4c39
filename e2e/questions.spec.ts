import { pairOf } from './pair';
import { expect, type Phone, test } from './phone';

const WORDS = 'A happy week for all of us.';

/** The URLs of the changes that the app has sent. */
const changesOf = ({ control }: Parameters<typeof pairOf>[0]) =>
  control.requests.entries().flatMap(({ method, path }) => (/^(GET|HEAD)$/.test(method) ? [] : path));

test.describe('An owner with a slow connection', () => {
  test.use({ world: 'quiet', member: 'owner@example.com' });

  async function openReviewForm(phone: Phone) {
    await phone.press('Me');
    await phone.press('Reviews');
    await phone.press('Leave a review');
    for (const step of ['Organised', 'Reliable', 'Self-sufficient', 'Clean & tidy']) {
      await phone.rateFour(step);
      await phone.press('Continue');
    }
    await phone.press('Skip');
    await phone.fill('Write your review message here', WORDS);
    await phone.press('Continue');
    await phone.press('Submit review');
    await phone.sees('Ready to publish your review?');
  }

  for (const isSent of [false, true]) {
    test(`opens a conversation from a push while a popup ${isSent ? 'has just been confirmed' : 'is still open'}`, async ({
      phone,
      sandbox,
    }) => {
      const { make, home, owner, sitter, profile } = pairOf(sandbox);
      make.sit(home, { from: -9, to: -5, sitter });
      make.message(owner, sitter, { by: 'sitter', body: 'We are home again.' });
      await phone.openForPushes();
      await openReviewForm(phone);
      const path = '/api/v3/*/review/';
      sandbox.control.fail({ path, effect: 'stall' });
      if (isSent) await phone.press('Submit');

      const body = { sentBy: 'sitter', sitterId: sitter.id, profileId: profile.id, listingId: home.id };
      sandbox.control.sendPush('owner@example.com', {
        payload: { type: 'message', userId: sitter.id, body },
      });
      await phone.sees('We are home again.');
      await phone.seesNo('Ready to publish your review?');
      await phone.send('Thank you!');
      await phone.button('Back').click();
      if (isSent) return phone.sees('Submit review');
      await phone.sees('Ready to publish your review?');
      await phone.press('Cancel');
      await phone.sees('Submit review');
    });
  }
});

test.describe('A double tap', () => {
  test.use({ os: 'android', world: 'quiet', member: 'sitter@example.com' });

  test('on a button that opens a popup sends nothing, until the popup is confirmed', async ({
    phone,
    sandbox,
  }) => {
    const { make, home, sitter } = pairOf(sandbox);
    const invitation = make.invitation(make.sit(home, { from: 5, to: 9 }), sitter);
    await phone.open();
    await phone.press('Inbox');
    await phone.press('Olivia');
    await phone.waitForTransition();
    await phone.doubleTap(phone.button(/^Apply,/));
    await phone.sees(/ready, you're set, apply/);
    const answer = `/api/v3/sitter/invitations/${invitation.id}/`;
    expect(changesOf(sandbox)).not.toContain(answer);
    await phone.press('OK');
    await expect.poll(() => changesOf(sandbox)).toContain(answer);
  });

  test('beside a conversation’s menu closes it, and does not press "Send" below', async ({
    phone,
    sandbox,
  }) => {
    const { make, owner, sitter } = pairOf(sandbox);
    make.message(owner, sitter, { by: 'owner', body: 'Hello', minutesAgo: 60 });
    await phone.open();
    await phone.press('Inbox');
    await phone.press('Hello');
    await phone.fill('Write a message', 'I could come on');
    await phone.button('Menu').click();
    await phone.doubleTap(phone.button('Close menu'), { spot: phone.text('Send') });
    await phone.page.waitForTimeout(500);
    await expect(phone.page.getByPlaceholder('Write a message')).toHaveValue('I could come on');
    await phone.seesNo('View listing');
  });

  test('beside the dates of a listing closes them, and does not press the heart below', async ({
    phone,
    sandbox,
  }) => {
    const { make, home, sitter } = pairOf(sandbox);
    make.sit(home, { from: 5, to: 9 });
    await phone.open(`/house-and-pet-sitting-assignments/united-kingdom/bath/l/${home.id}/`);
    const heart = phone.button('Save to favourites').or(phone.button('Add to favourites'));
    await phone.button(/View date/).click();
    await phone.waitForTransition();
    // By the second tap the dates have just slid away.
    await phone.doubleTap(phone.button('Close'), { spot: heart, gap: 240 });
    await phone.page.waitForTimeout(500);
    expect(sitter.favourites.sitter).toEqual([]);
    await phone.seesNo('Select dates to apply');
  });
});
