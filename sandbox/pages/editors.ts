/*
 * Lets members edit their profile and their listings, and writes the submitted fields back into
 * the same records. Both editors begin with the same basic fields and save them through one
 * helper, which also marks the record as complete. The listing editor adds longer texts, a first
 * pet if there is none, and buttons whose `intent` decides whether the listing is just saved, sent
 * to review or published. What is wrong with the pet is reported before anything is written.
 */
import { looksOf } from '../../artwork/drawing/pets';
import type { Listing, Profile } from '../marketplace/records';
import { type Access, ownListing, ownProfile } from '../operations/access';
import { invalid } from '../server/errorReply';
import { optional, read, text } from '../server/input';
import { ANIMAL_IDS } from '../views/sits';
import { Builders } from '../worlds/builders';
import { homeSubjects } from '../worlds/subjects';
import { capitalised, field, form, html, note, submit } from './markup';
import type { SiteSection } from './site';
import { readTown, townField } from './towns';

const PROFILE = '/accounts/profile/housesitter/';
/**
 * Also called with `:listingId` to make the route pattern, so the form's address and the route
 * keep the same shape.
 */
const listingPath = (listingId: string) => `/accounts/profile/homeowner/${listingId}/`;

const ANIMALS = Object.fromEntries(Object.keys(ANIMAL_IDS).map((kind) => [kind, capitalised(kind)]));

/** The fields that a listing and a profile both need before a search can show them. */
const basics = ({ title, introduction, location }: Listing | Profile) => [
  field({ name: 'title', label: 'Title', value: title }),
  townField(location),
  field({ name: 'introduction', label: 'Introduction', value: introduction, type: 'long' }),
];

/** The longer texts of a listing, each with an example that the editor fills in. */
const DETAILS = {
  home: {
    label: 'Your home',
    beginning: 'You have the whole place to yourself, with a double bed and more books than shelves.',
  },
  features: {
    label: 'What’s around it',
    beginning: 'Shops and a good café are five minutes away on foot.',
  },
  responsibilities: {
    label: 'What your sitter will do',
    beginning:
      'Breakfast at seven, supper at six and plenty of company in between. Please water the plants too.',
  },
};

/**
 * `town` is split off because the record holds a `location` and not the submitted text. Reading
 * and looking up the town come before the assignment, so if either throws, the record stays as it
 * was.
 */
const saveBasics = (record: Listing | Profile, body: unknown): void => {
  const { town, ...texts } = read(body, { title: text, town: text, introduction: text });
  const location = readTown(town, record.location);
  Object.assign(record, texts, { location, isIncomplete: false });
};

const listingEditor = (visit: Access) => {
  const listing = ownListing(visit);
  // Both conditions are needed: a listing with a date but without approval counts as not
  // published.
  const isLive = listing.isApproved && listing.publishedDate !== undefined;
  const state = isLive
    ? 'Your listing is published.'
    : listing.inReview
      ? 'Your listing is in review. If you can’t wait, you may publish it yourself.'
      : 'Press “Publish”, and sitters see your listing at once: a review is up to you. We’ll draw the photos, and have begun the longer texts.';
  // Both fields are optional, so a listing can be saved before its pet is known.
  const firstPet = [
    field({ name: 'animal', label: 'Your pet', options: ANIMALS, isOptional: true }),
    field({ name: 'petName', label: 'Your pet’s name', isOptional: true }),
  ];
  // An empty text is replaced by its example as the field's value, so an example that the member
  // leaves alone is saved as their own text. The buttons follow the state: a published listing has
  // only "Save and close", one in review also has "Publish", and a draft has all three.
  return html`${note(state)}${form(listingPath(listing.id), [
    ...basics(listing),
    ...Object.entries(DETAILS).map(([name, { label, beginning }]) =>
      field({ name, label, value: listing[name as keyof typeof DETAILS] || beginning, type: 'long' }),
    ),
    ...(listing.pets.length === 0 ? firstPet : []),
    submit('Save and close', { isQuiet: !isLive }),
    !isLive && !listing.inReview && submit('Send to review', { intent: 'review', isQuiet: true }),
    !isLive && submit('Publish', { intent: 'publish' }),
  ])}`;
};

const saveListing = (visit: Access, body: unknown): void => {
  const listing = ownListing(visit);
  const make = new Builders(visit.marketplace);
  // What remains in `details` is assigned to the listing as it is. A new field that doesn't belong
  // on the record must be named before the rest, as `intent`, `animal` and `petName` are.
  const { intent, animal, petName, ...details } = read(body, {
    home: text,
    features: text,
    responsibilities: text,
    intent: optional(text),
    animal: optional(text),
    petName: optional(text),
  });
  // A name without a kind is refused, but a kind without a name is fine.
  if (petName && !animal) throw invalid('animal', `What kind of animal is ${petName}?`);
  // A kind counts as known if there is at least one look for it.
  if (animal && looksOf(animal).length === 0) throw invalid('animal', 'Unknown kind of animal.');
  saveBasics(listing, body);
  Object.assign(listing, details);
  if (animal) listing.pets.push(make.pet(animal, petName));
  // An ordinary save ends here, so a published listing stays published and one in review stays in
  // review.
  if (intent !== 'review' && intent !== 'publish') return;

  // Photos that are already there are kept. The pet and the texts have been saved by now, so the
  // subjects are chosen from the listing as the member has just left it.
  if (listing.photos.length === 0)
    listing.photos = homeSubjects(listing, 5).map((subject) => make.photoOf(subject));
  // One intent sets all three fields, so that they can't contradict each other. `review` gives
  // true, false and no date; `publish` gives false, true and the current time of the marketplace's
  // clock.
  listing.inReview = intent === 'review';
  listing.isApproved = intent === 'publish';
  listing.publishedDate = intent === 'publish' ? visit.marketplace.clock.ago(0) : undefined;
};

export const editors: SiteSection = {
  pages: {
    [PROFILE]: {
      title: 'Edit profile',
      hasOwnHeader: true,
      content: (visit) => form(PROFILE, [...basics(ownProfile(visit)), submit('Save and close')]),
    },
    [listingPath(':listingId')]: { title: 'Edit listing', hasOwnHeader: true, content: listingEditor },
  },
  changes: {
    [PROFILE]: (visit, body) => {
      const profile = ownProfile(visit);
      saveBasics(profile, body);
      // Only profiles have this second mark cleared. It comes last, so a failed save leaves it
      // alone.
      profile.isPartiallyFilled = false;
    },
    [listingPath(':listingId')]: saveListing,
  },
};
