/*
 * Builds welcome guides as plain data: one that has little more than empty lists, and one with
 * invented texts throughout. The full guide is a template into which the household's owner, town,
 * pets and car flags are inserted. It asks `vetIn` for the pets' usual vet, while its emergency
 * section names a fixed animal hospital. The vet is picked from the town's name alone, with no
 * stored choice, so separate callers agree on it. Each call creates new objects and lists, so a
 * change to one guide doesn't reach another.
 */
import { isInBritain, phoneIn } from './countries';
import type { WelcomeGuide } from './records';

/** A guide right after its creation, without content. */
export const emptyGuide = (): WelcomeGuide => ({
  homeDetails: { kitchenAppliances: [], roomsExtraFeatures: [], outdoorSpaceDetails: [] },
  petsDetails: { personality: [] },
  transportDetails: {},
  neighbourhoodDetails: {},
  emergencyDetails: {},
});

/**
 * Each row has a name, a street, opening times and the number that `vetIn` passes to `phoneIn`.
 * The number after it serves as the emergency line, so two rows must not have adjacent numbers.
 * The order and count of the rows matter too: the row is picked by a remainder, so adding,
 * removing or moving one gives some towns another vet. `as const` keeps the rows as tuples, so the
 * last item has a numeric type.
 */
const VETS = [
  ['Old Mill Veterinary Surgery', '2 Mill Street', '8.00 to 18.30', 245],
  ['Bridge Vets', '15 Bridge Road', '8.30 to 19.00', 251],
  ['The Animal Practice', '4 Station Square', '9.00 to 18.00', 263],
  ['Doctor Ames and Daughter', '31 Chapel Hill', '7.30 to 17.30', 274],
  ['Green Door Vets', '8 Garden Row', '8.00 to 20.00', 287],
] as const;

/** All homes of a town have the same vet. */
export const vetIn = (town: string) => {
  // The length of the town's name plus its first character code, modulo the five rows, gives the
  // index. For "York" that is 4 + 89 = 93, and 93 % 5 = 3, so the town gets Doctor Ames and
  // Daughter with number 274. An empty name has no first character: the index becomes NaN, the
  // lookup finds nothing, and the first row is used.
  const [name, street, openingTimes, number] =
    VETS[(town.length + town.charCodeAt(0)) % VETS.length] ?? VETS[0];
  // The names and streets in the table are English, so towns elsewhere get a neutral name and
  // address. Their row still counts, because the opening times and the phone number below come
  // from it.
  const place = isInBritain(town)
    ? { name, address: `${street}, ${town}` }
    : { name: 'Veterinary clinic', address: `By the station, ${town}` };
  // The emergency line is the row's number plus one, so for "York" `phoneIn` gets 274 for the
  // surgery and 275 for emergencies.
  return {
    ...place,
    phoneNumber: phoneIn(town, number),
    openingTimes,
    emergencyPhone: phoneIn(town, number + 1),
    hasAccount: true,
  };
};

/**
 * What varies between full guides; the rest of their content is fixed.
 */
interface Household {
  ownerName: string;
  town: string;
  /**
   * Already joined into one text, because it is put into the middle of a sentence as it is.
   */
  petNames: string;
  /**
   * Only sets `carNeeded`. It is independent of the next flag: a home can need a car without
   * offering one.
   */
  isCarNeeded: boolean;
  /**
   * Sets `useOfCar` and also decides whether the texts about the car and its insurance have
   * content. Without a car both are empty strings, so the fields are still present.
   */
  isCarIncluded: boolean;
}

