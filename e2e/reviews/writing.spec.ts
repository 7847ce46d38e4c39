import { expect, type Phone, test } from '../phone';
import { seedSession } from '../session';

const WORDS = 'A happy week for all of us.';
const OVER_TO_YOU = 'Over to you! Type your message here...';
const errorReply = (path: string) =>
  ({ path, effect: 'refuse', status: 400, body: { description: ['Not now.'] }, times: 1 }) as const;

test.describe('An owner', () => {
  test.use({ member: 'owner@example.com' });

  test('writes the review that a sitter asked for, and can send it again after an error', async ({
    phone,
    sandbox,
  }) => {
    async function score() {
      await phone.press('Leave a review');
      await phone.sees('How organised were Sam & Nell?');
      for (const step of ['Organised', 'Reliable', 'Self-sufficient', 'Clean & tidy']) {
        await phone.seesNo('Continue');
        await phone.rateFour(step);
        await phone.press('Continue');
      }
      await phone.press('Skip');
    }
    async function submit() {
      await phone.press('Submit review');
      await phone.sees('Ready to publish your review?');
      await phone.press('Submit');
    }
    const others = sandbox.control.marketplace.sits.where(
      (sit) =>
        sit.profileId !== undefined && sit.endDate < sandbox.control.clock.today() && !sit.reviewRequest,
    );
    // Leaves only the sit for which the sitter has asked for a review.
    for (const sit of others) if (!sit.review) sandbox.control.make.review(sit);

    await phone.open();
    await phone.press('Me');
    await phone.press('Reviews');
    await phone.sees('REQUEST');
    await phone.sees('Would you write a few words about our stay?');

    await score();
    await phone.press('Continue');
    await phone.sees('Message can not be empty');
    await phone.fill('Write your review message here', WORDS);
    await phone.press('Continue');
    await phone.sees('Submit review');
    await phone.sees('Clean & tidy');
    await phone.seesNo('Happy pets');
    sandbox.control.fail(errorReply('/api/v3/*/review/'));
    await submit();
    await phone.sees(/Not now/);
    await phone.sees(WORDS);

    await submit();
    await phone.sees('Thank you for your review');
    await phone.seesNo('Submit review');
    await phone.sees(WORDS);
    await phone.seesNo('REQUEST');
  });
});

test.describe('A sitter', () => {
  test.use({ os: 'android', world: 'quiet' });

  test.beforeEach(async ({ phone, sandbox }) => {
    const { make } = sandbox.control;
    const sitter = make.sitter({ name: 'Gus Reed' });
    make.profile(sitter, { references: [] });
    const [reviewed, asking] = ['Ada Moss', 'Bea Holt', 'Cy Dunn'].map((name, index) =>
      make.sit(make.listing(make.owner({ name })), { from: -20 * index - 10, to: -20 * index - 5, sitter }),
    );
    make.review(reviewed);
    make.feedback(reviewed);
    asking.feedbackRequest = make.request('How did you like it here?');
    await seedSession(phone.page, sandbox, 'gus.reed@example.com');
    await phone.open();
    await phone.press('Me');
  });

  const press = ({ page }: Phone, name: string, place: number) =>
    page.getByRole('button', { name, exact: true }).nth(place).click();

  test('leaves feedback, which counts as sent only when it has arrived', async ({ phone, sandbox }) => {
    async function send() {
      await press(phone, 'Leave feedback', 0);
      await phone.rateFour('Rating');
      await phone.press('Continue');
      await phone.fill(OVER_TO_YOU, WORDS);
      await phone.press('Continue');
      await phone.press('Submit feedback');
      await phone.press('OK');
      await phone.seesNo('Submit feedback');
    }
    await phone.press('Feedback');
    await phone.sees('Ada');
    await phone.seesNo('REQUEST');
    await phone.swipe('Feedback');
    await expect(phone.text('REQUEST').locator('..')).toHaveCSS('opacity', '1');
    await phone.sees('How did you like it here?');

    sandbox.control.fail(errorReply('/api/v3/*/feedback/'));
    await send();
    await phone.sees(/Not now/);
    await phone.seesNo('Feedback sent');

    await send();
    await phone.sees('Feedback sent');
    await phone.sees(WORDS);
    await phone.seesNo('REQUEST');
  });

  test('answers a review, and asks two owners for theirs', async ({ phone, sandbox }) => {
    await phone.press('Reviews');
    await phone.press('Respond to review');
    await phone.fill(OVER_TO_YOU, WORDS);
    sandbox.control.fail(errorReply('/api/v3/*/review/'));
    await phone.press('Send');
    await phone.press('OK');
    await phone.sees(/Not now/);
    await expect(phone.page.getByRole('textbox')).toHaveValue(WORDS);

    await phone.press('Send');
    await phone.press('OK');
    await phone.sees('Review reply has been sent');
    await phone.seesNo('Send');
    await expect(phone.text(WORDS)).toBeVisible();

    const requested = phone.page.getByRole('group').getByText('Review requested');
    for (const count of [1, 2]) {
      await phone.swipe('Reviews & references');
      await press(phone, 'Request a review', 0);
      await phone.page.getByRole('dialog').getByText('Request a review', { exact: true }).click();
      await expect(requested).toHaveCount(count);
      await expect(phone.page.getByRole('dialog')).toHaveCount(0);
    }
  });
});
