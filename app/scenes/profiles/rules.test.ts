/*
 * Checks the pure rules behind the profile pages without rendering anything: share links, ratings,
 * verification labels, occupations and the sections of a pet. Most cases are tables of input and
 * expected result.
 */
import { trackTap } from '../../actions/everyday';
import { AppConfig } from '../../config/AppConfig';
import { petSections } from './pet/petSections';
import { occupationText, ratingOf, verificationLabel } from './profile/profileFacts';
import { getCompleteURL, shareActions } from './shareLinks';

const site = AppConfig.environment.siteUrl;
const bath = { name: 'Bath', admin1Name: 'England', countrySlug: 'uk', admin1Slug: 'england', slug: 'bath' };

test('a share is tracked, and then offers the link to the public page with its tracking parameters', () => {
  // The order matters to the caller: the tap is tracked first, the share itself comes second.
  const [tap, share] = shareActions('listing', { id: '7', location: bath });
  const section = 'house-and-pet-sitting-assignments';
  expect(tap).toEqual(trackTap('Listing Share Icon'));
  expect(share.data).toEqual({
    url: `${site}/${section}/uk/england/bath/l/7/?utm_source=app-native-share&utm_medium=${section}&utm_campaign=${section}`,
    subject: 'Check out this house sit!',
    message: 'Check out this sit in Bath, England on Kindlewick',
    analyticsType: 'Shared Listing',
    analyticsExtraProperties: { listingId: '7' },
  });
  // Without a region the place is just 'Bath', and the id is reported as a `profileId` instead of
  // a `listingId`.
  expect(shareActions('ownProfile', { id: '3', location: { name: 'Bath' } })[1].data).toMatchObject({
    message: 'Check out my house sitter profile in Bath on Kindlewick',
    analyticsExtraProperties: { profileId: '3' },
  });
});

test('each value is encoded as one path segment of a link', () => {
  // The slash and question mark are escaped so that they cannot start a new segment or a query.
  // '..' would survive encoding and climb up a level, so it becomes empty, as does the missing
  // `three`.
  expect(getCompleteURL('a/:one/:two/:three', { one: 'x/y?z', two: '..' })).toBe(`${site}/a/x%2Fy%3Fz//`);
});

// Scores are not mixed: 4 is the reviews' own average, although the count is 2 + 1 = 3. An average
// of 0 counts as no score.
test.each([
  [
    { reviewsCount: 2, reviewsAverageScore: 4, referencesCount: 1, referencesAverageScore: 5 },
    { icon: 'review', score: 4, count: 3 },
  ],
  [
    { referencesCount: 2, referencesAverageScore: 5 },
    { icon: 'reference', score: 5, count: 2 },
  ],
  [{ reviewsCount: 3, reviewsAverageScore: 0 }, null],
])('%j is rated %j', (profile, rating) => expect(ratingOf(profile)).toEqual(rating));

// The background check wins over the ID check whatever the order of the fields. A verified email
// earns no label.
test.each([
  [{ hasVerifiedIdCheck: true, hasVerifiedCriminalBackgroundCheck: true }, 'Background checked'],
  [{ hasVerifiedIdCheck: true }, 'ID verified'],
  [{ hasVerifiedEmail: true }, undefined],
])('%j is labelled %s', (completedVerifications, label) =>
  expect(verificationLabel({ completedVerifications })).toBe(label),
);

// In the third row the partner's first name is empty, so the two are not treated as a couple and
// 'Baker' is left out.
test.each([
  ['Vet', { firstName: 'Ben', occupation: 'Baker' }, 'Vet and Baker'],
  ['Vet', { firstName: 'Ben' }, 'Vet'],
  ['Vet', { firstName: '', occupation: 'Baker' }, 'Vet'],
  ['', { firstName: 'Ben', occupation: 'Baker' }, 'Baker'],
])('the occupation "%s" beside the partner %j reads %s', (occupation, partner, text) =>
  expect(occupationText({ occupation, partner })).toBe(text),
);

test('a pet has only sections with content, and only its general information is shortened', () => {
  const long = 'x'.repeat(20_000);
  // The empty house rules must disappear, while 'calm' keeps its section with a title and no
  // paragraphs. The health text is as long as the general one but stays at 20,000.
  const sections = petSections({
    id: '1',
    generalInformation: long,
    healthInformation: long,
    houseRules: '',
    toiletAndGrooming: 'Brush',
    personality: ['calm'],
  });
  expect(sections.map(({ title, paragraphs }) => [title, ...paragraphs.map(({ length }) => length)])).toEqual(
    [
      ['You should know...', 11184],
      ['My health & conditions', 20_000],
      ['A bit about me'],
      ['About my grooming', 5],
    ],
  );
});
