/*
 * Checks the normalisers from payload to stored record: listings, sits, applications, profiles,
 * conversations and welcome guides. The tests feed in small payloads that lack most fields or use
 * the server's other names, and compare mainly the fields that matter with toMatchObject, so extra
 * fields don't fail them. Where a key must be missing altogether, they use not.toHaveProperty.
 * Dates are counted from today, because the phase of a sit and the activity of a member depend on
 * the current day.
 */
import { addDays } from 'date-fns/addDays';
import { today, toISODate } from '../dates';
import type { ServerListing } from '../records/payloads';
import { getApplication, getAssignment } from './assignments';
import { getListing } from './listings';
import { getContact, getOwner, getSitter } from './members';
import { getArchiveMessage, getMessage } from './messages';
import { getProfile, updateProfileFromPartialResponse } from './profiles';
import { getPlacesOfInterest, getWelcomeGuide } from './welcomeGuide';

/**
 * An ISO date that many days from today; negative offsets lie in the past.
 */
const day = (offset: number) => toISODate(addDays(today(), offset));
/**
 * Stays undefined for an absent list, so that a missing list and an empty one can be told apart.
 */
const ids = (records: readonly { id?: string }[] | undefined) => records?.map(({ id }) => id);

test('absent records stay absent', () => {
  expect([getListing(undefined), getAssignment(null), getProfile(undefined), getWelcomeGuide(null)]).toEqual([
    undefined,
    null,
    undefined,
    null,
  ]);
  // These two aren't built with `normaliser`: undefined becomes null here instead of staying
  // undefined.
  expect([getOwner(undefined), getSitter(null)]).toEqual([null, null]);
});

// With no data a member counts as active. An expiry date of today is still active and yesterday's
// is not, while an explicit false wins over a date 300 days ahead.
test.each([
  [{}, true],
  [{ expiryDate: day(0) }, true],
  [{ expiryDate: day(-1) }, false],
  [{ expiryDate: day(300), isActive: false }, false],
])('another member with %j is active: %p', (user, isActive) => {
  expect(getOwner(user)?.ownerIsActive).toBe(isActive);
  // isExpired stays false even for the row that expired yesterday, because it isn't derived from
  // the date.
  expect(getContact(user)).toMatchObject({ contactIsActive: isActive, contactIsExpired: false });
});

