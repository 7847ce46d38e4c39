/*
 * Checks which blocks and rows a guide produces from the fields that are filled in. Raw records go
 * through the normalisers in `content`, then through the block builders, and `outline` flattens
 * the result into one short string. A single comparison thus covers which blocks appear, their
 * order, the larger gaps and the lines between them. The bodies of the texts aren't compared, so
 * most fields are just 'x'.
 */
import { getPlacesOfInterest, getWelcomeGuide } from '../../../model/normalisers/welcomeGuide';
import type { HomeDetails, WelcomeGuide } from '../../../model/records/welcomeGuide';
import { rowsOf } from '../categories/rows';
import type { Block } from './block';
import { contactBlocks, emergencyBlocks, transportBlocks } from './categoryBlocks';
import { sectionBlocks } from './sectionBlocks';

/** The heading of each block. "^" stands for the larger gap above it, "_" for the line below it. */
const outline = (blocks: Block[]) =>
  blocks
    .map(({ newSection, title, subtitle, subtitleRaw, type, hasBorder }) =>
      [newSection && '^', title ?? subtitle ?? subtitleRaw ?? type, hasBorder && '_']
        .filter(Boolean)
        .join(''),
    )
    .join(' ');

/**
 * Each category becomes a place that has no other field, which is enough to fill the section it
 * belongs to. The side is fixed to the owner, so the sitter's wording isn't covered through this
 * helper.
 */
const content = (guide: WelcomeGuide, ...categories: string[]) => ({
  side: 'owner' as const,
  guide: getWelcomeGuide(guide),
  places: getPlacesOfInterest(categories.map((category) => ({ category }))),
});

/**
 * Contacts with nothing but a name, the one field that `spareKeys` insists on and that
 * `contactUnderName` uses as the heading.
 */
const [ann, bob, cy] = [{ name: 'Ann' }, { name: 'Bob' }, { name: 'Cy' }];

// The first block has no "^", because `groups` clears the larger gap there. In the second case,
// heating is followed by electricity, so heating gets "_" although water between them is empty,
// and electricity as the last of its group gets none. Empty expectations show fields that don't
// fill a page by themselves: `hasCleaner` without details, or `waterInstructions`, which belongs
// to another section.
test.each<[Parameters<typeof sectionBlocks>[0], HomeDetails, string]>([
  ['homeDetails', { hasCleaner: true }, ''],
  [
    'homeDetails',
    { heatingInstructions: 'x', electricityInstructions: 'x', cleanerDetails: 'x', roomsInstructions: 'x' },
    'heaterWaterElectricity heatingInstructions_ electricityMains cleanerDetails ^rooms instructions',
  ],
  [
    'homeDetails',
    { kitchenAppliances: ['oven'], hasFirstAidKit: true, houseRules: 'x', toysAndActivities: 'x' },
    'kitchenFeatures kitchenAppliances ^firstAidKit haveFirstAid ^houseRules_ text ^activityLeisureEquipment text',
  ],
  [
    'security',
    { spareKeysContacts: { notes: 'x' }, fireAlarmInstructions: 'x' },
    'alarms fireAlarmInformation',
  ],
  [
    'security',
    { doorsAndWindowsInstructions: 'x', spareKeysContacts: ann },
    'doorsWindows text ^spareKeys whoHasSpareKeys',
  ],
  ['wifiPhoneTVAudio', { wifiDetails: 'x', phoneSignal: 'good' }, 'wifi_ wifiDetails ^phone mobileSignal'],
  ['wifiPhoneTVAudio', { phoneDetails: 'x' }, 'phone'],
  ['wifiPhoneTVAudio', { desktopInstructions: 'x' }, 'homeOffice_ specialInstructions'],
  ['plantsGarden', { waterInstructions: 'x' }, ''],
  [
    'plantsGarden',
    { gardeningInstructions: 'x', hasGardener: true },
    'gardenPatio gardeningInstructions_ hasGardener',
  ],
  [
    'plantsGarden',
    { indoorPlantsInstructions: 'x', outdoorSpaceDetails: ['patio'], gardenerDetails: 'x' },
    'indoorPlants wateringCareInstructions ^gardenPatio_ specialNotes',
  ],
])('%s of %j', (section, homeDetails, expected) => {
  expect(outline(sectionBlocks(section, content({ homeDetails })))).toBe(expected);
});

