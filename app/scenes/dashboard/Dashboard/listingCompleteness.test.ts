/*
 * Checks the rating of a listing at its boundaries: one character or photo short of a minimum,
 * exactly on it, and before or after submission. Cases that need an otherwise acceptable listing
 * start from `ready` and override a few fields, so that a different status comes from the override
 * alone.
 */
import type { OwnerListing, Pet } from '../../../model/records/listings';
import {
  getAboutStatus,
  getHomeStatus,
  getListingIsEmpty,
  getListingStatus,
  getLocationStatus,
  getPetsStatus,
} from './listingCompleteness';

const text = (length: number) => 'x'.repeat(length);
const photos = (count: number) => Array.from({ length: count }, () => ({ publicId: 'photo' }));
/**
 * Null stands for an unanswered question and false for the answer "no", so one helper builds both
 * a blank and a fully answered listing.
 */
const answers = (answer: unknown) =>
  ({
    wifiAvailable: answer,
    carRequired: answer,
    carIncluded: answer,
    homeType: answer,
    disabledAccess: answer,
    familyFriendly: answer,
  }) as Partial<OwnerListing>;

const untouched = answers(null);
const dog: Pet = { id: '1', animalId: 2, name: 'Rex', photos: photos(2) };
/**
 * Sits exactly on the minimums and has no profile photo. Its about section is therefore
 * 'isIncomplete', which still lets the whole listing pass as ready.
 */
const ready = {
  ...answers(false),
  title: 'Cottage',
  introduction: text(50),
  features: text(50),
  responsibilities: text(50),
  photos: photos(5),
  pets: [dog],
};

test.each([
  [{ ownerAvatarPhoto: {} }, 'isEmpty'],
  [{ introduction: text(49) }, 'isMissingRequired'],
  [{ introduction: text(50) }, 'isIncomplete'],
  [{ introduction: text(50), user: { profilePhoto: {} } }, 'isCompleted'],
])('about: %j is %s', (listing, status) => expect(getAboutStatus(listing)).toBe(status));

test.each([
  [{ localAttractions: ['beach'] }, null, 'isMissingRequired'],
  [{ location: { name: 'York' } }, { city: 'York' }, 'isIncomplete'],
  [{ location: { name: 'York' }, localAttractions: ['city'] }, { city: 'York' }, 'isCompleted'],
])('location: %j at %j is %s', (listing, address, status) =>
  expect(getLocationStatus(listing, address)).toBe(status),
);

test.each([
  [{ photos: photos(4) }, 'isMissingRequired'],
  [{ photos: photos(4), inReview: true }, 'isIncomplete'],
  [untouched, 'isIncomplete'],
  [{}, 'isCompleted'],
])('home: %# is %s', (change, status) => expect(getHomeStatus({ ...ready, ...change })).toBe(status));

// A pet without a kind is held to the full rules. A kind that arrives as the string '6' is parsed
// to a number before it is looked up among the group kinds.
test('only pets that are not kept in groups need a name and two photos', () => {
  expect(getPetsStatus([{ ...dog, photos: photos(1) }])).toBe('isMissingRequired');
  expect(getPetsStatus([{ id: '2' }])).toBe('isMissingRequired');
  expect(getPetsStatus([dog, { id: '2', animalId: '6' as unknown as number }])).toBe('isCompleted');
});

test('a listing is empty until any of its fields is filled', () => {
  expect(getListingIsEmpty(untouched, [], null)).toBe(true);
  expect(getListingIsEmpty({ ...untouched, carRequired: false }, [], null)).toBe(false);
  expect(getListingIsEmpty(untouched, [{}], null)).toBe(false);
  expect(getListingIsEmpty(untouched, [], { city: 'York' })).toBe(false);
});

// Approval and review are decided before the sections are looked at, so the first two listings
// need no content.
test.each([
  [{ isApproved: true }, [], 'isReviewedNoDates'],
  [{ inReview: true }, [{}], 'isInReviewWithDates'],
  [{ ...ready, pets: [] }, [{}], 'isMissingRequired'],
  [ready, [], 'isMissingDates'],
  [ready, [{}], 'isUnpublished'],
])('the status of the whole listing, case %#', (listing, dates, status) =>
  expect(getListingStatus(listing, dates)).toBe(status),
);
