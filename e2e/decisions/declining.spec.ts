/*
 * Checks both ways of saying no: an owner declines an application with a message, and a sitter
 * declines an invitation. Each test makes its request in a quiet world, answers it on the phone,
 * and then looks for the new status in the conversation. The sitter's test runs twice, since an
 * incomplete profile takes the answer away altogether.
 */
import { getFormattedDateRange } from '../../app/model/dates';
import { pairOf } from '../pair';
import { expect, test } from '../phone';

test.use({ world: 'quiet' });

test.describe('an owner', () => {
  test.use({ member: 'owner@example.com' });

  test('declines an application with a message', async ({ phone, sandbox }) => {
    const { make, home, sitter } = pairOf(sandbox);
    const sit = make.sit(home, { from: 5, to: 9 });
    make.application(sit, sitter);
    // The formatter may return nothing, hence the fallback. The same text finds the sit on the
    // home screen and later appears in the status message.
    const dates = getFormattedDateRange(sit.startDate, sit.endDate) ?? '';

    await phone.open();
    await phone.button(dates).click();
    await phone.sees('1 applicant');
    await phone.press(/^Assignment application for/);
    await phone.press('Decline');
    await phone.sees('Would you like to send a message?');
    await phone.press("Yes, I'll drop them a line");
    await phone.fill('Write your message', 'Another time, we hope.');
    await phone.press('Send');
    await phone.sees('Declining application with a message');
    // Cancelling must close only the popup. The message is not typed again before the second Send,
    // yet it has to turn up in the conversation at the end.
    await phone.press('Cancel');
    await phone.seesNo('Declining application with a message');
    await phone.press('Send');
    await phone.confirmPopup('Declining application with a message');
    await phone.sees('Application declined');
    await phone.seesNo('Would you like to send a message?');
    await phone.sees(`Application declined / ${dates}`);
    await phone.sees('Another time, we hope.');
  });
});

test.describe('a sitter on Android', () => {
  test.use({ os: 'android', member: 'sitter@example.com' });

  for (const isIncomplete of [false, true]) {
    test(
      isIncomplete ? 'must complete the profile before answering' : 'declines an invitation',
      async ({ phone, sandbox }) => {
        const { make, home, sitter, profile } = pairOf(sandbox);
        // Set on the sandbox's own record before the app opens, so the phone meets the profile in
        // this state from the start.
        profile.isIncomplete = isIncomplete;
        home.pets = ['dog', 'cat', 'horse', 'fish', 'bird'].map((kind) => make.pet(kind, undefined));
        make.invitation(make.sit(home, { from: 5, to: 9 }), sitter);

        await phone.open();
        await phone.press('Inbox');
        await phone.press(/^Assignment invitation for/);
        if (isIncomplete) {
          await phone.sees('Complete profile to respond');
          await phone.seesNo('Decline');
          // With an incomplete profile there is no button to decline with, so the remaining steps
          // apply only to the other case.
          return;
        }
        await phone.sees('Invitation dates');
        await phone.press('Decline');
        await phone.press('No thanks! Not this time');
        await phone.confirmPopup("Can't do this sit?");
        await phone.sees('Invitation declined');
        await phone.seesNo('No thanks! Not this time');
        await phone.sees(/^Invitation declined \/ /);
        // The pattern is tied to the start of the name, so it looks for buttons that begin with
        // "Decline" and not for the status "Invitation declined".
        await expect(phone.button(/^Decline/)).toHaveCount(0);
      },
    );
  }
});