describe('a listing', () => {
  // The owner has two different ids here, '8' and '9', which shows that the user's wins. The
  // photos garden and p1 each occur twice, and mog has neither a name nor photos.
  const payload: ServerListing = {
    id: '1',
    ownerId: '8',
    user: { id: '9', firstName: 'Olive' },
    homeType: 'house',
    wifiAvailable: 'high speed',
    familyFriendly: true,
    localAttractions: ['countryside', 'beach'],
    carIncluded: true,
    photos: [{ id: 'home' }, { id: 'garden' }],
    pets: [
      { id: 'rex', name: 'Rex', animal: { name: 'Dog' }, photos: [{ id: 'p1' }, { id: 'garden' }] },
      { id: 'mog', animalSlug: 'cat' },
      { id: 'bo', name: 'Bo', animal: { name: 'Dog' }, photos: [{ id: 'p1' }] },
    ],
  };

  test('uses the keys of the app for its home, its surroundings and its pets', () => {
    expect(getListing(payload)).toMatchObject({
      ownerId: '9',
      ownerName: 'Olive',
      wifiAvailable: 'highSpeed',
      localAttractions: ['countrySide', 'beach'],
      amenities: ['house', 'highSpeed', 'familyFriendly', 'countrySide', 'beach', 'carIncluded'],
      animals: [
        { slug: 'dog', count: 2 },
        { slug: 'cat', count: 1 },
      ],
      pets: [
        { name: 'Rex', type: 'dog' },
        { name: 'cat', type: 'cat', photos: [] },
        { name: 'Bo', type: 'dog' },
      ],
      mainPhoto: { id: 'home' },
    });
    // "none" remains as the value of wifiAvailable but isn't an amenity, and attractions that
    // aren't a list become an empty one.
    expect(getListing({ id: '1', wifiAvailable: 'none', localAttractions: 3 })).toMatchObject({
      wifiAvailable: 'none',
      localAttractions: [],
      amenities: [],
    });
  });

  test('lists the photos of the pets after its own, each once, and never has one of them as its main photo', () => {
    expect(ids(getListing(payload).photos)).toEqual(['home', 'garden', 'p1']);
    // With no photos of its own, the listing still shows those of its pets, in the order p1,
    // garden, but has no main photo.
    const { photos, mainPhoto } = getListing({ ...payload, photos: [] });
    expect([ids(photos), mainPhoto]).toEqual([['p1', 'garden'], undefined]);
  });

  test('does not change when the same payload is merged over it again', () => {
    const listing = getListing(payload);
    // The payload's raw values lie over the stored ones, so its two own photos replace the joined
    // three and p1 is added again just once.
    expect(getListing({ ...listing, ...payload })).toEqual(listing);
  });

  test('sorts its sits by phase, the current one among the upcoming', () => {
    // The sits set the limits of each phase: "now" ends today and still counts as current, while
    // "over" ended yesterday. "missed" began yesterday without being confirmed and is in none of
    // the lists.
    const listing = getListing({
      id: '1',
      location: { name: 'Lyon' },
      assignments: [
        { id: 'now', startDate: day(-3), endDate: day(0), confirmed: true },
        { id: 'paused', startDate: day(0), reviewing: true },
        { id: 'open', startDate: day(5) },
        { id: 'missed', startDate: day(-1) },
        { id: 'over', startDate: day(-9), endDate: day(-1), isConfirmed: true },
      ],
    });
    // A sit under review that starts today is open but, as the next line shows, not published.
    expect(ids(listing.openAssignments)).toEqual(['paused', 'open']);
    expect(ids(listing.publishedAssignment)).toEqual(['open']);
    expect(ids(listing.upcomingAssignments)).toEqual(['now']);
    // The sit in the payload names neither its listing nor a location; both come from the listing
    // that is passed along with it.
    expect(listing.pastAssignments).toMatchObject([
      { id: 'over', listingId: '1', listingLocation: { name: 'Lyon' } },
    ]);
    // Without any sits one list is empty and the other undefined.
    expect(getListing({ id: '2' })).toMatchObject({ openAssignments: [], publishedAssignment: undefined });
  });
});

describe('a sit', () => {
  const profile = { id: '5', user: { id: '6', firstName: 'Anna' }, partner: { firstName: 'Ben' } };

  test('accepts the other names that the server has for its fields', () => {
    // The count of 0 gives way to the 5 under the other name, since zero is falsy. The profileId
    // alone is enough to make the sit confirmed.
    const sit = {
      id: '1',
      reviewing: true,
      profileId: '5',
      applicationsCount: 0,
      numberOfApplicants: 5,
      applicantsNewMessagesCount: 3,
    };
    const stored = getAssignment(sit);
    expect(stored).toMatchObject({
      isReviewing: true,
      isConfirmed: true,
      applicationsCount: 5,
      newMessagesCount: 3,
    });
    // The id is stored only from an embedded profile that has its user, not from the sit's own
    // profileId.
    expect(stored).not.toHaveProperty('profileId');
  });

  test('has the fields of its sitter and its home', () => {
    // Has no mainPhoto and no animals, so the first photo and an empty list take their place.
    const embedded = { id: '7', photos: [{ id: 'p1' }] };
    const sit = { id: '1', profile, listing: embedded, recentApplications: [{ id: '95', profile }] };
    expect(getAssignment(sit)).toMatchObject({
      profileId: '5',
      profileName: 'Anna & Ben',
      sitterId: '6',
      listingId: '7',
      listingMainPhoto: { id: 'p1' },
      listingAnimals: [],
      recentApplications: [{ id: '95', profileName: 'Anna & Ben', isShortlisted: false }],
    });
    // A listing passed separately wins over the embedded one with the id '7'.
    expect(getAssignment(sit, { id: '8' }).listingId).toBe('8');
    // A profile without its user is ignored, including its id.
    expect(getAssignment({ id: '1', profile: { id: '5' } })).not.toHaveProperty('profileId');
  });

  test('has neither requests that were not sent yet nor empty opinions', () => {
    const sent = { message: 'Please', sentAt: '2024-01-01T10:00:00Z' };
    // The first is a request without sentAt. The second is an opinion with an id and a request,
    // but its text is empty and its rating is 0, so nothing has been written.
    const [unsent, empty] = [
      { id: '2', message: 'Please' },
      { id: '3', request: { id: '2' }, description: '', tidy: 0 },
    ];
    const requested = { reviewRequest: sent, feedbackRequest: sent };
    expect(getAssignment({ id: '1', ...requested })).toMatchObject(requested);
    // The casts let null and a shape with unknown fields pass the compiler. All three forms must
    // be stored as undefined.
    for (const opinion of [{}, empty as object, null as unknown as object]) {
      const sit = { review: opinion, feedback: opinion, reviewRequest: unsent, feedbackRequest: unsent };
      expect(getAssignment({ id: '1', ...sit })).toMatchObject({
        review: undefined,
        feedback: undefined,
        reviewRequest: undefined,
        feedbackRequest: undefined,
      });
    }
  });

  test('gives an application its dates and its home', () => {
    const dates = { startDate: day(1), endDate: day(2) };
    const application = { id: '2', ...dates, listing: { id: '7', user: { id: '9' } } };
    // Without an embedded sit the application's own dates stand.
    expect(getApplication(application)).toMatchObject(dates);
    // The sit replaces both dates, so the end on day 2 is gone although the sit has none. Its
    // ownerId '4' wins over the listing's '9', and the listingId falls back to the listing's '7'.
    expect(
      getApplication({ ...application, assignment: { id: '1', startDate: day(3), ownerId: '4' } }),
    ).toMatchObject({
      assignmentId: '1',
      startDate: day(3),
      endDate: undefined,
      listingId: '7',
      ownerId: '4',
    });
  });
});

