/*
 * Checks the texts and pictures that the dashboard's cards derive from their records, without
 * rendering a card. The cases sit on both sides of the limits at which a countdown changes its
 * unit or a caption its wording. Dates are counted from today, so the expectations hold on
 * whatever day the tests run.
 */
import { addDays } from 'date-fns/addDays';
import { today, toISODate } from '../../../model/dates';
import { images } from '../../../texts/assets';
import { countdown } from './countdown';
import { applicantsCaption, getAvatarPhotosStack, kindOfDates } from './openDates';

// Days are used up to 60, weeks up to 120 and months beyond that. 61 / 7 = 8.7 rounds to 9 weeks,
// 120 / 7 = 17.1 to 17 weeks, and 135 / 30 = 4.5 rounds up to 5 months. A day that has passed
// gives an empty text.
test.each([
  ['sitter', 'current', 0, 'Ends today'],
  ['sitter', 'current', 1, 'Ends in 1 day'],
  ['sitter', 'current', 60, 'Ends in 60 days'],
  ['sitter', 'current', 61, '9 weeks left'],
  ['sitter', 'current', 120, '17 weeks left'],
  ['sitter', 'current', 135, '5 months left'],
  ['sitter', 'current', -1, ''],
  ['owner', 'current', 0, 'no days left'],
  ['owner', 'upcoming', 61, 'Starts in 9 weeks'],
  ['owner', 'upcoming', 121, 'Starts in 4 months'],
] as const)('the %s’s %s sit, %d days away: "%s"', (side, phase, days, text) => {
  // A current sit counts down to its end and an upcoming one to its start, so just the date that
  // matters is supplied.
  const day = toISODate(addDays(today(), days));
  expect(countdown(side, phase, phase === 'current' ? { endDate: day } : { startDate: day })).toBe(text);
});

// The number of applicants is shown until `isReviewing` is set. From then on, the limit of 5
// decides between the two labels.
test.each([
  [{}, '0 applicants'],
  [{ pendingApplicationsCount: 1 }, '1 applicant'],
  [{ pendingApplicationsCount: 4, isReviewing: true }, 'Paused'],
  [{ pendingApplicationsCount: 5, isReviewing: true }, 'Choose a sitter'],
])('open dates with %j read "%s"', (sit, caption) =>
  expect(applicantsCaption({ id: '1', ...sit })).toBe(caption),
);

test('at most five applicants are pictured, with a placeholder for those without a photo', () => {
  const stack = (pendingApplicationsCount?: number) =>
    getAvatarPhotosStack({ id: '1', pendingApplicationsCount, applicantAvatarPhotoIds: ['a', 'b'] });
  // The third applicant has no photo id and gets the placeholder. Seven are cut to five, and an
  // unknown count pictures nobody, even though ids are present.
  expect(stack(3)).toEqual([{ publicId: 'a' }, { publicId: 'b' }, images.placeholderProfile]);
  expect(stack(7)).toHaveLength(5);
  expect(stack()).toEqual([]);
});

test('dates are pending until their own listing is published', () => {
  const listings = [{ id: '1', publishedDate: '2024-01-01' }, { id: '2' }];
  // Listing 2 has no published date, which outweighs the private dates. Listing 3 isn't in the
  // list, so it doesn't count as unpublished.
  const kinds = ['1', '2', '3'].map((listingId) =>
    kindOfDates({ id: '9', listingId, isPrivate: true }, listings),
  );
  expect(kinds).toEqual(['invites', 'pending', 'invites']);
});
