/*
 * Turns hand-written homes and sitters into records through the builders. Both exported functions
 * rename the fields of the text to those of the record, add defaults and let the caller's `more`
 * win. A listing gets its guide in a second step, because the guide is built on the finished
 * listing.
 */
import { isPetLook } from '../../artwork/drawing/pets';
import { slugOf } from '../marketplace/places';
import type { Listing, Member, Profile, WelcomeGuide } from '../marketplace/records';
import type { Builders } from './builders';
import { type GuideWords, plainGuide } from './homes/guides';
import type { Home, PetRow } from './homes/home';
import type { SitterWords } from './sitters/sitter';

/** Creates records from the texts in `homes/` and `sitters/`. */

const petOf = (make: Builders, [look, name, age, character, description, mustKnow, own = {}]: PetRow) => {
  // The check also narrows the look to the type that make.pet gets below.
  if (!isPetLook(look)) throw new Error(`The pet ${name} has an unknown look: "${look}".`);
  // The breed is a field of the pet; what remains are care texts, and a generalInformation among
  // them replaces mustKnow.
  const { breedName, ...careTexts } = own;
  return make.pet(look, name, {
    age,
    breedName,
    character: character.split(' '),
    description,
    careTexts: { generalInformation: mustKnow, ...careTexts },
  });
};

/** A guide with the owner's own texts, and the usual ones for all other fields. */
const guideWith = (own: GuideWords, usual?: WelcomeGuide): WelcomeGuide | undefined =>
  usual && {
    homeDetails: { ...usual.homeDetails, ...own.homeDetails },
    petsDetails: { ...usual.petsDetails, ...own.petsDetails },
    transportDetails: { ...usual.transportDetails, ...own.transportDetails },
    neighbourhoodDetails: { ...usual.neighbourhoodDetails, ...own.neighbourhoodDetails },
    emergencyDetails: { ...usual.emergencyDetails, ...own.emergencyDetails },
  };

type ListingOptions = NonNullable<Parameters<Builders['listing']>[1]>;

export const writtenListing = (
  make: Builders,
  owner: Member,
  { pets, area, care, town, surroundings, title, introduction, home, guide, ...facts }: Home,
  more: ListingOptions = {},
): Listing => {
  // Later spreads win: a home with carRequired true beats the false above, and `more` beats both.
  const listing = make.listing(owner, {
    town,
    surroundings,
    title,
    introduction,
    home,
    features: area,
    responsibilities: care,
    pets: pets.map((pet) => petOf(make, pet)),
    disabledAccess: false,
    familyFriendly: true,
    wifiAvailable: 'high speed',
    carRequired: false,
    carIncluded: false,
    ...facts,
    ...more,
  });
  // guideWith lays the owner's texts over the guide that make.listing left here, field by field.
  // Without such a guide the result stays undefined.
  listing.welcomeGuide = guide
    ? guideWith(guide, listing.welcomeGuide)
    : plainGuide(listing, owner, make.marketplace.listings.all().length);
  return listing;
};

type ProfileOptions = NonNullable<Parameters<Builders['profile']>[1]>;

/**
 * A sitter without a partner keeps that field undefined. The second number for the birth date
 * comes from the length of the name: "Anna" gives 4 * 40 = 160.
 */
export const writtenProfile = (
  make: Builders,
  sitter: Member,
  { partner, children, experience, countries, references, ...words }: SitterWords,
  more: ProfileOptions = {},
): Profile =>
  make.profile(sitter, {
    ...words,
    relevantExperience: experience,
    travellingWithChildren: children,
    partner: partner && {
      firstName: partner.firstName,
      occupation: partner.occupation,
      birthDate: make.birthDate(partner.age, partner.firstName.length * 40),
    },
    countries: countries.map((countryName) => ({ countryName, countrySlug: slugOf(countryName) })),
    references: references.map(([firstName, type, reference], index) =>
      make.reference(index, { firstName, type, reference }),
    ),
    ...more,
  });
