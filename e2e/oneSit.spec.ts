/*
 * Plays one sit from the publishing of its dates to the replies to its reviews, on the phones of
 * an owner and a sitter who share a sandbox. It is a single test, and its steps can't be
 * reordered: each one starts from the data and the open scenes that the last one left on both
 * phones. What one member does is usually checked on the other's screen, and at some points in the
 * marketplace too. The sandbox's clock and those of the phones are set together, first at the
 * start and again when the sit is over.
 */
import { getFormattedDateRange } from '../app/model/dates';
import { pairOf } from './pair';
import { expect, type Phone, test } from './phone';

const APPLICATION = 'We would love to look after Biscuit and Mabel.';
const QUESTION = 'Could you send us a photo of your last sit?';
const REVIEW = 'Biscuit still looks for them at the door.';
const REVIEW_REPLY = 'We miss him too.';
const FEEDBACK = 'A lovely home, and a guide that left nothing open.';
const FEEDBACK_REPLY = 'Do come again!';
/**
 * The sitter meets this placeholder twice, for the feedback and for the reply to the review. The
 * owner's fields have texts of their own.
 */
const OVER_TO_YOU = 'Over to you! Type your message here...';

test.use({
  world: 'quiet',
  os: 'ios',
  member: 'owner@example.com',
  secondOs: 'android',
  secondMember: 'sitter@example.com',
  // A trace would be too large for such a long journey. A failure names its step, and saves a screenshot of each phone.
  trace: 'off',
});

/** Closes several scenes with the buttons in their headers. */
async function leave(phone: Phone, ...buttons: ('Back' | 'close')[]) {
  for (const name of buttons) {
    // Scenes further down stay in the page but are inert, so the last one that isn't inert is on
    // top. The element itself is kept, because a locator would find the next scene after this one
    // has closed.
    const scene = await phone.page.locator('main:not([inert])').last().elementHandle();
    await phone.button(name).click();
    // Without this wait, the next button could be pressed in the scene that is just closing.
    await phone.page.waitForFunction((left) => !left?.isConnected, scene);
  }
}

async function chooseDates(phone: Phone, from: number, to: number) {
  // Both numbers are days counted from the sandbox's today, so 3 and 6 choose the dates that
  // range(3, 6) describes.
  await phone.button(/^From/).click();
  await phone.day(from).click();
  await phone.day(to).click();
  await phone.press('Confirm dates');
}

async function seesPhoto(phone: Phone) {
  // The address leaves out pictures that weren't uploaded. The natural width stays 0 until an
  // image has loaded, and also if it is broken, so an empty frame doesn't pass.
  const picture = phone.button('Photo').locator('img[src*="/uploads/"]');
  await expect(picture).not.toHaveJSProperty('naturalWidth', 0);
}

