/*
 * Supplies welcome guides in two ways: three hand-written sets of an owner's texts, and a function
 * that builds a complete guide from a listing and its member. The hand-written sets are constants
 * that may leave out whole sections, while `plainGuide` has to return all five. It combines facts
 * from the listing with stock texts from `HOMES` and `AROUND`, and asks the marketplace helpers
 * for a street, phone numbers and a vet that go with the town. The index `nth` steers every pick,
 * so a caller varies the guides by passing different numbers. The order of the spreads decides
 * which source wins for a field.
 */
import { phoneIn, streetIn } from '../../marketplace/countries';
import type { Listing, Member, WelcomeGuide } from '../../marketplace/records';
import { emptyGuide, vetIn } from '../../marketplace/welcomeGuides';
import { hasGarden } from '../homeWords';
import { pickText } from '../texts';

/** An owner's own texts for a welcome guide. All other fields come from `fullGuide`. */
export type GuideWords = Partial<WelcomeGuide>;

/**
 * The sparsest of the three: only the home and transport sections are present, so pets,
 * neighbourhood and emergencies have to come from elsewhere, as do the address and the contacts.
 * `Partial` works on the top level only: a section may be missing, but one that is present must
 * satisfy its full type by itself. Code that reads this constant directly therefore has to expect
 * undefined sections. `carParking` is filled in although `carNeeded` is false, because the two are
 * independent: a sitter may still arrive by car. `useOfCar` isn't stated here, unlike in the other
 * two guides.
 */
export const bathGuide: GuideWords = {
  homeDetails: {
    howToGetThere:
      'From the station take the 6 up the hill, or walk if you’ve had your breakfast. It’s the green door with a nose behind it.',
    kitchenSpecialInstructions: 'The left hob lights on the second try. Be patient with it.',
    heatingInstructions:
      'The thermostat hangs in the hall. Nineteen degrees keeps everybody happy but Mabel.',
    roomsInstructions:
      'You’re at the top, in the room with the bath. Mind the third stair, it creaks and wakes the dog.',
    houseRules: 'Slippers above knee height, please.',
    homeExtraInformation: 'If you hear steps at night, it’s Mabel getting down from the wardrobe.',
    indoorPlantsInstructions: 'One glass of water each on Sundays. The fern in the loo gets two.',
    gardeningInstructions: 'Only the pots by the back door. The rest is meant to look like that.',
    toysAndActivities: 'Board games on the second landing. Cluedo has no rope any more; ask Biscuit.',
  },
  transportDetails: {
    carNeeded: false,
    carParking: 'Permits for two days are in the blue bowl. After that it’s the park-and-ride.',
    busDetails: 'The 6 from the corner, every twenty minutes.',
    trainDetails: 'Bristol in a quarter of an hour, London in an hour and a half.',
    taxiDetails: 'Abbey Cabs take wet dogs: +44 1632 960 377',
  },
};

/**
 * Fills all five sections. The neighbour at the farm appears three times, as contact, key holder
 * and nominated person, with the same phone number typed out each time, so a change has to be made
 * in all three places. `hasAccount` is set only for the second nominated person; for the first
 * it's undefined, not false. `carNeeded: true` together with `useOfCar: false` means that the
 * sitter has to bring a car. Appliances from the list go into `kitchenAppliances`, and anything
 * that needs free words goes into `kitchenAppliancesOther`. The vet is given under emergencies
 * only, as `petsDetails` has no `veterinaryInformation` here.
 */
