/*
 * Prepares a welcome guide for the app by running its keywords through a common mapping and its
 * contacts through `filledContact`, while the transport and neighbourhood details pass unchanged.
 * It also sorts a flat list of places into one list for each page of the guide.
 */
import { filledContact } from '../contacts';
import { commonKeywordMapping } from '../keywords';
import type {
  EmergencyDetails,
  HomeDetails,
  PetsDetails,
  PlaceOfInterest,
  PlacesOfInterest,
  WelcomeGuide,
} from '../records/welcomeGuide';
import { type AllFields, normaliser } from './normaliser';

/**
 * A list that is null or missing becomes an empty one, so readers can loop over the result without
 * a check.
 */
const getKeywords = (words: readonly string[] | null | undefined) =>
  (words ?? []).map((word) => commonKeywordMapping(word));

/**
 * Missing home details still give an object with three empty lists. The spread comes first so that
 * the mapped values replace the raw ones.
 */
const getHomeDetails = (home: HomeDetails | undefined): HomeDetails => ({
  ...home,
  kitchenAppliances: getKeywords(home?.kitchenAppliances),
  roomsExtraFeatures: getKeywords(home?.roomsExtraFeatures),
  outdoorSpaceDetails: getKeywords(home?.outdoorSpaceDetails),
  wifiSpeed: commonKeywordMapping(home?.wifiSpeed),
  phoneSignal: commonKeywordMapping(home?.phoneSignal),
});

/**
 * Unlike the home and pets details, a missing emergency section stays undefined, so readers have
 * to check for it.
 */
const getEmergencyDetails = (emergency: EmergencyDetails | undefined): EmergencyDetails | undefined =>
  emergency && {
    ...emergency,
    hospitalDetails: filledContact(emergency.hospitalDetails),
    pharmacyDetails: filledContact(emergency.pharmacyDetails),
    dentistDetails: filledContact(emergency.dentistDetails),
    veterinaryInformation: filledContact(emergency.veterinaryInformation),
  };

const getPetsDetails = (pets: PetsDetails | undefined): PetsDetails => ({
  ...pets,
  personality: getKeywords(pets?.personality),
  veterinaryInformation: filledContact(pets?.veterinaryInformation),
});

export const getWelcomeGuide = normaliser(
  (guide: WelcomeGuide): AllFields<WelcomeGuide, 'photos'> => ({
    homeDetails: getHomeDetails(guide.homeDetails),
    petsDetails: getPetsDetails(guide.petsDetails),
    transportDetails: guide.transportDetails,
    neighbourhoodDetails: guide.neighbourhoodDetails,
    emergencyDetails: getEmergencyDetails(guide.emergencyDetails),
  }),
);

/** Places of a category that the guide has no page for are left out. */
export const getPlacesOfInterest = normaliser((places: readonly PlaceOfInterest[]): PlacesOfInterest => {
  // The match is exact and keeps the order of the input. A category without places gives an empty
  // list.
  const getPlaces = (category: string) => places.filter((place) => place.category === category);
  return {
    shoppingForFood: getPlaces('shop'),
    restaurantsAndPubs: getPlaces('restaurant_or_pub'),
    favouriteCafes: getPlaces('cafe'),
    niceWalks: getPlaces('walk'),
    localAttractions: getPlaces('attraction'),
  };
});
