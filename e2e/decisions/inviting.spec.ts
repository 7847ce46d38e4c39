/*
 * Follows an owner from a sitter's profile through choosing dates, writing a message and sending
 * the invitation. The first test offers several published dates in different states; the second
 * starts without dates and creates private ones on the way. Both go through `findSitter` and
 * `send`, and then check that nothing was invited or created twice.
 */
import { pairOf } from '../pair';
import { expect, type Phone, test } from '../phone';

test.use({ world: 'quiet', member: 'owner@example.com' });

const FIELD = 'Over to you! Type your message here...';

async function findSitter(phone: Phone, name: string) {
  await phone.open();
  await phone.page.getByRole('tab', { name: 'Search' }).click();
  await phone.press(new RegExp(`^${name}`));
}

async function send(phone: Phone) {
  await phone.press('Send the invite');
  await phone.confirmPopup('Ready to invite the sitter?');
}

test('an owner invites a sitter whom they know to two sets of dates', async ({ phone, sandbox }) => {
  const { make, owner, home, sitter } = pairOf(sandbox);
  make.listing(owner, { town: 'York' });
  // Four sits of three days each. The first gets an application and the second an invitation,
  // which leaves those from day 30 and day 40 to choose.
  const [applied, invited] = [10, 20, 30, 40].map((from) => make.sit(home, { from, to: from + 3 }));
  make.application(applied, sitter);
  make.invitation(invited, sitter, { daysAgo: 1 });
  const boxes = phone.page.getByRole('checkbox').filter({ visible: true });
  async function chooseDates() {
    await phone.press('Invite to sit');
    // The second listing made above means that the owner has to pick a home before seeing its
    // dates.
    await phone.press('My home in Bath');
    await phone.sees('Sitter applied');
  }

  await findSitter(phone, sitter.settings.firstName);
  await chooseDates();
  await phone.sees('Already invited');
  await expect(boxes).toHaveCount(2);
  // `all()` does not wait for elements to appear, so the count of two has to be checked first.
  for (const box of await boxes.all()) await box.click();
  await phone.press('Continue');
  await phone.sees('Clear all');
  // Pressed with no text on purpose: the editor must stay on this step and say why.
  await phone.press('Continue');
  await phone.sees('Message can not be empty');
  await phone.fill(FIELD, 'Do come again!');
  await phone.press('Continue');
  await phone.sees('My invitation');
  await send(phone);

  await phone.sees('Invitation has been sent');
  await phone.seesNo('Inviting');
  await phone.sees('Do come again!');
  // Two links for the new dates, and one for the earlier invitation.
  await expect(phone.page.getByRole('link', { name: /^Cancel/ })).toHaveCount(3);

  await phone.button('Back').click();
  await chooseDates();
  // One earlier invitation and two new ones make three. The fourth sit has the application, so no
  // checkbox is left.
  await expect(phone.page.getByText('Already invited')).toHaveCount(3);
  await expect(boxes).toHaveCount(0);
  await phone.seesNo('Continue');
});

test.describe('on Android', () => {
  test.use({ os: 'android' });

  test('an owner without dates invites privately, and a second try creates no second dates', async ({
    phone,
    sandbox,
  }) => {
    const { marketplace, make, owner, home, sitter } = pairOf(sandbox);
    make.talk(owner, sitter, [['sitter', 'Do you need somebody soon?']]);
    // Refuses only the first invitation, so the same editor can send it again with success.
    sandbox.control.fail({
      path: '/api/v3/owner/*/invitations/',
      method: 'POST',
      effect: 'refuse',
      times: 1,
    });

    await findSitter(phone, sitter.settings.firstName);
    await phone.press('Invite to sit');
    await phone.sees('Oops, you need to add your dates');
    await phone.press('Send private invite');
    await phone.page.getByRole('button', { name: /^From/ }).click();
    for (const day of [3, 5]) await phone.day(day).click();
    await phone.press('Confirm dates');
    await phone.press('Continue');
    await phone.fill(FIELD, 'Just for you.');
    await phone.press('Continue');
    await phone.sees('My private invitation');
    await phone.sees('Private dates');

    await send(phone);
    // After the refusal the owner is still in the editor and can send again from there.
    await phone.sees('My invitation');
    await send(phone);
    await phone.sees('Invitation has been sent');
    await phone.sees('Do you need somebody soon?');
    // Matching against a list also checks its length. The home had no sits before, so two attempts
    // must leave exactly one, and a private one.
    expect(marketplace.sits.where(({ listingId }) => listingId === home.id)).toMatchObject([
      { isPrivate: true },
    ]);
  });
});
