/*
 * Builds the dashboard, where members offer dates for sitting and look after their homes, and the
 * pages on which they write welcome guides. A guide comes before its places: the form for places
 * appears once the listing has a guide. The handlers change the member's own listing or profile
 * directly, after reading and checking the input. Forms and routes get their paths from the same
 * functions and constants, so the two stay in step.
 */
import { entry } from '../marketplace/entry';
import type { Listing } from '../marketplace/records';
import { emptyGuide } from '../marketplace/welcomeGuides';
import { type Access, ownListing, ownProfile } from '../operations/access';
import { invalid } from '../server/errorReply';
import { day, optional, read, text } from '../server/input';
import { field, folded, form, html, note, submit } from './markup';
import { remindersEditor } from './reminders';
import type { SiteSection } from './site';

const AVAILABILITY = '/accounts/profile/dashboard/availability/';
/**
 * Without a sit the path has `_` in its place: listing `7` gives
 * `/accounts/profile/listing/7/manual/_/homeowner/welcome/`. The routes below use this form for
 * editing one listing's guide, and the form with `:assignmentId` for the app's link.
 */
const guidePath = (listingId: string, sitId = '_') =>
  `/accounts/profile/listing/${listingId}/manual/${sitId}/homeowner/welcome/`;
const placesPath = (listingId: string) => `${guidePath(listingId)}places/`;

/**
 * The keys are stored with a place, and the labels are looked up when it is shown. Renaming a key
 * would leave stored places without a label.
 */
const CATEGORIES = {
  shop: 'Shopping for food',
  restaurant_or_pub: 'Restaurant or pub',
  cafe: 'Café',
  walk: 'Walk',
  attraction: 'Attraction',
};

const guideForm = ({ id, title, welcomeGuide }: Listing) => {
  // A missing guide and a missing detail both give an empty field, so the same form serves for
  // creating and for editing.
  const value = (name: string) => String(welcomeGuide?.homeDetails[name] ?? '');
  return html`<h2>${title || 'Your home'}</h2>${form(guidePath(id), [
    field({ name: 'address', label: 'Address', value: value('address') }),
    field({
      name: 'houseRules',
      label: 'House rules',
      value: value('houseRules'),
      type: 'long',
      isOptional: true,
    }),
    submit(welcomeGuide ? 'Save the welcome guide' : 'Create the welcome guide'),
  ])}`;
};

const placesForm = ({ id, placesOfInterest }: Listing) => {
  // A stored category that isn't in the list is shown by its key, so such a place still appears.
  const places = placesOfInterest.map(
    ({ name, category }) =>
      html`<section><h3>${name}</h3>${note(entry(CATEGORIES, category) ?? category)}</section>`,
  );
  const fields = [
    field({ name: 'name', label: 'Name of the place' }),
    field({ name: 'category', label: 'Kind of place', options: CATEGORIES }),
    field({ name: 'whyRecommended', label: 'Why you like it', isOptional: true }),
    field({ name: 'petFriendly', label: 'Pets are welcome', type: 'checkbox' }),
    submit('Add this place', { isQuiet: true }),
  ];
  return html`<h2>Places nearby</h2>${places}${form(placesPath(id), fields, { stays: true })}`;
};

const guideEditor = (listing: Listing) =>
  html`${guideForm(listing)}${listing.welcomeGuide && placesForm(listing)}`;

/** If the home has no guide yet, the form that creates it comes first. */
const homeForms = (listing: Listing) =>
  listing.welcomeGuide
    ? [remindersEditor(listing), guideForm(listing)]
    : [guideForm(listing), remindersEditor(listing)];

/**
 * The app's link for creating a welcome guide always has the listing id 1. If the member has no such listing, the page shows
 * the guides of all their homes.
 */
const guidesFromLink = ({ marketplace, member, params }: Access) => {
  // Starting from the member's own listings means that the id of somebody else's home finds
  // nothing.
  const own = marketplace.listingsOf(member.id);
  // With homes `7` and `9` and a link that says `1`, nothing matches and both guides are shown.
  // With a link that says `9`, only that one is.
  const named = own.filter(({ id }) => id === params.listingId);
  // This has to come before the fallback, which would otherwise give an empty page to a member
  // without homes.
  if (own.length === 0) return note('A welcome guide belongs to a home, and you have not listed one.');
  return html`${(named.length > 0 ? named : own).map(guideEditor)}`;
};

/** For members who also have a home the dates are collapsed, so that the reminders are visible too. */
const dashboard = ({ marketplace, member }: Access) => {
  const { clock } = marketplace;
  const homes = marketplace.listingsOf(member.id);
  const question = 'When can you sit?';
  const dates = form(AVAILABILITY, [
    field({ name: 'startDate', label: 'I am free from', type: 'date', value: clock.day(14) }),
    field({ name: 'endDate', label: 'until', type: 'date', value: clock.day(28) }),
    submit('Add these dates'),
  ]);
  const availability = homes.length > 0 ? folded(question, dates) : html`<h2>${question}</h2>${dates}`;
  // The dates appear only if the member has a profile, because their handler adds them to it.
  return html`${marketplace.profileOf(member.id) && availability}${homes.map(homeForms)}`;
};

export const guides: SiteSection = {
  pages: {
    '/accounts/profile/dashboard/': { title: 'Dashboard', content: dashboard },
    [guidePath(':listingId')]: { title: 'Welcome guide', content: (visit) => guideEditor(ownListing(visit)) },
    [guidePath(':listingId', ':assignmentId')]: { title: 'Welcome guide', content: guidesFromLink },
  },
  changes: {
    [AVAILABILITY]: (visit, body) => {
      const dates = read(body, { startDate: day, endDate: day });
      // Equal dates pass, so somebody can offer a single day. The check comes before the push, so
      // a refused period leaves no trace.
      if (dates.endDate < dates.startDate) throw invalid('endDate', 'The end cannot be before the start.');
      // The period is added as a new entry. It isn't compared or merged with earlier ones, even if
      // they overlap.
      ownProfile(visit).availabilities.push({ id: visit.marketplace.partId(), ...dates, isAvailable: true });
    },
    [guidePath(':listingId')]: (visit, body) => {
      const listing = ownListing(visit);
      const { address, houseRules } = read(body, { address: text, houseRules: optional(text) });
      // An empty guide is made on the first save only. Later saves keep the existing one, and with
      // it the details that this form doesn't show.
      listing.welcomeGuide ??= emptyGuide();
      // `Object.assign` copies undefined values too, so house rules that come back as undefined
      // replace the earlier ones.
      Object.assign(listing.welcomeGuide.homeDetails, { address, houseRules });
    },
    [placesPath(':listingId')]: (visit, body) => {
      const listing = ownListing(visit);
      // These two are split off because they are stored differently from how they arrive: a
      // missing reason becomes an empty text, and the checkbox becomes a boolean.
      const {
        petFriendly,
        whyRecommended = '',
        ...place
      } = read(body, {
        name: text,
        category: text,
        whyRecommended: optional(text),
        petFriendly: optional(text),
      });
      if (!entry(CATEGORIES, place.category)) throw invalid('category', 'Unknown kind of place.');
      // Browsers leave an unticked checkbox out of the form, so what counts for `petFriendly` is
      // that the field is there, not what it says.
      listing.placesOfInterest.push({
        id: visit.marketplace.partId(),
        ...place,
        whyRecommended,
        petFriendly: petFriendly !== undefined,
      });
    },
  },
};