export const keswickGuide: GuideWords = {
  homeDetails: {
    address: 'Hollin Cottage, Fell Lane, Keswick',
    contacts: [
      {
        name: 'Imogen',
        phoneNumber: '+44 7700 900 141',
        notes: 'I’m two hours behind you and always glad of a picture.',
      },
      {
        name: 'Denny Tyson',
        phoneNumber: '+44 1632 960 319',
        notes: 'At the farm. Let it ring, he’s outside.',
      },
    ],
    spareKeysContacts: {
      name: 'Denny Tyson',
      address: 'Fell Lane Farm',
      phoneNumber: '+44 1632 960 319',
      notes: 'On the nail in the milking parlour',
      isEmergencyContact: true,
    },
    doorsAndWindowsInstructions: 'The bedroom window is held by a spoon. It’s the right spoon.',
    securityAlarmInstructions: 'That would be Fell.',
    fireAlarmInstructions: 'Over the stairs. It doesn’t like toast.',
    securityExtraInformation: 'We don’t lock the shed. Nobody wants what’s in it.',
    postDetails: 'Comes about noon, if there is any. Put it behind the clock.',
    cleaningInstructions: 'Sweep the porch, that’s where it all ends up.',
    howToGetThere:
      'Left at the chapel, through the ford if it’s low, round by the farm if it isn’t. The key is in the left boot.',
    kitchenAppliances: ['cooker', 'washing machine', 'dishwasher'],
    kitchenAppliancesOther: 'A toasting fork',
    kitchenSpecialInstructions: 'The cooker trips the fuse if the kettle’s on. One or the other.',
    heatingInstructions:
      'That’s the log burner. Two small logs, door ajar for five minutes, then shut it and leave it alone.',
    waterInstructions: 'Comes off the fell and is a bit brown after rain. It’s peat, and it makes good tea.',
    electricityInstructions: 'Fuses are in the pantry, behind the jam.',
    garbageAndRecyclingInstructions: 'Take it down to the lane on Thursday night, with a stone on the lid.',
    hasCleaner: false,
    cleanerDetails: '',
    roomsInstructions:
      'You’re in the front bedroom. There are two more blankets in the chest, you’ll want one.',
    roomsSpecialInstructions: 'Boots dry on the rack over the bath, so take them down before you run it.',
    houseRules: 'Boots off in the porch. That’s the only one.',
    homeExtraInformation: 'The tapping in the roof is a jackdaw called Alan.',
    wifiSpeed: 'basic',
    wifiDetails: 'Good enough for the weather forecast, which is wrong anyway. The password’s on the fridge.',
    phoneSignal: 'poor',
    phoneDetails: 'Stand on the bench by the gate and face the lake.',
    indoorPlantsInstructions: 'There’s one geranium. It has survived us so far.',
    gardeningInstructions: 'None. The sheep from next door see to the grass.',
    hasGardener: false,
    gardenerDetails: '',
    gardenExtraInformation: 'Keep the top gate shut, or the sheep see to the geranium.',
    toysAndActivities: 'Maps in the dresser, dominoes on top of it.',
  },
  petsDetails: {
    personality: ['calm', 'independent'],
    feedingInstructions:
      'Both at five. Fell’s is in the bin with the dent, Tarn’s pouches are in the drawer that sticks.',
    exerciseAndPlay:
      'Fell does an hour on the flat and will let you know about the last ten minutes. Tarn sees to herself.',
  },
  transportDetails: {
    carNeeded: true,
    useOfCar: false,
    carParking: 'On the grass by the wall. Not under the ash tree, on account of Alan.',
    busDetails: 'The 77 stops at the chapel in summer. In winter it’s an idea more than a bus.',
    trainDetails: 'From Penrith, half an hour by road.',
    taxiDetails: 'Ask for Denise: +44 1632 960 381',
  },
  neighbourhoodDetails: {
    neighbourhoodExtraInformation:
      'Mr Tyson at the farm knows that you’re there and will pretend that he doesn’t. He’s got a tractor if you need one.',
  },
  emergencyDetails: {
    nominatedPeople: [
      { name: 'Denny Tyson', phoneNumber: '+44 1632 960 319', notes: 'Has a tractor' },
      {
        name: 'Bea Vale',
        phoneNumber: '+44 7700 900 163',
        notes: 'My sister in Penrith. May decide for me at the vet’s',
        hasAccount: true,
      },
    ],
    veterinaryInformation: {
      name: 'Penrith Night Vets',
      address: 'Ullswater Road, Penrith',
      phoneNumber: '+44 1632 960 344',
      openingTimes: 'Day and night',
    },
    hospitalDetails: {
      name: 'The cottage hospital',
      phoneNumber: '+44 1632 960 350',
      address: 'Chapel Road',
    },
    pharmacyDetails: { name: 'Mossop’s', phoneNumber: '+44 1632 960 352', openingTimes: '9.00 to 17.30' },
    dentistDetails: { name: 'Miss Graves', phoneNumber: '+44 1632 960 356' },
    repairsContactDetails: 'Denny again. He’ll say that it can’t be done and then he’ll do it.',
    policeContactDetails: 'By the market hall, when they’re in. On the fell, ask for Mountain Rescue.',
  },
};

/**
 * Has the same five sections as the guide before it, but says nothing about `kitchenAppliances`,
 * `wifiSpeed`, `wifiDetails` or `phoneSignal`, so those have to be supplied from outside the
 * constant. Two people appear twice with the same number: the brother as contact and nominated
 * person, the neighbour as key holder and nominated person. Keep each pair equal when you edit
 * one. The brother's entries differ in form, with the first name alone in one and the full name in
 * the other, so comparing names wouldn't match them. `hasCleaner` is true here, and
 * `cleanerDetails` says which day to expect her.
 */