describe('a profile', () => {
  test('has a default for every list and record that scenes read', () => {
    // Only the id is given, so each value expected here is a default and scenes can read it
    // without checking.
    expect(getProfile({ id: '1' })).toMatchObject({
      partner: { firstName: '' },
      children: [],
      withChildren: false,
      policeCheck: {},
      localAttractions: [],
      favouriteCountries: [],
      animals: [],
      photos: [],
      videos: [],
      pastAssignments: [],
      completedVerifications: {},
    });
  });

  test('accepts the other names that the server has for its fields', () => {
    // Both animalExperience and animals are given, and the result is the dog of the former. The
    // two spaces in the partner's name check that each word gets a capital while the spacing
    // stays. The age groups fill `children` but leave withChildren false.
    const profile = getProfile({
      id: '1',
      partnerFirstName: 'mary  ann',
      childrenAgeGroupsList: ['1-3 years'],
      policy: 'certified',
      policeCheckDate: '2023-04-01',
      countries: [{ name: 'France', slug: 'france' }],
      animalExperience: [{ slug: 'dogs' }],
      animals: [{ slug: 'cats' }],
    });
    expect(profile).toMatchObject({
      partner: { firstName: 'Mary  Ann' },
      children: ['1-3 years'],
      withChildren: false,
      policeCheck: { type: 'certified', issueDate: '2023-04-01' },
      favouriteCountries: [{ countryName: 'France', countrySlug: 'france' }],
      animals: [{ slug: 'dog' }],
    });
    // Even an empty list under this name counts as travelling with children.
    expect(getProfile({ id: '1', travellingWithChildren: [] }).withChildren).toBe(true);
    // The same country, first as the server names its fields and then as the store does.
    const [named, stored] = [
      { name: 'France', slug: 'france' },
      { countryName: 'France', countrySlug: 'france' },
    ];
    // Two forms in three places make six cases, each with the same stored result. A profile that
    // is already stored can thus be normalised again.
    for (const countries of [[named], [stored]])
      for (const fields of [{ preferences: { countries } }, { countries }, { favouriteCountries: countries }])
        expect(getProfile({ id: '1', ...fields }).favouriteCountries).toMatchObject([stored]);
  });

  test('gives its past sits their sitter', () => {
    const user = { id: '6', profilePhoto: { id: 'p1' } };
    // The sit has no profile of its own; its profileId and the sitter's photo come from the
    // profile around it.
    const { pastAssignments } = getProfile({ id: '5', user, assignments: [{ id: '1' }] });
    expect(pastAssignments).toMatchObject([{ profileId: '5', sitterAvatarPhoto: { id: 'p1' } }]);
  });

  test('is updated from a search result, which has fewer fields', () => {
    const stored = getProfile({
      id: '1',
      title: 'Hello',
      photos: [{ id: 'p1' }],
      location: { name: 'Lyon' },
    });
    // The location has only a slug. It is merged field by field, so the stored name Lyon remains
    // beside it, and the photos, which are missing here, are kept.
    const partial = { id: '1', reviewsCount: 4, location: { slug: 'lyon' }, user: { firstName: 'Anna' } };
    expect(updateProfileFromPartialResponse(stored, partial)).toMatchObject({
      title: 'Hello',
      reviewsCount: 4,
      photos: [{ id: 'p1' }],
      mainPhoto: { id: 'p1' },
      location: { name: 'Lyon', slug: 'lyon' },
      sitterName: 'Anna',
    });
  });
});

