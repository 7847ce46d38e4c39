/*
 * Checks the sentence that `describeError` gives for well-formed, unknown and malformed error
 * replies.
 */
import { describeError } from './errorReplies';

const general = (reason: string) => `There was an error with your request: ${reason}`;

// Order matters in the date case: `Wrong.` has no text of its own, so the search goes on to the
// code under `startDate`. Replies without a list of messages fall back to the status, hence
// `general('400')`.
test.each([
  [{ email: ['Taken.', 'Really.'], phone: ['Wrong.'] }, general('email: Taken.')],
  [{ nonFieldErrors: ['Not found.'] }, general('Not found.')],
  [{ phone: ['This field may not be null.'] }, 'Please enter a valid phone number'],
  [
    { email: ['apiErrorAuthAccountAlreadyCreatedEmail'] },
    'You’ve already created an account using your email address. Try logging in.',
  ],
  [{ email: ['INVALID_EMAIL'] }, 'Please enter valid email address'],
  [
    { endDate: ['Wrong.'], startDate: ['Wrong.', 'apiErrorStartDateCannotBePastOrToady'] },
    'The start date cannot be set as today or in the past',
  ],
  [{ email: ['apiErrorNobodyHasWordsFor'] }, general('400')],
  [{ email: 'Taken.' }, general('400')],
  [{ email: [] }, general('400')],
  [[['Taken.']], general('400')],
  ['<h1>Bad Gateway</h1>', general('400')],
  [null, general('400')],
])('the error reply %j is shown as: %s', (data, sentence) => {
  expect(describeError({ data, statusCode: 400 })).toBe(sentence);
});
