/*
 * Checks the finished worlds for contradictions in dates, animals and ages, and for repeated
 * wording. The default world is built once when the module loads and shared by the tests, which
 * only read it; the last test also builds the crowded world and looks at what that adds. Offenders
 * are collected and compared with an empty list, often beside a name or title that is the same on
 * both sides, so that a failure shows whose records they are.
 */
import { isNewListing } from '../../app/model/listingNews';
import { isClosed, isInvitation } from '../marketplace/applications';
import { Clock } from '../marketplace/clock';
import type { Listing, Sit } from '../marketplace/records';
import { HOMES } from './homes/homes';
import { SITTERS } from './sitters/sitters';
import { buildWorld } from './worlds';

/** Rules that new data could break. Each test lists the records that break its rule. */

const { applications, listings, members, messages, profiles, sits } = buildWorld('default', new Clock());

const nameOf = (memberId: string) => members.get(memberId).settings.firstName;
/** Two sits may share a day, when one sitter leaves and the next one arrives. */
const overlaps = (a: Sit, b: Sit) => a.startDate < b.endDate && b.startDate < a.endDate;
/**
 * Compares each sit only with those after it, so no pair is tested twice and no sit with itself.
 * Of two that clash, the earlier in the list is returned.
 */
const clashesAmong = (planned: Sit[]) =>
  planned.filter((sit, index) => planned.slice(index + 1).some((other) => overlaps(sit, other)));

/**
 * The keys are compared with a pet’s animal and have to be spelt alike. Word boundaries keep
 * “catch” from counting as a cat and “then” as a hen. A g flag would make test() continue from its
 * last match and miss some.
 */
const WORDS: Record<string, RegExp> = {
  dog: /\b(dogs?|pupp(y|ies)|spaniels?|terriers?)\b/i,
  cat: /\b(cats?|kittens?|purr(s|ed|ing)?)\b/i,
  bird: /\b(parrots?|canar(y|ies))\b/i,
  horse: /\b(horses?|pon(y|ies)|donkeys?)\b/i,
  poultry: /\b(hens?|chickens?)\b/i,
  reptile: /\b(tortoises?|iguanas?|lizards?)\b/i,
  'farm animal': /\b(goats?|sheep|alpacas?)\b/i,
  'small pet': /\b(rabbits?|guinea pigs?|hamsters?)\b/i,
};

/** Animals that the text mentions, but that don't live in the home. */
const strangersIn = (text: string, { pets }: Listing) =>
  Object.keys(WORDS).filter((kind) => WORDS[kind]?.test(text) && pets.every(({ animal }) => animal !== kind));

/**
 * Returns second and later occurrences: [a, b, a] gives [a], because indexOf finds the last one at
 * 0, before its own index 2.
 */
const repeated = (texts: (string | undefined)[]) => {
  // Without this, two sits that lack a review would count as a repetition.
  const written = texts.filter(Boolean);
  return written.filter((text, index) => written.indexOf(text) < index);
};

/**
 * The lookbehind leaves the punctuation mark on its sentence and removes only the space after it.
 */
const sentences = (text = '') => text.split(/(?<=[.!?]) /);

test('nobody is in two places, and no home has two sets of dates at once', () => {
  const existing = sits.where(({ isDeleted }) => !isDeleted);
  for (const { id, title } of listings.all()) {
    expect([title, clashesAmong(existing.filter(({ listingId }) => listingId === id))]).toEqual([title, []]);
  }
  for (const { id, sitterId } of profiles.all()) {
    const confirmed = existing.filter(({ profileId }) => profileId === id);
    // A sit that already has this sitter is left out below, since it would overlap with itself
    // among the confirmed ones.
    const wanted = applications
      .where((one) => one.profileId === id && !isClosed(one) && !isInvitation(one))
      .map(({ sitId }) => sits.get(sitId))
      .filter((sit) => !sit.isDeleted && sit.profileId !== id);
    // Applications may overlap with each other, but not with a confirmed sit.
    const busy = wanted.filter((sit) => confirmed.some((other) => overlaps(sit, other)));
    expect([nameOf(sitterId), clashesAmong(confirmed), busy]).toEqual([nameOf(sitterId), [], []]);
  }
});

test('a home was published before its first sit, and only one is new', () => {
  const published = listings.where(({ publishedDate }) => publishedDate !== undefined);
  const early = sits.where(({ listingId, startDate }) =>
    published.some(({ id, publishedDate = '' }) => id === listingId && startDate < publishedDate),
  );
  const recent = published.filter(({ publishedDate }) => isNewListing(publishedDate));
  // A second listing that counts as new fails here, and so does a new title for this one.
  expect([early, recent.map(({ title }) => title)]).toEqual([[], ['Little farm with one of everybody']]);
});