test('a conversation is archived for each side, or for both at once', () => {
  // The owner has no flag, so isArchived decides and gives true. The sitter's own false wins over
  // it.
  expect(getArchiveMessage({ id: '1', isArchived: true, hasSitterArchived: false })).toMatchObject({
    hasOwnerArchived: true,
    hasSitterArchived: false,
  });
  // The id of the embedded contact replaces contactId, which remains if no contact is embedded.
  expect(getArchiveMessage({ id: '1', contactId: '5', contact: { id: '9' } }).contactId).toBe('9');
  expect(getArchiveMessage({ id: '1', contactId: '5' }).contactId).toBe('5');
  // A profile without a user adds no sitter fields, not even as undefined.
  expect(getMessage({ id: '1', profile: { id: '5', name: 'Anna' } })).not.toHaveProperty('sitterId');
});

test('a welcome guide may lack any of its parts', () => {
  // Even an empty guide gets its home and pets parts, with empty lists to read from.
  expect(getWelcomeGuide({})).toMatchObject({
    homeDetails: { kitchenAppliances: [] },
    petsDetails: { personality: [] },
  });
  // "Samovar" has no key in the app and must come through unchanged instead of being dropped.
  const homeDetails = {
    kitchenAppliances: ['Washing machine', 'Samovar'],
    wifiSpeed: 'High speed',
    address: 'Here',
  };
  expect(getWelcomeGuide({ homeDetails }).homeDetails).toMatchObject({
    kitchenAppliances: ['washingMachine', 'Samovar'],
    wifiSpeed: 'highSpeed',
    address: 'Here',
  });
});

test('a contact that was saved without any text is removed from the welcome guide', () => {
  // The same blank contact goes into two parts of the guide, next to a dentist who has only a name
  // and must therefore stay.
  const [veterinaryInformation, dentistDetails] = [{ name: '', phoneNumber: '' }, { name: 'Dr Hill' }];
  const guide = getWelcomeGuide({
    petsDetails: { veterinaryInformation },
    emergencyDetails: { veterinaryInformation, dentistDetails },
  });
  expect(guide.petsDetails?.veterinaryInformation).toBeUndefined();
  // toEqual ignores keys whose value is undefined, so this holds whether the blank contact is
  // deleted or set to undefined.
  expect(guide.emergencyDetails).toEqual({ dentistDetails });
});

test('places of interest are sorted onto the pages of the guide', () => {
  // The index becomes the id, so the cafes are '0' and '2' and the shop is '1'. The volcano, '3',
  // must not turn up on any of the three pages checked.
  const places = ['cafe', 'shop', 'cafe', 'volcano'].map((category, index) => ({ id: `${index}`, category }));
  const { favouriteCafes, shoppingForFood, niceWalks } = getPlacesOfInterest(places);
  // Places keep their order within a page, and a page without places is an empty list, not
  // undefined.
  expect([ids(favouriteCafes), ids(shoppingForFood), ids(niceWalks)]).toEqual([['0', '2'], ['1'], []]);
});
