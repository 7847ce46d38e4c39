import type { WelcomeGuide } from './records';

/** A guide that the owner has begun and not filled in. */
export const emptyGuide = (): WelcomeGuide => ({
  homeDetails: { kitchenAppliances: [], roomsExtraFeatures: [], outdoorSpaceDetails: [] },
  petsDetails: { personality: [] },
  transportDetails: {},
  neighbourhoodDetails: {},
  emergencyDetails: {},
});

export const vetIn = (town: string) => ({
  name: 'Old Mill Veterinary Surgery',
  address: `2 Mill Street, ${town}`,
  phoneNumber: '+44 1632 960 245',
  openingTimes: '8.00 to 18.30',
  emergencyPhone: '+44 1632 960 246',
  hasAccount: true,
});

interface Household {
  ownerName: string;
  town: string;
  petNames: string;
}

/** A guide with something in every part. Telephone numbers are of the ranges kept for fiction. */
export const fullGuide = ({ ownerName, town, petNames }: Household): WelcomeGuide => ({
  homeDetails: {
    address: `7 Lantern Lane, ${town}`,
    howToGetThere: 'Five minutes on foot from the station: left at the bakery, then the blue door.',
    kitchenAppliances: ['gas', 'cooker', 'dishwasher', 'washing machine', 'vacuum cleaner'],
    kitchenSpecialInstructions: 'The left hob lights on the second try. Be patient with it.',
    heatingInstructions: 'The thermostat hangs in the hall; 19 degrees keeps everyone happy.',
    waterInstructions: 'The main tap is under the kitchen sink.',
    electricityInstructions: 'The fuse box is behind the coats.',
    garbageAndRecyclingInstructions: 'Recycling on Tuesdays, everything else every second Friday.',
    cleaningInstructions: 'A quick sweep of pet hair is all we ask.',
    hasCleaner: false,
    roomsInstructions: 'Sleep in the room with the garden view. The bed linen is fresh.',
    roomsExtraFeatures: ['bathtub'],
    hasFirstAidKit: true,
    firstAidKitInstructions: 'In the bathroom, top shelf.',
    houseRules: 'Shoes off upstairs, please.',
    doorsAndWindowsInstructions: 'Lift the back door a little as you lock it.',
    spareKeysContacts: {
      name: 'Mrs Abbott',
      address: '9 Lantern Lane',
      phoneNumber: '+44 1632 960 118',
      notes: 'Home most afternoons',
    },
    securityAlarmInstructions: 'There is none.',
    fireAlarmInstructions: 'Landing and kitchen; tested every month.',
    wifiSpeed: 'high speed',
    wifiDetails: 'The name and the password are on the router.',
    phoneSignal: 'good',
    tvDetails: 'The small remote does everything.',
    hasHomeOffice: true,
    indoorPlantsInstructions: 'One glass of water each on Sundays.',
    outdoorSpaceDetails: ['garden', 'patio'],
    gardeningInstructions: 'Water the tomatoes in the evening when it was hot.',
    hasGardener: false,
    postDetails: 'Leave it in the basket by the door.',
    toysAndActivities: 'Board games under the stairs.',
  },
  petsDetails: {
    personality: ['happy', 'totally chilled'],
    feedingInstructions: `${petNames} eat at eight and at six. The scoop lives in the bin.`,
    exerciseAndPlay: 'A long round in the morning, a short one before bed.',
    veterinaryInformation: vetIn(town),
  },
  transportDetails: {
    carNeeded: false,
    useOfCar: false,
    carParking: 'Free in the street; the drive takes one small car.',
    busDetails: 'Number 4 to the centre, every twelve minutes.',
    trainDetails: 'Two an hour until eleven at night.',
    taxiDetails: '+44 1632 960 377',
  },
  neighbourhoodDetails: {
    neighbourhoodExtraInformation: `Quiet and friendly. ${ownerName}'s neighbours know that you are coming.`,
  },
  emergencyDetails: {
    nominatedPeople: [
      { name: 'Hannah Pike', phoneNumber: '+44 1632 960 402', notes: 'Lives two streets away' },
    ],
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
