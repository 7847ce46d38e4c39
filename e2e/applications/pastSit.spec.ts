/*
 * Follows a sitter through two finished sits, which negative day numbers place in the past.
 * Leaving the first opened sit brings up the reminder. Once a review has been requested, opening
 * the same sit again shows no button for it, and leaving it brings no reminder.
 */
import { expect, test } from '../phone';

test.use({ os: 'android', world: 'quiet', member: 'sitter@example.com' });

test('a sitter opens a past sit, and is reminded once to ask for a review', async ({ phone, sandbox }) => {
  const { make } = sandbox.control;
  const sitter = sandbox.control.member('sitter');
  make.sit(make.listing(make.owner({ name: 'Ada Moss' }), { town: 'York' }), { from: -9, to: -5, sitter });
  make.sit(make.listing(make.owner({ name: 'Gus Reed' })), { from: -30, to: -25, sitter });
  const REMINDER = "Think you've done a great job? Don't forget to ask for a review";

  await phone.open();
  await phone.press('Your Sits');
  await phone.press('View all past sits');
  await phone.sees('Your past sits');
  await phone.sees('2');
  await phone.press('York, United Kingdom');
  await phone.sees('Congratulations, you completed a sit!');
  await phone.button('close').click();
  await phone.button('Back').click();
  await phone.sees(REMINDER);

  const letThrough = sandbox.control.fail({ path: '*review-request*', effect: 'stall' });
  await phone.press('Request a review');
  // The list is shown while the request is still held back, but the confirmation has to wait for
  // the reply.
  await phone.sees('Your past sits');
  await phone.seesNo('Review requested');
  letThrough();
  await phone.sees('Review requested');

  await phone.press('York, United Kingdom');
  await phone.sees('Leave feedback');
  await expect(phone.button('Request a review')).toHaveCount(0);
  await phone.button('Back').click();
  await phone.seesNo('Leave feedback');
  await phone.seesNo(REMINDER);
});