// Index 1 is the contact's card, since the heading of the spare keys comes first when no doors and
// windows text precedes it.
test('the person with the spare keys is called the emergency contact only if marked as such', () => {
  const noteOf = (isEmergencyContact: boolean) =>
    sectionBlocks(
      'security',
      content({ homeDetails: { spareKeysContacts: { ...ann, isEmergencyContact } } }),
    )[1].labelRaw;
  expect([noteOf(true), noteOf(false)]).toEqual(['Ann is emergency contact', undefined]);
});

// The blocks are built while the table is being evaluated, so an exception in a builder stops the
// whole file from loading instead of failing one case. `transportBlocks` doesn't use `groups`,
// which is why "^publicTransport" keeps its larger gap even as the first block.
test.each([
  [contactBlocks({ howToGetThere: 'x' }), ''],
  [contactBlocks({ contacts: [ann, bob] }), 'Ann_ Bob_'],
  [transportBlocks({ carDetails: 'x', carInsuranceDetails: 'x', carParking: 'x' }, 'owner'), ''],
  [transportBlocks({ carNeeded: true, carDetails: 'x' }, 'owner'), 'car carDetails'],
  [transportBlocks({ carNeeded: true, carDetails: 'x' }, 'sitter'), 'car'],
  [transportBlocks({ useOfCar: true }, 'sitter'), 'car_'],
  [transportBlocks({ busDetails: 'x', trainDetails: 'x' }, 'owner'), '^publicTransport buses_ trains'],
  [emergencyBlocks({ nominatedPeople: [] }), ''],
  [
    emergencyBlocks({ nominatedPeople: [ann, bob, cy], policeContactDetails: 'x' }),
    'emergencyContact Ann_ Bob_ Cy ^localPolice',
  ],
  [
    emergencyBlocks({ hospitalDetails: ann, dentistDetails: bob }),
    'medicalSurgery hospitalInformation_ dentistInformation',
  ],
  [
    emergencyBlocks({ veterinaryInformation: ann, repairsContactDetails: 'x' }),
    'veterinarySurgery_ Ann ^repairs',
  ],
])('the blocks of a tab without rows, case %#', (blocks, expected) => expect(outline(blocks)).toBe(expected));

/**
 * Fills only the section "neighbourhoodOther", to show that it is listed beside another filled
 * section but can't bring up the tab by itself.
 */
const otherInformation = { neighbourhoodDetails: { neighbourhoodExtraInformation: 'x' } };

// Calendar and photos count as filled even for an empty home. The constant assertion keeps the tab
// names as literals, which `rowsOf` requires.
test.each([
  ['home', content({ homeDetails: {} }), ['calendar', 'photos']],
  ['home', content({ homeDetails: { waterInstructions: 'x' } }), ['homeDetails', 'calendar', 'photos']],
  [
    'home',
    content({ homeDetails: { postDetails: 'x', securityExtraInformation: 'x' } }),
    ['security', 'post', 'calendar', 'photos'],
  ],
  ['neighbourhood', content({}, 'restaurant_or_pub'), ['favouriteRestaurantsPubs']],
  ['neighbourhood', content(otherInformation, 'walk'), ['niceWalks', 'neighbourhoodOther']],
  ['neighbourhood', content(otherInformation, 'gym'), []],
] as const)('the enabled rows of %s, case %#', (category, given, expected) => {
  // An unfilled row gives an empty list, which `flatMap` drops, so only the enabled ids remain in
  // their order.
  expect(rowsOf(category, given).flatMap(({ id, isFilled }) => (isFilled ? id : []))).toEqual(expected);
});
