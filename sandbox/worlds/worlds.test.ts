/*
 * Checks the ready-made worlds from two sides: through requests that a signed-in member sends, and
 * through control(), which reaches the records and builders directly. All tests share one sandbox
 * that starts with the default world. Some add their own owners, sitters and homes and then look
 * at these by id or name, so the rest of the world doesn't disturb them. The crowd test swaps the
 * whole world and puts the default one back at its end.
 */
import { welcomeGuide } from '../../app/texts/english/scene/welcomeGuide';
import { isPetLook } from '../../artwork/drawing/pets';
import { pictureOf } from '../marketplace/photos';
import type { Photo } from '../marketplace/records';
import { sandboxForTests } from '../testing';
import { homeWords } from './homeWords';
import { sexOf } from './names';

const { as, control, send } = sandboxForTests('default');

/**
 * Filters go under their own key and `more` beside it, so facets are not taken for a filter. The
 * JSON is encoded because its quotes and braces can't stand in an address as they are.
 */
const queryOf = (filters: object, more = {}) =>
  `?query=${encodeURIComponent(JSON.stringify({ filters, ...more }))}`;

test('the default world has every type of message', () => {
  const kinds = new Set(
    control()
      .marketplace.messages.all()
      .map(({ type }) => type),
  );
  // The set counts a type once, however many messages have it. If a story loses the only message
  // of its type, this drops to 18; a new type raises it, and the number has to follow.
  expect(kinds.size).toBe(19);
});

test('pets have character keys that the app knows, and a vet', async () => {
  const owner = await as('owner@example.com');
  const [{ pets }] = await owner.get('owner/listings/');
  expect(pets[0].veterinaryInformation.address).toContain('Bath');
  // Takes the animals of all homes, not just the owner's. Those without a personality add nothing.
  const characters = control()
    .marketplace.listings.all()
    .flatMap(({ pets }) => pets.flatMap(({ details }) => details.personality ?? []));
  // The app may know more keys than the world uses, but not fewer: arrayContaining looks for each
  // used key among the app's.
  expect(Object.keys(welcomeGuide.listItems)).toEqual(expect.arrayContaining([...new Set(characters)]));
});

test('a home’s photos show its rooms and only its own pets, and a portrait shows the sitter', () => {
  const { listings, members } = control().marketplace;
  // The details of a picture mix animals with other things, so the filter keeps the looks of pets.
  // A photo for which pictureOf finds nothing counts as showing none.
  const petsOn = (photos: Photo[]) =>
    photos.flatMap(({ publicId }) => pictureOf(publicId)?.details.filter(isPetLook) ?? []);
  // Each look in the home's photos must also occur in the photos of its own pets, while a pet may
  // be missing from the home's. The title stands on both sides so that a failure says which home
  // it is.
  for (const { title, photos, pets } of listings.all()) {
    expect([title, petsOn(pets.flatMap((pet) => pet.photos))]).toEqual([
      title,
      expect.arrayContaining(petsOn(photos)),
    ]);
  }
  // The first home has to show seven different kinds of picture; two of the same kind count once.
  const tour = listings.all()[0].photos.map(({ publicId }) => pictureOf(publicId)?.kind);
  expect(new Set(tour).size).toBe(7);
  expect(tour).toContain('garden');
  const portraitOf = (name: string) =>
    pictureOf(members.all().find(({ settings }) => settings.firstName === name)?.photo?.publicId ?? '');
  expect(['Carmen', 'Sam', 'Rosalind'].map(portraitOf)).toMatchObject([
    { kind: 'woman' },
    { kind: 'couple', details: expect.arrayContaining(['man', 'woman']) },
    { kind: 'couple', details: expect.arrayContaining(['old', 'silver-bun']) },
  ]);
});

// The words are compared with toEqual, so their order and number matter too: "Garden flat" must
// give "apartments" and nothing else, while "Top-floor flat" in the same town adds "street".
test.each([
  ['Canal-side house', 'London', ['terrace', 'canal', 'london']],
  ['Houseboat with two ship’s cats', 'Hamburg', ['houseboat', 'afloat']],
  ['Red wooden house above the fjord', 'Bergen', ['wooden', 'painted-red', 'fjord']],
  ['Left-bank flat', 'Paris', ['parisian', 'river', 'paris']],
  ['Garden flat', 'Edinburgh', ['apartments']],
  ['Top-floor flat', 'Edinburgh', ['apartments', 'street']],
])('the photo of "%s" shows what it says', (title, town, words) => {
  const { make } = control();
  // Title and town are the only facts given, so the expected words have to come from these and the
  // builder's defaults.
  expect(homeWords(make.listing(make.owner({ name: 'Ada Moss' }), { title, town }))).toEqual(words);
});

