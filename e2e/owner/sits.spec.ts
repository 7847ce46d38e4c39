import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';
import type { Sandbox } from '../../sandbox/start';
import { expect, type Phone, test } from '../phone';

test.use({ world: 'quiet', member: 'owner@example.com' });

/** The owner's home, which has no dates yet, and helpers for these journeys. Days count from today. */
function homeOf({ control }: Sandbox) {
  const { marketplace, make, clock } = control;
  const owner = control.member('owner');
  const [home] = marketplace.listingsOf(owner.id);
  const date = (day: number, pattern: string) => format(parseISO(clock.day(day)), pattern);
  function sitter(name: string) {
    const member = make.sitter({ name: `${name} Reed` });
    make.profile(member);
    return member;
  }
  /** The name of the dashboard's button for these dates. */
  const card = (from: number, to: number) =>
    new RegExp(`^${date(from, 'dd MMM')}.* - ${date(to, 'dd MMM yyyy')}$`);
  return { make, home, sitter, card, date };
}

async function agree(phone: Phone, question: string, toast: string) {
  await phone.confirmPopup(question);
  await phone.sees(toast);
}

test('an owner publishes dates, changes them and deletes them', async ({ phone, sandbox }) => {
  const { card, date } = homeOf(sandbox);
  async function choose(...days: number[]) {
    await phone.button(/^From/).click();
    for (const day of days) await phone.day(day).click();
    await phone.press('Confirm dates');
  }

  await phone.open();
  await phone.press('Add dates');
  await choose(3, 5);
  await phone.press('Publish your dates');
  await agree(phone, 'It’s a date... nearly', 'New dates published');
  await phone.seesNo('Going away?');

  await phone.button(card(3, 5)).click();
  await phone.press('Edit');
  await choose(3, 7);
  await phone.press('Save changes');
  await agree(phone, 'Same sit, different dates', 'Dates saved');
  await phone.seesNo('Adjust your dates');
  await phone.sees('0 applicants');
  await phone.sees(date(7, 'dd'));

  await phone.press('Edit');
  await phone.press('Delete dates');
  await agree(phone, 'No longer need a sitter?', 'Dates deleted');
  await phone.sees('Add dates');
  await expect(phone.page.getByRole('button', { name: card(3, 7) })).toHaveCount(0);
});

test.describe('on Android', () => {
  test.use({ os: 'android' });

  test('an owner goes through the applicants, and pauses dates', async ({ phone, sandbox }) => {
    const { make, home, sitter, card } = homeOf(sandbox);
    const open = make.sit(home, { from: 5, to: 9 });
    const twice = sitter('Ivy');
    make.application(open, twice, { daysAgo: 9, history: ['application-cancelled'] });
    make.application(open, twice, { daysAgo: 3 });
    make.application(open, sitter('Joe'), { daysAgo: 1 });
    make.application(open, sitter('Kim'), { message: null });
    const full = make.sit(home, { from: 20, to: 25, isReviewing: true });
    for (const name of ['Lea', 'Max', 'Ned', 'Ola', 'Pia']) make.application(full, sitter(name));
    const names = phone.page.getByText(/^(Ivy|Joe|Kim)$/).filter({ visible: true });

    await phone.open();
    await phone.button(card(5, 9)).click();
    await expect(names).toHaveText(['Kim', 'Joe', 'Ivy']);
    await phone.text('Joe').click({ delay: 900 });
    await phone.sees('No longer need this message?');
    await phone.press('OK');
    await expect(names).toHaveText(['Kim', 'Ivy']);
    await phone.press('Pause applications');
    await phone.sees('Date paused');
    await phone.sees('Unpause applications');
    await phone.page.goBack();

    const NOTICE = 'It’s time to choose your sitter!';
    const BAND = "Please decline the sitters who aren't right for you before reopening applications";
    await phone.button(card(20, 25)).click();
    await phone.sees(NOTICE);
    await phone.press('OK');
    await phone.sees(BAND);
    await phone.seesNo('Unpause applications');
    await expect
      .poll(() => phone.page.evaluate(() => JSON.stringify({ ...localStorage })))
      .toMatch(new RegExp(`popUpSeenInAssignments\\W+${full.id}`));
    await phone.open();
    await phone.button(card(20, 25)).click();
    await phone.sees(BAND);
    await phone.seesNo(NOTICE);
  });
});

test('an owner follows sits from the confirmation to the review', async ({ phone, sandbox }) => {
  const { make, home, sitter, card } = homeOf(sandbox);
  make.application(make.sit(home, { from: 20, to: 25, sitter: sitter('Ivy') }), sitter('Joe'));
  make.sit(home, { from: -3, to: 6, sitter: sitter('Kim') });
  make.sit(home, { from: -20, to: -15, sitter: sitter('Lea') });
  make.sit(home, { from: -40, to: -35, sitter: sitter('Max') });
  const back = () => phone.button('Back').click();

  await phone.open();
  await phone.button(card(20, 25)).click();
  await phone.sees('Congratulations! Your sitter is confirmed');
  await phone.press('See this sit');
  await phone.press('Let other applicants know');
  await phone.press('No thanks! Not this time');
  await agree(phone, 'Declining other offers', 'Unsuccessful sitters notified');
  await phone.seesNo('Let other applicants know');
  await phone.press('Chat to Ivy');
  await phone.sees('Confirmed sitter');
  await phone.seesNo(/declined/i);
  await back();
  await phone.sees('Chat to Ivy');
  await back();

  await phone.button(card(-3, 6)).click();
  await phone.press('See this sit');
  await expect(phone.page.getByLabel('6 days left', { exact: true })).toBeVisible();
  await phone.seesNo('Unconfirm sitter');
  await back();

  await phone.press('View all past sitters');
  await phone.sees('My previous sitters');
  await phone.button(card(-20, -15)).click();
  await phone.sees(/^Welcome home, \w+!$/);
  await phone.button('close').click();
  await back();
  await phone.sees('Don’t forget to ask for feedback!');
  await phone.press('Request feedback');
  await phone.sees('Feedback request has been sent');
  await phone.sees('My previous sitters');
  await phone.button('close').click();

  await phone.button(card(20, 25)).click();
  await phone.press('Unconfirm sitter');
  await phone.press('Unconfirm without a message');
  await agree(phone, 'Unconfirming without a message', 'Sit unconfirmed');
  await phone.seesNo('Chat to Ivy');
  await phone.button(card(20, 25)).click();
  await phone.sees('Pause applications');
});