/** A guide with content in every field. */
export const fullGuide = ({ ownerName, town, petNames, ...car }: Household): WelcomeGuide => ({
  homeDetails: {
    address: `7 Lantern Lane, ${town}`,
    contacts: [
      {
        name: ownerName,
        phoneNumber: '+44 7700 900 114',
        email: 'travelling@example.com',
        notes: 'Write at any hour. Pictures are always welcome!',
      },
      { name: 'Tom Ashby', phoneNumber: '+44 7700 900 287', notes: 'An old friend who knows the house well' },
    ],
    howToGetThere: 'Five minutes on foot from the station: left at the bakery, then the blue door.',
    kitchenAppliances: ['gas', 'cooker', 'dishwasher', 'washing machine', 'vacuum cleaner'],
    kitchenAppliancesOther: 'Bread maker',
    kitchenSpecialInstructions: 'The left hob lights on the second try. Be patient with it.',
    heatingInstructions: 'The thermostat hangs in the hall; 19 degrees keeps everyone happy.',
    waterInstructions: 'The main tap is under the kitchen sink.',
    electricityInstructions: 'The fuse box is behind the coats.',
    garbageAndRecyclingInstructions: 'Recycling on Tuesdays, everything else every second Friday.',
    cleaningInstructions: 'A quick sweep of pet hair is all we ask.',
    hasCleaner: true,
    cleanerDetails: 'Maria comes on Thursdays at ten and has a key of her own.',
    roomsInstructions: 'Your bed is made and there are two towels on it, and more in the cupboard.',
    roomsExtraFeatures: ['bathtub'],
    roomsSpecialInstructions: 'The bath fills slowly and empties fast. Don’t pull the plug by accident.',
    hasFirstAidKit: true,
    firstAidKitInstructions: 'In the bathroom, top shelf.',
    houseRules: 'Shoes off upstairs, please.',
    homeExtraInformation: 'The floor creaks in the hall. It always has.',
    doorsAndWindowsInstructions: 'Lift the back door a little as you lock it.',
    spareKeysContacts: {
      name: 'Mrs Abbott',
      address: '9 Lantern Lane',
      phoneNumber: '+44 1632 960 118',
      notes: 'Home most afternoons',
      isEmergencyContact: true,
    },
    securityAlarmInstructions: 'The panel is by the front door. We will show you the code when you arrive.',
    fireAlarmInstructions: 'Landing and kitchen; tested every month.',
    securityExtraInformation: 'The porch light switches itself on at dusk.',
    wifiSpeed: 'high speed',
    wifiDetails: 'The name and the password are on the router.',
    phoneSignal: 'good',
    phoneDetails: 'Let the landline ring: only salespeople know the number.',
    audioDetails: 'The kitchen speaker pairs with any phone. Help yourself to the records.',
    tvDetails: 'The small remote does everything.',
    hasHomeOffice: true,
    desktopAvailable: 'yes',
    desktopInstructions: 'Sign in as "Guest". The printer needs a moment to wake up.',
    hifiExtraInformation: 'Chargers and adapters are in the top drawer of the desk.',
    indoorPlantsInstructions: 'One glass of water each on Sundays.',
    outdoorSpaceDetails: ['garden', 'patio'],
    gardeningInstructions: 'Water whatever is in pots in the evening when it was hot.',
    hasGardener: true,
    gardenerDetails: 'Ben comes every other Monday and lets himself in by the side gate.',
    gardenExtraInformation: 'Pick whatever is ripe.',
    postDetails: 'Leave it in the basket by the door.',
    toysAndActivities: 'Board games under the stairs.',
  },
  petsDetails: {
    personality: ['happy', 'totally chilled'],
    feedingInstructions: `The times stand under “Responsibilities”. What’s in the tall cupboard is for ${petNames}.`,
    exerciseAndPlay: 'Each of them has a page with what they like and what they only pretend to like.',
    veterinaryInformation: vetIn(town),
  },
  transportDetails: {
    carNeeded: car.isCarNeeded,
    useOfCar: car.isCarIncluded,
    carDetails: car.isCarIncluded ? 'The green hatchback is yours. Its key hangs in the hall.' : '',
    carInsuranceDetails: car.isCarIncluded
      ? 'Send us a picture of your licence and we will add you to the policy.'
      : '',
    carParking: 'Free in the street; the drive takes one small car.',
    busDetails: 'Number 4 to the centre, every twelve minutes.',
    trainDetails: 'Two an hour until eleven at night.',
    taxiDetails: 'Station Cabs take pets: +44 1632 960 377',
    carHireDetails: 'There is a desk at the station, open until six.',
  },
  neighbourhoodDetails: {
    neighbourhoodExtraInformation: `Quiet and friendly. ${ownerName}'s neighbours know that you are coming.`,
  },
  emergencyDetails: {
    nominatedPeople: [
      { name: 'Hannah Pike', phoneNumber: '+44 1632 960 402', notes: 'Lives two streets away' },
      {
        name: 'Leo Marsh',
        phoneNumber: '+44 7700 900 431',
        email: 'leo@example.com',
        notes: 'May decide for us at the vet’s',
        hasAccount: true,
      },
      { name: 'Ruth Okafor', phoneNumber: '+44 7700 900 458', notes: 'Has a van, and is up at all hours' },
    ],
    veterinaryInformation: {
      name: 'Riverside Animal Hospital',
      address: `40 Ferry Road, ${town}`,
      phoneNumber: '+44 1632 960 470',
      email: 'night@riverside.example',
      website: 'www.riverside.example',
      openingTimes: 'Day and night',
    },
    hospitalDetails: { name: `${town} General`, phoneNumber: '+44 1632 960 500', address: 'Park Road' },
    pharmacyDetails: {
      name: 'Corner Pharmacy',
      phoneNumber: '+44 1632 960 511',
      openingTimes: '9.00 to 19.00',
    },
    dentistDetails: { name: 'Bright & Sons', phoneNumber: '+44 1632 960 522' },
    repairsContactDetails: 'Joe fixes everything: +44 1632 960 533',
    policeContactDetails: 'The station is opposite the library.',
  },
});
