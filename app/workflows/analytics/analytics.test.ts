/*
 * Checks what reaches `analytics.track` and `analytics.identify`, which are both mocked, when
 * events are dispatched to a test client's store or a member signs in. The expected properties
 * come from records and search filters that the tests first put into that store. The flattening
 * functions and `createTapEvent` are also called directly, without a client.
 */
import { runInThisContext } from 'node:vm';
import { actions, settings } from '../../actions/actions';
import { analytics } from '../../config/analytics';
import { createTapEvent } from '../../model/analytics/createTapEvent';
import type { AnalyticsEventData } from '../../model/analytics/events';
import { EVENT_TYPES } from '../../model/analytics/events';
import type { ListingsFilters, ProfilesFilters } from '../../model/search/storedFilters';
import { clientsForTests } from '../../testing/client';
import { success } from '../../testing/stateAfter';
import { flattenSearchListingFilters, flattenSearchProfileFilters } from './flatten';

const { start } = clientsForTests();

/**
 * `send` returns the arguments of the latest `track` call. If a dispatch tracks nothing, that is
 * still the call before it, or undefined if there was none, so a test for silence has to look at
 * `track` itself.
 */
async function startTracking() {
  const client = await start();
  const track = jest.spyOn(analytics, 'track').mockReturnValue();
  const send = (data: AnalyticsEventData) => {
    client.store.dispatch(actions.app.trackAnalyticsEvent({ data }));
    return track.mock.lastCall;
  };
  return { client, track, send };
}

// Both records have a `startDate`, and the application's 2030-01-02 wins. Its `isInvited` of false
// gives way to the 'asked' that was sent along.
test('an event has the properties of the records that it names; the later record overrides the earlier one, and the sender’s properties override both', async () => {
  const { client, send } = await startTracking();
  const assignment = { id: '7', startDate: '2030-01-01', isPrivate: true };
  const application = { id: '9', startDate: '2030-01-02', isInvited: false };
  client.store.dispatch(success(settings.owner.loadAssignment, assignment));
  client.store.dispatch(success(settings.owner.loadOpenAssignmentApplication, application));

  const type = EVENT_TYPES.OWNER_UNCONFIRMED_ASSIGNMENT;
  const names = { assignmentId: '7', applicationId: '9' };
  expect(send({ type, ...names, properties: { isInvited: 'asked' } })).toEqual([
    type,
    {
      applicationId: '9',
      assignmentId: '7',
      isPrivate: true,
      startDate: '2030-01-02',
      isInvited: 'asked',
    },
  ]);
  const ofSitter = EVENT_TYPES.SITTER_CANCELLED_APPLICATION;
  // The same id finds nothing for a sitter's event, because the application was loaded as an
  // owner's. Even `applicationId` itself is then left out.
  expect(send({ type: ofSitter, applicationId: '9' })).toEqual([ofSitter, {}]);
});

test('the event of a search has only the filters of its search type', async () => {
  const { client, send } = await startTracking();
  const { updateSearchListingFilters } = actions.app.search;
  // Filters are stored for each search type separately, so the two calls below don't replace each
  // other.
  const storeFilters = (searchType: string, filters: ListingsFilters) =>
    client.store.dispatch(updateSearchListingFilters({ data: { searchType, filters, updateOnly: true } }));
  storeFilters('default', { homeType: ['house'] });
  storeFilters('beach', { homeType: ['apartment'] });
  const homes = (data: AnalyticsEventData) => {
    const [, { house, apartment, applicationId } = {}] = send({ ...data, applicationId: '9' }) ?? [];
    // An `applicationId` goes out with each of these events. `toEqual` treats an undefined
    // property as absent, so the expectations below also prove that the id isn't passed on.
    return { house, apartment, applicationId };
  };
  const type = EVENT_TYPES.SEARCHED_LISTINGS;
  expect(homes({ type, searchType: 'beach' })).toEqual({ house: false, apartment: true });
  // Without a `searchType`, the filters stored under 'default' are used.
  expect(homes({ type })).toEqual({ house: true, apartment: false });
  // A saved search is described by the default filters even when the event names another search
  // type.
  expect(homes({ type: EVENT_TYPES.SAVED_LISTINGS_SEARCH, searchType: 'beach' })).toEqual({
    house: true,
    apartment: false,
  });
});

/**
 * Without a filter on animals, each of them counts as accepted.
 */
const anyAnimal = {
  dog: true,
  cat: true,
  reptile: true,
  horse: true,
  fish: true,
  bird: true,
  poultry: true,
  farmAnimal: true,
  smallPet: true,
};
const noAnimal = Object.fromEntries(Object.keys(anyAnimal).map((animal) => [animal, false]));
/**
 * The properties of a search without filters. The rows below list just what differs from it, so a
 * new property with a default must be added here as well.
 */
const anyListing = {
  carIncluded: false,
  disabledAccess: false,
  familyFriendly: false,
  highSpeedWifi: false,
  approximateDates: false,
  isReviewingDate: false,
  isConfirmedDate: false,
  ...anyAnimal,
  beach: false,
  city: false,
  mountain: false,
  countryside: false,
  apartment: false,
  house: false,
};