test('the crowded world fills several pages, and its members have different e-mail addresses and known first names', async () => {
  // The switch comes before clock and marketplace are read, so that both belong to the crowded
  // world.
  control().freshWorld('crowded');
  const { clock, marketplace } = control();
  const sitter = await as('sitter@example.com');
  const total = async (kind: string, filters: object) =>
    (await sitter.get(`search/${kind}/${queryOf(filters)}`)).total;
  // An open home has an active membership and a sit from today on that is neither confirmed nor
  // under review.
  const open = {
    activeMembership: true,
    assignments: { dateFrom: clock.today(), confirmed: false, reviewing: false },
  };
  const county = (admin2Slug: string) => ({
    geoHierarchy: { countrySlug: 'united-kingdom', admin1Slug: 'england', admin2Slug },
  });
  expect(await total('listings', open)).toBeGreaterThan(250);
  expect(await total('listings', { ...open, ...county('greater-london') })).toBeGreaterThan(100);
  // Two homes match the county alone and none matches once `open` is added, which shows that the
  // filters work together.
  expect(await total('listings', county('shropshire'))).toBe(2);
  expect(await total('listings', { ...open, ...county('shropshire') })).toBe(0);
  expect(await total('profiles', { activeMembership: true })).toBeGreaterThan(110);

  const members = marketplace.members.all().map(({ settings }) => settings);
  // Lists the members whose address already occurred earlier: for a, b, a the third is found at 0,
  // which is less than 2. Comparing with an empty list makes a failure print the culprits, which a
  // count would not.
  expect(
    members.filter(({ email }, index) => members.findIndex((one) => one.email === email) < index),
  ).toEqual([]);
  expect(members.filter(({ firstName }) => !sexOf(firstName))).toEqual([]);
  // The tests that follow expect the default world again.
  control().freshWorld('default');
});

test('a district is found by its name with the areas around it, which is what the app sends for a saved search', async () => {
  const { data } = await send(
    'GET',
    `/locis/v1/predictions?search=${encodeURIComponent('allerdale, cumbria, england, united kingdom')}`,
  );
  // toMatchObject also compares the length of an array, so the district has to be the one and only
  // prediction.
  expect(data).toMatchObject([
    { featureCode: 'ADM3', admin2Slug: 'cumbria', admin3Slug: 'allerdale', admin4Slug: '' },
  ]);
});

test('a home without coordinates is in the list, but not on the map', async () => {
  const { make } = control();
  const { id } = make.listing(make.owner({ name: 'Ada Nowhere' }), { hasCoordinates: false, photoCount: 0 });
  const sitter = await as('sitter@example.com');
  // The filter by id leaves one possible result, whatever other homes the world has.
  const found = await sitter.get(`search/listings/${queryOf({ ids: [id] }, { facets: ['geohash1'] })}`);
  expect(found).toMatchObject({
    results: [{ location: { name: 'Bath' }, photos: [] }],
    facets: { geohash1: [] },
  });
  // These bounds span the whole globe. A home with any coordinates would lie inside, so a total of
  // 0 can only come from having none.
  const geoBounds = { north: 90, south: -90, east: 180, west: -180 };
  expect((await sitter.get(`search/listings/${queryOf({ ids: [id], geoBounds })}`)).total).toBe(0);
});

test('an application’s history creates the same records and messages as the members’ own requests', async () => {
  const { make } = control();
  const [host, guest] = [
    make.owner({ name: 'Ada Host' }),
    make.sitter({ name: 'Gus Guest', tier: null, country: 'US' }),
  ];
  const home = make.listing(host);
  make.profile(guest);
  // Without a message the application exists but leaves the conversation empty, as the next
  // request shows.
  const silent = make.application(make.sit(home, { from: 3, to: 5 }), guest, { message: null });
  const owner = await as('ada.host@example.com');
  expect((await owner.get(`owner/conversations/${guest.id}/`)).results).toEqual([]);

  const sit = make.sit(home, { from: 10, to: 15 });
  // The history runs from the oldest step to the newest, and 0.1 days is 2.4 hours ago.
  make.application(sit, guest, {
    daysAgo: 0.1,
    history: ['application-confirmed', 'assignment-confirmed', 'assignment-unconfirmed'],
  });
  const { results } = await owner.get(`owner/conversations/${guest.id}/`);
  // The conversation comes newest first, the reverse of the history, and begins with the
  // application itself at the bottom. "me" is the owner, who is reading here.
  expect(results).toMatchObject([
    { type: 'assignment-unconfirmed', sentBy: 'me', isRead: false },
    { type: 'assignment-confirmed', sentBy: 'contact' },
    { type: 'application-confirmed', sentBy: 'me' },
    { type: 'assignment-application', sentBy: 'contact' },
  ]);
  expect(await owner.get(`owner/assignments/${sit.id}/`)).toMatchObject({ isConfirmed: false });

  // 60 * 24 * 800 minutes are 800 days, and a notification of that age must still be listed.
  make.notification(host, 'review-reminder', { about: silent, minutesAgo: 60 * 24 * 800 });
  expect((await owner.get('notifications/')).results).toMatchObject([
    { type: 'review-reminder', userId: guest.id, body: { sitterName: 'Gus', assignmentId: silent.sitId } },
  ]);
  const account = await (await as('gus.guest@example.com')).get('account/');
  // The builder's country "US" reaches the account as an id in a string, and the tier null as
  // undefined.
  expect([account.settings.country, account.membershipPlan.tier]).toEqual(['6252001', undefined]);
});
