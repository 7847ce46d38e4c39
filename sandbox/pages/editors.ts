import { looksOf } from '../../artwork/drawing/pets';
import { towns } from '../marketplace/places';
import type { Listing, Profile } from '../marketplace/records';
import { type Access, ownListing, ownProfile } from '../operations/access';
import { optional, read, text } from '../server/input';
import { invalid } from '../server/refusal';
import { ANIMAL_IDS } from '../views/sits';
import { Builders } from '../worlds/builders';
import { homeSubjects } from '../worlds/subjects';
import { capitalised, field, form, html, note, submit } from './markup';
import type { Department } from './site';

const PROFILE = '/accounts/profile/housesitter/';
const listingPath = (listingId: string) => `/accounts/profile/homeowner/${listingId}/`;

const TOWNS = Object.fromEntries(
  towns
    .map(({ name, countryName }) => [name, `${name}, ${countryName}`])
    .sort(([a], [b]) => a.localeCompare(b)),
);
const ANIMALS = Object.fromEntries(Object.keys(ANIMAL_IDS).map((kind) => [kind, capitalised(kind)]));

/** What a listing and a profile both need before a search can show them. */
const basics = ({ title, introduction, location }: Listing | Profile) => [
  field({ name: 'title', label: 'Title', value: title }),
  field({ name: 'town', label: 'Town', value: location?.name, options: TOWNS }),
  field({ name: 'introduction', label: 'Introduction', value: introduction, type: 'long' }),
];

/** What a listing has a page for in the app. */
const DETAILS = {
  home: 'Your home',
  features: 'What’s around it',
  responsibilities: 'What your sitter will do',
};

const saveBasics = (record: Listing | Profile, body: unknown): void => {
  const { town, ...texts } = read(body, { title: text, town: text, introduction: text });
  const place = towns.find(({ name }) => name === town);
  if (!place) throw invalid('town', 'Unknown town.');
  // A home keeps its own spot in the town.
  if (record.location?.id !== place.id) record.location = place;
  Object.assign(record, texts, { isIncomplete: false });
};

const listingEditor = (visit: Access) => {
  const listing = ownListing(visit);
  const isLive = listing.isApproved && listing.publishedDate !== undefined;
  const state = isLive
    ? 'Your listing is published.'
    : listing.inReview
      ? 'Your listing is in review. If you can’t wait, you may publish it yourself.'
      : 'Sitters see your listing once it’s published. We’ll draw its photos for you.';
  const firstPet = [
    field({ name: 'animal', label: 'Your pet', options: ANIMALS, isOptional: true }),
    field({ name: 'petName', label: 'Your pet’s name', isOptional: true }),
  ];
  return html`${note(state)}${form(listingPath(listing.id), [
    ...basics(listing),
    ...Object.entries(DETAILS).map(([name, label]) =>
      field({ name, label, value: listing[name as keyof typeof DETAILS], type: 'long', isOptional: true }),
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
  const {
    intent,
    animal,
    petName,
    home = '',
    features = '',
    responsibilities = '',
  } = read(body, {
    home: optional(text),
    features: optional(text),
    responsibilities: optional(text),
    intent: optional(text),
    animal: optional(text),
    petName: optional(text),
  });
  if (petName && !animal) throw invalid('animal', `What kind of animal is ${petName}?`);
  if (animal && looksOf(animal).length === 0) throw invalid('animal', 'Unknown kind of animal.');
  saveBasics(listing, body);
  Object.assign(listing, { home, features, responsibilities });
  if (animal) listing.pets.push(make.pet(animal, petName));
  if (intent !== 'review' && intent !== 'publish') return;

  if (listing.photos.length === 0)
    listing.photos = homeSubjects(listing, 5).map((subject) => make.photoOf(subject));
  listing.inReview = intent === 'review';
  listing.isApproved = intent === 'publish';
  listing.publishedDate = intent === 'publish' ? visit.marketplace.clock.ago(0) : undefined;
};

export const editors: Department = {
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
      profile.isPartiallyFilled = false;
    },
    [listingPath(':listingId')]: saveListing,
  },
};