// An excluded pet becomes false, while a pet outside the known animals, such as 'llama', is added
// under its own name. The empty `dateTo` and the minimum of 0 disappear, but the maximum of 9
// stays.
test.each<[ListingsFilters, object]>([
  [{}, {}],
  [
    { pets: [{ type: 'small pet', exclude: true }, { type: 'llama' }, { type: 'dog' }] },
    { smallPet: false, llama: true },
  ],
  [
    { assignments: { dateOptions: ['reviewing'], confirmed: true, dateFrom: '2030-01-01' } },
    { isReviewingDate: true, isConfirmedDate: true, startDate: '2030-01-01' },
  ],
  [
    {
      assignments: { dateTo: '', durationInDays: { minimum: 0, maximum: 9 } },
      wifiAvailable: ['high speed'],
    },
    { durationInDaysMaximum: 9, highSpeedWifi: true },
  ],
  [
    {
      place: { name: 'Kent' },
      geoHierarchy: { countrySlug: 'uk', admin1Slug: 'england' },
      localAttractions: ['city'],
    },
    { placeName: 'Kent', countrySlug: 'uk', admin1Slug: 'england', city: true },
  ],
])('flattens the filters %j of a search for sits', (filters, properties) => {
  expect(flattenSearchListingFilters(filters)).toEqual({ ...anyListing, ...properties });
});

const anyProfile = {
  ...anyAnimal,
  memberReviews: false,
  verifications: false,
  houseSittingExperience: false,
};
// An empty list of animals means any animal, but naming two turns all the others to false. In a
// search for sits, by contrast, the animals that aren't named stay true. `travellingWithPartner`
// has no default, so it appears only when chosen.
test.each<[ProfilesFilters, object]>([
  [{ animalExperience: [] }, {}],
  [{ animalExperience: ['dog', 'farm animal'] }, { ...noAnimal, dog: true, farmAnimal: true }],
  [
    {
      trustAndSafeties: ['memberReviews'],
      profileFilters: ['travellingWithPartner'],
      age: { minimum: '25' },
    },
    { memberReviews: true, travellingWithPartner: true, minimumAge: '25' },
  ],
])('flattens the filters %j of a search for sitters', (filters, properties) => {
  expect(flattenSearchProfileFilters(filters)).toEqual({ ...anyProfile, ...properties });
});

test('no event is sent without a type, nor while staff work as a customer', async () => {
  const { client, track, send } = await startTracking();
  // @ts-expect-error A web page may leave the name out.
  send({ properties: { name: 'x' } });
  expect(track).not.toHaveBeenCalled();

  await client.signIn('staff@example.com');
  await client.perform(actions.app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
  await client.settled();
  // Forgets the calls made while signing in, so that the check below covers this one event.
  track.mockClear();
  send({ type: EVENT_TYPES.SEARCHED_LISTINGS });
  expect(track).not.toHaveBeenCalled();
});

/** Tests see a copy of `process`. Its `TZ` doesn't change the time zone, so this is the original. */
const { env } = runInThisContext('process') as NodeJS.Process;
const { TZ } = env;
afterEach(() => {
  // Assigning undefined to a variable of the environment would store the text 'undefined', so a
  // variable that wasn't set has to be deleted.
  if (TZ === undefined) delete env.TZ;
  else env.TZ = TZ;
});

test('a member is described with their plan and card, and a partial member without', async () => {
  // In this time zone, the card's month ends when the next month has already begun in UTC.
  env.TZ = 'America/Los_Angeles';
  const identify = jest.spyOn(analytics, 'identify').mockReturnValue();
  const client = await start();
  // Reads the latest `identify` call once the sign-in has finished, so each member's description
  // must be complete by then.
  const describe = async (email: string) => {
    await client.signIn(email);
    return identify.mock.lastCall;
  };

  const member = await describe('combined@example.com');
  const { details, membershipPlan } = client.state().api.account;
  // The card is expected to expire in November, two years from now. Run in 2030, this gives
  // '11/32'. The last second of that November in Los Angeles, 8 hours behind UTC, is
  // 2032-12-01T07:59:59Z.
  const year = new Date().getFullYear() + 2;
  expect(member).toEqual([
    String(details.id),
    expect.objectContaining({
      platform_os: 'ios',
      membership_type: 'combined',
      userMembershipStatus: 'paid',
      planId: `co-${membershipPlan.membershipPlanId}-GBP`,
      registeredDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
      membershipStart: membershipPlan.startDate,
      membershipEnd: membershipPlan.expiryDate,
      membershipMonths: 12,
      planAutorenewing: true,
      cardExpiry: `11/${year % 100}`,
      cardExpiryDate: `${year}-12-01T07:59:59Z`,
    }),
  ]);

  // A partial member still gets the plan and card properties, but as null. `toEqual` tells null
  // from a missing property, so they may not simply be dropped.
  expect(await describe('partial-owner@example.com')).toEqual([
    expect.anything(),
    expect.objectContaining({ userMembershipStatus: 'not paid', planId: null, cardExpiry: null }),
  ]);
});

// The sender's own `name` of 'pressed' is replaced, while `place` is kept and the description
// moves in among the properties.
test('a tap is always called "tapped"', () => {
  const properties = { name: 'pressed', place: 'top' };
  expect(createTapEvent({ description: 'Call Support', properties })).toEqual({
    type: 'Interaction',
    properties: { name: 'tapped', description: 'Call Support', place: 'top' },
  });
});