export const taviraGuide: GuideWords = {
  homeDetails: {
    address: 'Rua do Poço 19, Tavira',
    contacts: [
      {
        name: 'Ines',
        phoneNumber: '+351 555 010 141',
        notes: 'A message is best. I’ll answer between meals.',
      },
      {
        name: 'Rui',
        phoneNumber: '+351 555 010 152',
        notes: 'My brother. He has the boat with the blue stripe.',
      },
    ],
    spareKeysContacts: {
      name: 'Dona Lurdes',
      address: 'Rua do Poço 12',
      phoneNumber: '+351 555 010 118',
      notes: 'Go in the afternoon and take a chair, it won’t be quick',
      isEmergencyContact: true,
    },
    doorsAndWindowsInstructions: 'Pull the front door towards you, turn, and push. It’s older than the lock.',
    securityAlarmInstructions: 'We have none. We have Dona Lurdes.',
    fireAlarmInstructions: 'One in the kitchen. The blanket hangs next to the grill.',
    securityExtraInformation: 'Shut the door to the roof when you go out. Sardinha has her own way in.',
    postDetails: 'It comes through the door and Sol lies on it.',
    cleaningInstructions: 'Sand, mostly. The soft broom is for the tiles.',
    howToGetThere:
      'Over the old bridge, up the steps, and look for the door with the brass hand. Knock anyway, Sardinha likes it.',
    kitchenAppliancesOther: 'A grill for sardines, on the roof',
    kitchenSpecialInstructions: 'The gas bottle is under the sink. Turn it a quarter when you go to bed.',
    heatingInstructions: 'There is none. There are blankets, a small stove on wheels, and noon.',
    waterInstructions: 'You can drink it, but we buy ours. The five-litre bottles are behind the door.',
    electricityInstructions: 'The box is on the stairs. If it all goes dark, the iron did it.',
    garbageAndRecyclingInstructions:
      'The green bins on the square, any evening. Tie it well, there are gulls.',
    hasCleaner: true,
    cleanerDetails: 'Dona Graça comes on Fridays at nine. She’ll make you coffee, don’t argue.',
    roomsInstructions: 'Take the back bedroom when it’s hot and the front one when there’s music.',
    roomsSpecialInstructions: 'Shutters closed from noon till five, and the house stays cool.',
    houseRules: 'No shoes on the tiles at siesta time. The neighbours hear everything.',
    homeExtraInformation: 'The bell at three in the morning is the church. It’s been wrong since 1987.',
    indoorPlantsInstructions: 'They’re all on the terrace.',
    gardeningInstructions: 'A can for the lemon every second evening. The rest live on sea air.',
    hasGardener: false,
    gardenerDetails: '',
    gardenExtraInformation: 'Bring in the cushions if the wind turns east.',
    toysAndActivities:
      'Bats and a ball for the beach, and a chess set without a bishop. Use the pepper mill.',
  },
  petsDetails: {
    personality: ['calm', 'friendly'],
    feedingInstructions:
      'Supper at seven for both, on the terrace when it’s fine. Sardinha has a spoonful at breakfast as well, and Sol looks away.',
    exerciseAndPlay: 'Sol goes along the river early and late. Sardinha has her own engagements.',
  },
  transportDetails: {
    carNeeded: false,
    useOfCar: false,
    carParking: 'By the market, on the far side of the river. Don’t try our street.',
    busDetails: 'To Faro from the bus station, every hour or so.',
    trainDetails: 'The little train along the coast. Sit on the left.',
    taxiDetails: 'There are three at the bridge. Senhor Lino lets dogs in.',
  },
  neighbourhoodDetails: {
    neighbourhoodExtraInformation:
      'At number 12 they’ll tell you that Sardinha is theirs. She tells them that too.',
  },
  emergencyDetails: {
    nominatedPeople: [
      {
        name: 'Rui Carvalho',
        phoneNumber: '+351 555 010 152',
        notes: 'May decide for us at the vet’s',
        hasAccount: true,
      },
      { name: 'Dona Lurdes', phoneNumber: '+351 555 010 118', notes: 'Knows everybody who can help' },
    ],
    veterinaryInformation: {
      name: 'Clínica das Salinas',
      address: 'Estrada das Salinas, Tavira',
      phoneNumber: '+351 555 010 190',
      openingTimes: 'Day and night',
    },
    hospitalDetails: {
      name: 'The hospital in Faro',
      phoneNumber: '+351 555 010 195',
      address: 'Half an hour by taxi',
    },
    pharmacyDetails: {
      name: 'Farmácia da Ponte',
      phoneNumber: '+351 555 010 197',
      openingTimes: '9.00 to 20.00',
    },
    dentistDetails: { name: 'Dr Brito', phoneNumber: '+351 555 010 199' },
    repairsContactDetails: 'Senhor Lino from the taxis is also a plumber. One trip, one price.',
    policeContactDetails: 'Behind the market.',
  },
};