test('one sit, from its dates to the last reply', async ({ phone: owner, secondPhone: sitter, sandbox }) => {
  test.setTimeout(600_000);
  const { marketplace, make, clock, home, profile } = pairOf(sandbox);
  const phones = [owner, sitter];
  const range = (from: number, to: number) => getFormattedDateRange(clock.day(from), clock.day(to)) ?? '';
  const [firstDates, dates] = [range(3, 6), range(3, 7)];
  // A function, because the sit doesn't exist until the owner has published the dates, and because
  // each check needs its latest state.
  const theSit = () => marketplace.sitsOf(home.id)[0];

  // Homes that the search must leave out, because of their place or pets.
  for (const [name, town, animal] of [
    ['Ada Moss', 'York', 'dog'],
    ['Bea Holt', 'Bath', 'horse'],
  ]) {
    const pets = [make.pet(animal, 'Pip')];
    make.sit(make.listing(make.owner({ name }), { town, pets }), { from: 3, to: 6 });
  }
  // These two have profiles from the start, but apply only after the sitter has done so in the
  // app.
  const others = ['Ivy Lane', 'Joe Reed'].map((name) => make.sitter({ name }));
  for (const other of others) make.profile(other);

  /** Sets the phones to the marketplace's time. */
  const setPhoneClocks = () => Promise.all(phones.map(({ page }) => page.clock.setSystemTime(clock.now())));
  await setPhoneClocks();
  // The apps aren't opened again until the last step. Until then, whatever one member does has to
  // reach the other's phone while the app is running.
  for (const phone of phones) await phone.openForPushes();

  /** Both members have the conversation open, and see each other's answer arrive. */
  async function confirmAndAgree() {
    // The two phones have to take turns: the sitter can agree only after the owner's request has
    // arrived.
    await owner.press('Confirm');
    await owner.confirmPopup('Ask sitter to confirm');
    await owner.sees('Confirmation request');
    await sitter.press('Agree to sit');
    await sitter.confirmPopup('Agreeing to sit');
    await sitter.sees('Confirmed dates');
    await owner.sees('Confirmed sitter');
    // The screens could agree with each other and still be wrong, so the marketplace is asked as
    // well.
    expect(theSit().profileId).toBe(profile.id);
  }

  await test.step('the owner publishes dates', async () => {
    await owner.press('Add dates');
    await chooseDates(owner, 3, 6);
    await owner.press('Publish your dates');
    await owner.confirmPopup('It’s a date... nearly');
    await expect(owner.button(firstDates)).toBeVisible();
    await owner.sees('0 applicants');
  });

  await test.step('the sitter finds them by place and filter', async () => {
    await sitter.press('Where would you like to go?');
    await sitter.page.getByRole('textbox').fill('Bath');
    await sitter.press('Bath, United Kingdom');
    // The two sits are the owner's and Bea Holt's, as Ada Moss lives in York. Bea has just a
    // horse, so the filter for dogs and cats leaves one.
    await sitter.sees(/^2 sits in Bath/);
    await sitter.press('Filter');
    await sitter.press('Dogs');
    await sitter.press('Cats');
    await sitter.press('Apply filters');
    await sitter.sees(/^1 sit in Bath/);
    await sitter.sees(firstDates);
  });

  await test.step('the sitter saves the home and applies', async () => {
    await sitter.button('Save to favourites').click();
    await expect(sitter.button('Remove from favourites')).toBeVisible();
    await sitter.press(home.title);
    await sitter.press('View date');
    await sitter.press('Apply to sit');
    await sitter.text('References').hover();
    await sitter.scroll(2000);
    await sitter.button('Continue').click();
    await sitter.fill("Tell them why you're perfect for their sit.", APPLICATION);
    await sitter.press('Continue');
    await sitter.press('Confirm and send');
    await sitter.sees('My application');
  });

  await test.step('the owner is notified of three applicants, and reads the profile of the first', async () => {
    await owner.sees('1 applicant');
    // The first application came through the app, and these two are added in the marketplace. The
    // owner's screen has to go from 1 to 3 without a press.
    for (const other of others) make.application(theSit(), other, { daysAgo: 0 });
    await owner.sees('3 applicants');
    await expect(owner.page.getByTestId('BottomNavigation.unread')).toBeVisible();
    await owner.button('Notifications').click();
    // Three members have applied by now, so the name is needed to find the right notification.
    await owner.button(/^Yay, a new application! .* Sam /).click();
    await owner.sees(APPLICATION);
    await owner.button(/^Sam & Nell/).click();
    await owner.sees('Steady hands, soft voice, pockets full of treats');
    await leave(owner, 'Back');
  });

  await test.step('they exchange a text and a photo', async () => {
    await owner.send(QUESTION);
    await sitter.sees(QUESTION);
    await sitter.sendPhoto();
    for (const phone of phones) await seesPhoto(phone);
  });

  // The last step left both phones in the conversation, which confirmAndAgree relies on.
  await test.step('the owner confirms, the sitter agrees', confirmAndAgree);

  await test.step('the other applicants are told', async () => {
    await leave(owner, 'Back', 'close');
    await owner.sees('Upcoming sitter');
    await owner.button(firstDates).click();
    await owner.press('See this sit');
    await owner.press('Let other applicants know');
    await owner.press('No thanks! Not this time');
    await owner.confirmPopup('Declining other offers');
    await owner.seesNo('No thanks! Not this time');
    await owner.seesNo('Let other applicants know');
    const told = marketplace.notifications.where(({ type }) => type === 'application-declined');
    // The notifications may be made in any order, so their receivers are sorted. The other side
    // isn't, so the test relies on ids that sort, as strings, in the order in which the two
    // sitters were created.
    expect(told.map(({ memberId }) => memberId).sort()).toEqual(others.map(({ id }) => id));
  });

  // Only open dates can be edited. So the owner unconfirms the sitter first, and both confirm again after the change.
  await test.step('the owner changes the dates', async () => {
    await owner.press('Unconfirm sitter');
    await owner.press('Unconfirm without a message');
    await owner.confirmPopup('Unconfirming without a message');
    // The sitter's conversation is still open, and has to lose the confirmed dates without a
    // press.
    await sitter.seesNo('Confirmed dates');
    await owner.sees('Published dates');
    await owner.button(firstDates).click();
    await owner.press('Edit');
    await chooseDates(owner, 3, 7);
    await owner.press('Save changes');
    await owner.confirmPopup('Same sit, different dates');
  });

  await test.step('the sitter accepts', async () => {
    // The question names the old dates, day 3 to 6. The owner's message about the answer, below,
    // names the new ones, day 3 to 7.
    await sitter.sees(
      `You applied for ${firstDates}. The dates of this sit have changed. Are you still available?`,
    );
    await sitter.press("I'm available");
    await sitter.press('CONFIRM');
    await owner.press(`Date changes accepted / ${dates}`);
    await confirmAndAgree();
  });

  await test.step('the guide is shared and read', async () => {
    await sitter.button(/^View sit/).click();
    await sitter.press('Open sit page');
    await sitter.sees('View listing');
    // The sitter is confirmed, but the address stays hidden until the guide is shared.
    await sitter.seesNo('7 Lantern Lane, Bath');

    await owner.button(/^View sit/).click();
    await owner.press('See this sit');
    await owner.press('Share my Welcome Guide');
    await owner.press('Share with sitter');
    await owner.seesNo('Share with sitter');

    // Nothing was pressed on this phone since the address was missing, so it has to appear on the
    // open page.
    await sitter.sees('7 Lantern Lane, Bath');
    await sitter.press('Welcome Guide');
    await sitter.press('Open the Welcome Guide');
    await sitter.sees(/^Welcome to our home!/);
    await sitter.press('Contact');
    await sitter.sees('Olivia');
  });

  await test.step('the clock moves past the sit', async () => {
    // The buttons go from the top scene downwards, and must match the way on which the scenes were
    // opened. If a step above opens one scene more or less, this list changes too.
    await leave(owner, 'close', 'Back', 'Back', 'close');
    await owner.sees('Starts in 3 days');
    await owner.press('Inbox');
    await leave(sitter, 'close', 'Back', 'Back', 'Back');
    await sitter.press('Your Sits');
    await sitter.sees('Upcoming Sit');
    await sitter.press('Inbox');
    // Both phones stay in the inbox while the time moves, so the pages with the past sit are
    // entered after the change.
    for (const phone of phones) await phone.sees(`Sit agreed / ${dates}`);

    // The sit ends on day 7, so on day 8 it is over. The sandbox goes first, because
    // setPhoneClocks reads the time from it.
    sandbox.control.moveClockTo(clock.day(8));
    await setPhoneClocks();
    await owner.press('Dashboard');
    await owner.sees('Past sitters');
    await sitter.press('Your Sits');
    await sitter.sees('Past Sits');
  });

  async function openOwnersPastSit() {
    // The same dates are pressed twice, first on the dashboard and then in the list of previous
    // sitters.
    await owner.button(dates).click();
    await owner.sees('My previous sitters');
    await owner.button(dates).click();
  }

  async function openSittersPastSit() {
    // This button is on 'Your Sits', so that page has to be open already.
    await sitter.press('View all past sits');
    await sitter.button(`Bath, United Kingdom, ${dates}`).click();
  }

  await test.step('the owner writes a review', async () => {
    await openOwnersPastSit();
    await owner.sees('Welcome home, Olivia!');
    await owner.press('Leave a review');
    // Each score has its own page. Two of these fours are looked up in the marketplace later, as
    // organised and petCare.
    for (const score of ['Organised', 'Reliable', 'Self-sufficient', 'Clean & tidy', 'Happy pets']) {
      await owner.rateFour(score);
      await owner.press('Continue');
    }
    await owner.fill('Write your review message here', REVIEW);
    await owner.press('Continue');
    await owner.press('Submit review');
    await owner.press('Submit');
    await owner.sees('Your review of the sitter');
  });

  await test.step('the sitter leaves feedback', async () => {
    await openSittersPastSit();
    await sitter.press('Share feedback');
    await sitter.rateFour('Rating');
    await sitter.press('Continue');
    await sitter.fill(OVER_TO_YOU, FEEDBACK);
    await sitter.press('Continue');
    await sitter.press('Submit feedback');
    await sitter.press('OK');
    await sitter.sees('Feedback from you');
  });

  await test.step('both reply', async () => {
    // Both replies are written before either is sent, because the loop below sends them with the
    // same presses on both phones.
    await sitter.press('Review of you');
    await sitter.sees(REVIEW);
    await sitter.press('Respond to review');
    await sitter.fill(OVER_TO_YOU, REVIEW_REPLY);
    await owner.press('Feedback for you');
    await owner.sees(FEEDBACK);
    await owner.press('Respond to feedback');
    await owner.fill('Write your feedback reply message here', FEEDBACK_REPLY);
    for (const phone of phones) {
      await phone.press('Send');
      await phone.confirmPopup('Ready to publish your response?');
      await phone.seesNo('Send');
      await leave(phone, 'close');
    }
    // Compares just the fields named here, and so proves that the words and scores of both members
    // were stored with the right opinion.
    expect(theSit()).toMatchObject({
      review: { description: REVIEW, reply: REVIEW_REPLY, organised: 4, petCare: 4 },
      feedback: { description: FEEDBACK, reply: FEEDBACK_REPLY, recommended: 4 },
    });
  });

  /** Starts on the page of the past sit, and checks the reviews, the conversation and its photo. */
  async function lookBack(phone: Phone, review: string, feedback: string) {
    for (const [opinion, words, reply] of [
      [review, REVIEW, REVIEW_REPLY],
      [feedback, FEEDBACK, FEEDBACK_REPLY],
    ]) {
      await phone.press(opinion);
      await phone.sees(words);
      await phone.sees(reply);
      await leave(phone, 'close');
    }
    // Closes the page of the past sit and the list before it, because the inbox is reached from
    // the tabs underneath.
    await leave(phone, 'Back', 'close');

    await phone.press('Inbox');
    await phone.press(`Sit agreed / ${dates}`);
    await expect(phone.button(/^View sit/)).toBeVisible();
    await seesPhoto(phone);
    for (const text of [APPLICATION, QUESTION]) await expect(phone.text(text)).toBeVisible();
    await leave(phone, 'Back');
    // The mark for unread messages was there when the applications came in. By now both members
    // have read everything, so it must be gone.
    await expect(phone.page.getByTestId('BottomNavigation.unread')).toHaveCount(0);
  }

  async function bothLookBack() {
    await lookBack(owner, 'Your review of the sitter', 'Feedback for you');
    await lookBack(sitter, 'Review of you', 'Feedback from you');
    await sitter.press('Favourites');
    await sitter.sees(home.title);
  }

  // Needs the page of the past sit on both phones, where the replies have left them.
  await test.step('both phones show the reviews, the conversation and the photo', bothLookBack);

  await test.step('after a restart of both phones everything is as it was', async () => {
    // A restart closes the open scenes, so both phones have to find their way to the past sit
    // again before they look back.
    for (const phone of phones) await phone.open();
    await openOwnersPastSit();
    await sitter.press('Your Sits');
    await openSittersPastSit();
    await bothLookBack();
  });
});
