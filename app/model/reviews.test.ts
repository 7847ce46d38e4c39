/*
 * Checks how ratings become a score and how references and past sits become header content. The
 * sit tests share one record, which is read from the owner's side or, by default, from the
 * sitter's.
 */
import { AppConfig } from '../config/AppConfig';
import { assignmentToHeaderProps, referenceToHeaderProps, reviewScore } from './reviews';

test('a criterion that was skipped does not lower the score', () => {
  // The 0 is left out of both the sum and the divisor: 18 / 4 = 4.5, whereas counting it would
  // give 18 / 5 = 3.6.
  expect(reviewScore({ organised: 5, reliable: 5, selfSufficient: 4, tidy: 4, petCare: 0 })).toBe(4.5);
  expect([reviewScore(undefined), reviewScore({ tidy: 0 })]).toEqual([0, 0]);
});

test('the subheading of a reference is its type', () => {
  expect(referenceToHeaderProps({ type: 'landlord' }).subheading).toBe('Landlord reference');
});

const sit = {
  id: '1',
  profileId: '5',
  profileName: 'Anna',
  profileLocation: { name: 'Lyon' },
  sitterIsActive: true,
  listingId: '7',
  ownerName: 'Olive',
  ownerIsActive: true,
  review: { tidy: 5 },
};

test('a past sit links to the other member', () => {
  expect(assignmentToHeaderProps({ assignment: sit, fromOwnerPerspective: true })).toMatchObject({
    name: 'Anna',
    subheading: 'Lyon',
    isClickable: true,
    sceneToNavigateTo: 'OwnerSitterProfile',
    navigationParams: { id: '5' },
    scores: { tidy: 5 },
  });
  expect(assignmentToHeaderProps({ assignment: sit })).toMatchObject({
    name: 'Olive',
    sceneToNavigateTo: 'SitterOwnerListing',
    navigationParams: { id: '7' },
  });
});

test('a former member has neither a name nor a link', () => {
  // Both members still count as active here, so it is the redaction alone that removes the link.
  const left = { ...sit, sitterIsRedacted: true, ownerIsRedacted: true };
  const sitter = assignmentToHeaderProps({ assignment: left, fromOwnerPerspective: true });
  expect(sitter).toMatchObject({
    name: 'Former member',
    subheading: 'sat for me during',
    isClickable: false,
  });
  // The key must be absent, not just undefined.
  expect(sitter).not.toHaveProperty('sceneToNavigateTo');
  const isNarrow = jest.replaceProperty(AppConfig, 'isNarrow', true);
  expect(assignmentToHeaderProps({ assignment: left }).name).toBe('Former member');
  isNarrow.replaceValue(false);
  // The longer name needs both a review, which `sit` has, and a screen that isn't narrow.
  expect(assignmentToHeaderProps({ assignment: left }).name).toBe('Review by former member');
  isNarrow.restore();
});