/** Short texts that fit any home. */
const HOMES: readonly WelcomeGuide['homeDetails'][] = [
  {
    kitchenAppliances: ['cooker', 'dishwasher', 'microwave'],
    kitchenSpecialInstructions: 'The oven runs hot. Take twenty degrees off.',
    heatingInstructions: 'It runs by itself. The plus button gives you an extra hour.',
    waterInstructions: 'The hot tap needs a minute. The stopcock is under the sink.',
    garbageAndRecyclingInstructions: 'There’s a calendar for the bins inside the cupboard door.',
    roomsInstructions: 'Yours is the bed with the reading lamp.',
    houseRules: 'Shoes off, please. There are slippers by the door.',
    securityAlarmInstructions: 'There’s none. Just lock up when you go out.',
    wifiDetails: 'Guests have a network of their own. The password is on the fridge.',
    audioDetails: 'The radio is as old as it looks. Turn the knob slowly.',
    indoorPlantsInstructions: 'Only the one in the kitchen, and it hangs its leaves to tell you.',
    postDetails: 'In a pile, anywhere dry.',
    toysAndActivities: 'A box of jigsaws. What’s missing is written on the lids.',
    homeExtraInformation: 'The switch for the bathroom light is outside. Everybody gets caught once.',
  },
  {
    kitchenAppliances: ['gas', 'hob', 'washing machine'],
    kitchenSpecialInstructions: 'Press, turn, count to five, let go. Then it’s lit.',
    heatingInstructions: 'The dial is next to the front door. Two turns to the right is warm.',
    electricityInstructions: 'Fuses are behind the mirror. It looks worse than it is.',
    garbageAndRecyclingInstructions: 'All outside, and the lids say what goes where.',
    roomsInstructions: 'Clean sheets are on, spare ones are in the drawer under the bed.',
    hasFirstAidKit: true,
    firstAidKitInstructions: 'Behind the towels.',
    houseRules: 'No smoking, and no candles left alone. Otherwise live here.',
    doorsAndWindowsInstructions: 'Turn the key twice and pull. Once isn’t enough.',
    wifiDetails: 'The password is on a card behind the router.',
    tvDetails: 'If there’s no picture, press the arrow until there is.',
    indoorPlantsInstructions: 'A glass each on Saturdays, and none for the cactus.',
    postDetails: 'On the table, please. The free papers can go straight out.',
    homeExtraInformation: 'Something ticks when the heating comes on. That’s all it does.',
  },
  {
    kitchenAppliances: ['electric', 'cooker', 'washing machine', 'dishwasher'],
    kitchenSpecialInstructions: 'Use up whatever’s in the fridge. The coffee is in the tin that says “tea”.',
    heatingInstructions: 'Each radiator has its own knob. Three is plenty.',
    electricityInstructions: 'Oven and washing machine at once are too much for the fuse.',
    cleaningInstructions: 'Leave the sheets on the bed when you go.',
    roomsInstructions: 'Half the wardrobe is empty, and there’s a second duvet on top of it.',
    houseRules: 'Friends for dinner, yes. Friends for the week, no.',
    doorsAndWindowsInstructions: 'The front door locks by itself, so take the key. Always.',
    fireAlarmInstructions: 'It hears toast. Wave a towel at it.',
    wifiDetails: 'Point your phone at the little picture next to the light switch.',
    phoneDetails: 'Calls are best made near a window.',
    tvDetails: 'Films are on the second button. What you’ve begun you may finish.',
    postDetails: 'If something has to be signed for, sign for it.',
  },
  {
    kitchenAppliances: ['hob', 'microwave', 'vacuum cleaner'],
    kitchenSpecialInstructions: 'The knives are sharp and live in the block.',
    heatingInstructions: 'Ask the white box by the bathroom. It takes half an hour to answer.',
    waterInstructions: 'You can drink it. Let it run for a moment in the morning.',
    garbageAndRecyclingInstructions: 'Glass goes back to the shop, the rest out to the bins.',
    roomsInstructions: 'There are two towels for each of you, and the good pillow is the flat one.',
    roomsSpecialInstructions: 'The shower has one opinion about temperature. Begin in the middle.',
    doorsAndWindowsInstructions: 'Windows shut when you go out, even the small ones.',
    securityExtraInformation: 'One lamp is on a timer. The place isn’t haunted.',
    wifiDetails: 'It sulks now and then. Pull the plug and count to ten.',
    hifiExtraInformation: 'Chargers for everything are in a shoe box under the desk.',
    indoorPlantsInstructions: 'From below, on the day when the bins go out.',
    postDetails: 'Nothing needs forwarding. It can wait.',
    toysAndActivities: 'Cards, dominoes, and a guitar with five strings.',
  },
];