test('sitters know the kinds of animals in the home, and reviews mention no others', () => {
  for (const sit of sits.where(({ profileId }) => profileId !== undefined)) {
    const listing = listings.get(sit.listingId);
    const { animals, sitterId } = profiles.get(sit.profileId);
    const unknown = listing.pets.filter(({ animal }) => !animals.includes(animal)).map(({ name }) => name);
    // A missing review or feedback turns into the word “undefined”, which matches none of the
    // patterns.
    const said = `${sit.review?.description} ${sit.feedback?.description}`;
    const about = `${nameOf(sitterId)} in "${listing.title}"`;
    expect([about, unknown, strangersIn(said, listing)]).toEqual([about, [], []]);
  }
});

test('the care texts of six pets in a row share no sentence, in the search and in one country', () => {
  // The order matters, because the windows below compare neighbours.
  const found = listings
    .where(({ publishedDate }) => publishedDate !== undefined)
    .sort((a, b) => String(b.publishedDate).localeCompare(String(a.publishedDate)));
  const countries = new Set(found.map(({ location }) => location?.countryName));
  // Here undefined means all countries together, as in the search.
  for (const country of [undefined, ...countries]) {
    // The pet’s name is replaced, so that the same sentence about two pets is recognised.
    const careTexts = found
      .filter(({ location }) => !country || location?.countryName === country)
      .flatMap(({ pets }) => pets)
      .map(({ name = '', details }) =>
        [details.feedingInstructions, details.healthInformation, details.exerciseAndPlay].flatMap((text) =>
          sentences(String(text ?? '').replaceAll(name, 'It')),
        ),
      );
    // Windows of six that move on by one pet: 0 and 5 may not share a sentence, 0 and 6 may.
    const alike = careTexts.flatMap((_, index) => repeated(careTexts.slice(index, index + 6).flat()));
    expect([country, alike]).toEqual([country, []]);
  }
});

test('a pet’s care texts fit its kind and its age', () => {
  for (const { title, pets } of listings.all()) {
    for (const { animal, name, details, yearOfBirth = 0 } of pets) {
      const careTexts = Object.values(details)
        .filter((value) => typeof value === 'string')
        .join(' ');
      // Can catch an animal that gets the texts for dogs because its look has no entry in CARE.
      if (!['dog', 'cat'].includes(animal))
        expect([name, careTexts]).not.toEqual([name, expect.stringMatching(/vaccinat|\bjabs\b/i)]);
      // A missing year of birth counts as 0, so the age is far above 17 and fails the check below.
      const age = new Date().getFullYear() - yearOfBirth;
      if (!['reptile', 'bird', 'horse'].includes(animal))
        expect([title, name, age > 17]).toEqual([title, name, false]);
    }
  }
});

test('no text occurs twice in the default world, and titles fit a narrow phone', () => {
  const texts = [
    ...listings
      .all()
      .flatMap(({ title, introduction, home, features, responsibilities }) => [
        title,
        introduction,
        home,
        features,
        responsibilities,
      ]),
    ...profiles
      .all()
      .flatMap(({ title, introduction, motivation, relevantExperience, references }) => [
        title,
        introduction,
        motivation,
        relevantExperience,
        ...references.map(({ reference }) => reference),
      ]),
    ...sits.all().flatMap(({ review, feedback }) => [review?.description, feedback?.description]),
    ...messages
      .all()
      .map(({ body }) => (typeof body === 'string' ? body : (body as { message?: string }).message)),
  ];
  // Compares whole texts across all fields, so a home’s introduction may not equal a sitter’s
  // either.
  expect(repeated(texts)).toEqual([]);
  expect(listings.all().filter(({ title }) => title.length > 36)).toEqual([]);
  // Owners and sitters form one list, so a sitter can’t have the name of an owner.
  expect(repeated([...HOMES.map(({ owner }) => owner), ...SITTERS.map(({ name }) => name)])).toEqual([]);
});

test('three generated homes or sitters in a row never share a sentence', () => {
  const crowded = buildWorld('crowded', new Clock());
  // Relies on the crowded world beginning with as many listings as the default one has; those
  // after them are the generated ones.
  const homes = crowded.listings.all().slice(listings.all().length);
  const sitters = crowded.profiles.all().slice(profiles.all().length);
  // Kept apart by field, since a sentence may recur in another field but not nearby in its own.
  const textsByField = [
    homes.map(({ title }) => title),
    homes.map(({ introduction }) => introduction),
    homes.map(({ home }) => home),
    homes.map(({ features }) => features),
    homes.map(({ responsibilities }) => responsibilities),
    sitters.map(({ introduction }) => introduction),
    sitters.map(({ motivation }) => motivation),
    sitters.map(({ relevantExperience }) => relevantExperience),
  ];
  for (const texts of textsByField) {
    // Keeps each text that begins a window of three with a repeated sentence: 0 and 2 may not
    // share one, 0 and 3 may.
    const alike = texts.filter(
      (_, index) => repeated(texts.slice(index, index + 3).flatMap(sentences)).length > 0,
    );
    expect(alike).toEqual([]);
  }
});
