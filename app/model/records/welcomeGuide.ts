import type { Media } from './common';
import type { Pet } from './listings';

/** Whether the owner has shared the guide with the sitter of a sit, and whether the sitter has requested it. */
export interface WelcomeGuideStatus {
  shared?: boolean;
  requested?: boolean;
  /** Absent until the owner has shared the guide. */
  publishedAt?: string;
}

/** A person or a place to call. */
export interface Contact {
  name?: string;
  address?: string;
  phoneNumber?: string;
  notes?: string;
  website?: string;
  email?: string;
  openingTimes?: string;
  emergencyPhone?: string;
  /** The owner has an account there, such as at the vet's. */
  hasAccount?: boolean;
  isEmergencyContact?: boolean;
}

export interface HomeDetails {
  address?: string;
  contacts?: Contact[];
  howToGetThere?: string;
  kitchenAppliances?: string[];
  kitchenAppliancesOther?: string;
  kitchenSpecialInstructions?: string;
  heatingInstructions?: string;
  waterInstructions?: string;
  electricityInstructions?: string;
  garbageAndRecyclingInstructions?: string;
  cleaningInstructions?: string;
  hasCleaner?: boolean;
  cleanerDetails?: string;
  roomsInstructions?: string;
  roomsExtraFeatures?: string[];
  roomsSpecialInstructions?: string;
  hasFirstAidKit?: boolean;
  firstAidKitInstructions?: string;
  houseRules?: string;
  toysAndActivities?: string;
  homeExtraInformation?: string;
  doorsAndWindowsInstructions?: string;
  spareKeysContacts?: Contact;
  securityAlarmInstructions?: string;
  fireAlarmInstructions?: string;
  securityExtraInformation?: string;
  wifiSpeed?: string;
  wifiDetails?: string;
  phoneDetails?: string;
  phoneSignal?: string;
  audioDetails?: string;
  tvDetails?: string;
  hasHomeOffice?: boolean;
  desktopAvailable?: string;
  desktopInstructions?: string;
  hifiExtraInformation?: string;
  indoorPlantsInstructions?: string;
  outdoorSpaceDetails?: string[];
  gardeningInstructions?: string;
  hasGardener?: boolean;
  gardenerDetails?: string;
  gardenExtraInformation?: string;
  postDetails?: string;
}

/** How to care for the pets, in addition to each pet's own record. */
export type PetsDetails = Omit<Partial<Pet>, 'id'>;

export interface TransportDetails {
  carNeeded?: boolean;
  useOfCar?: boolean;
  carDetails?: string;
  carInsuranceDetails?: string;
  carParking?: string;
  busDetails?: string;
  trainDetails?: string;
  taxiDetails?: string;
  carHireDetails?: string;
}

export interface NeighbourhoodDetails {
  neighbourhoodExtraInformation?: string;
}

export interface EmergencyDetails {
  nominatedPeople?: Contact[];
  veterinaryInformation?: Contact;
  hospitalDetails?: Contact;
  pharmacyDetails?: Contact;
  dentistDetails?: Contact;
  repairsContactDetails?: string;
  policeContactDetails?: string;
}

/** The owner's information for the sitter about the home. */
export interface WelcomeGuide {
  homeDetails?: HomeDetails;
  petsDetails?: PetsDetails;
  transportDetails?: TransportDetails;
  neighbourhoodDetails?: NeighbourhoodDetails;
  emergencyDetails?: EmergencyDetails;
  /** Loaded by a separate request. */
  photos?: Media[];
}

/** A place near the home that the owner recommends. */
export interface PlaceOfInterest {
  id?: string;
  category?: string;
  name?: string;
  whyRecommended?: string;
  phoneNumber?: string;
  website?: string;
  petFriendly?: boolean;
  dateCreated?: string;
  listingId?: string;
  userId?: string;
  media?: Media[];
}

export interface PlacesOfInterest {
  shoppingForFood: PlaceOfInterest[];
  restaurantsAndPubs: PlaceOfInterest[];
  favouriteCafes: PlaceOfInterest[];
  niceWalks: PlaceOfInterest[];
  localAttractions: PlaceOfInterest[];
}