/**
 * Each row is read by position in `plainGuide`: the bus text, then what the helper is called, then
 * the note about that helper. `as const` keeps the rows as fixed tuples of three, so taking out a
 * fourth value would be a type error; with plain string arrays it would compile. A new row must
 * keep this order, since the parts are all strings and a swap would go unnoticed. There are three
 * rows here against four in `HOMES`, and both lists are asked with the same `nth`.
 */
const AROUND = [
  ['The timetable hangs inside the front door.', 'My sister', 'Lives near and drives fast'],
  ['Pay with your card when you get on.', 'My brother', 'At work until five, then always there'],
  ['Ask at the shop. They know it better than the timetable does.', 'My cousin', 'Let it ring'],
] as const;

/** A short guide for a home without its own texts. It uses the home's record. */
export const plainGuide = (listing: Listing, { settings }: Member, nth: number): WelcomeGuide => {
  // Several facts change their name on the way into the guide: `responsibilities` becomes the
  // feeding instructions, `features` the extra information about the neighbourhood, `carRequired`
  // becomes `carNeeded`, and `carIncluded` becomes `useOfCar`. They're passed on as they are, so a
  // text written for the listing appears word for word in the guide. `wifiAvailable` is a value
  // such as 'none' and not a yes or no: it's copied to `wifiSpeed`, and 'none' also clears the
  // wifi text. A plain truthiness test would be wrong, because the string 'none' is truthy.
  const { location, features, responsibilities, wifiAvailable, carRequired, carIncluded } = listing;
  // Covers a listing with no location as well as a location with no name. Everything local below
  // hangs on this one value: the helper's phone number, the street, the end of the address and
  // both vet entries, so they all agree on the town. Without the fallback, the template for the
  // address would print the word “undefined” after the comma.
  const town = location?.name ?? '';
  // The three values come from a single row, so the note always fits the relative it describes:
  // “My brother” is the one who's “At work until five, then always there”. Picking them separately
  // could mix the rows. `relative` is a description and not a real name, yet it's used as the
  // helper's name.
  const [busDetails, relative, notes] = pickText(AROUND, nth);
  // One helper object is used twice, in the contacts of the home and as the nominated person for
  // emergencies, so name, number and note can't differ between the two sections. It's the same
  // object and not a copy: changing it through one section would show in the other. The number
  // passed to `phoneIn` moves with `nth`, so `nth` 4 gives 304 and `nth` 5 gives 305.
  const helper = { name: relative, phoneNumber: phoneIn(town, 300 + nth), notes };
  // In `homeDetails` later entries win: empty defaults, then facts from the records, then the
  // stock texts, then the wifi facts. The wifi lines must stay last, since every `HOMES` entry has
  // a `wifiDetails` that talks about a working network; for 'none' it's blanked, and otherwise
  // spreading `false` adds nothing. An `address` or `contacts` in a `HOMES` entry would replace
  // the ones built here. For `nth` from 0 up the house number lies between 2 and 91: 0 gives 2, 1
  // gives 39, 3 gives 2 + 111 % 90 = 23. A negative `nth` could fall below 2.
  return {
    homeDetails: {
      ...emptyGuide().homeDetails,
      address: `${streetIn(town, 2 + ((nth * 37) % 90))}, ${town}`,
      contacts: [{ name: settings.firstName, phoneNumber: settings.phone }, helper],
      outdoorSpaceDetails: hasGarden(listing) ? ['garden'] : [],
      ...pickText(HOMES, nth),
      wifiSpeed: wifiAvailable,
      ...(wifiAvailable === 'none' && { wifiDetails: '' }),
    },
    petsDetails: { feedingInstructions: responsibilities, veterinaryInformation: vetIn(town) },
    transportDetails: { carNeeded: carRequired, useOfCar: carIncluded, busDetails },
    neighbourhoodDetails: { neighbourhoodExtraInformation: features },
    emergencyDetails: { nominatedPeople: [helper], veterinaryInformation: vetIn(town) },
  };
};
