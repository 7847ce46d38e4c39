/*
 * Builds the blocks of every section that opens on a page of its own. `sectionBlocks` picks the
 * builder: most home sections read `homeDetails`, and the neighbourhood sections read the
 * recommended places or the neighbourhood's extra information. The larger builders hand all their
 * possible groups to `groups`, which joins the filled ones and clears the gap above the first.
 * `rowsOf` calls the same function just to see whether the list is empty, so a block returned
 * without any content behind it would enable a row that leads to a bare page.
 */
import type { GuideSection } from '../../../model/navigation/params/guide';
import type { Side } from '../../../model/records/common';
import type {
  HomeDetails,
  PlaceOfInterest,
  PlacesOfInterest,
  WelcomeGuide,
} from '../../../model/records/welcomeGuide';
import { texts } from '../../../texts/texts';
import type { Block } from './block';
import { anyOf, groups, heading, paragraph, text, when, withLinesBetween } from './building';

/** The gap below a heading is omitted if the heading has no content of its own. */
const gapBelowHeading = (content: unknown) => (content ? undefined : 0);

/**
 * The side changes only the subtitle of the kitchen notes; which blocks appear depends on the
 * fields alone.
 */
function aboutTheHome(home: HomeDetails, side: Side) {
  const { kitchenAppliances, kitchenSpecialInstructions: kitchenNotes } = home;
  // Each of these texts is given the ones after it. With heating and electricity filled but no
  // water, heating gets a line, water is skipped and electricity ends the group without one.
  const {
    heatingInstructions: heating,
    waterInstructions: water,
    electricityInstructions: electricity,
  } = home;
  const { roomsInstructions, roomsExtraFeatures, roomsSpecialInstructions: roomsNotes } = home;
  // A field added to a group has to join the condition of its heading and the trailing arguments
  // of the blocks above it; otherwise the heading or a line is missing when only that field is
  // filled. The first aid block may have no data: if the owner has just ticked that there is a
  // kit, its subtitle alone says so.
  return groups(
    when(
      anyOf(kitchenAppliances, kitchenNotes),
      heading('kitchenFeatures'),
      when(kitchenAppliances, {
        type: 'list',
        subtitle: 'kitchenAppliances',
        data: kitchenAppliances,
        hasBorder: anyOf(kitchenNotes),
      }),
      text(side === 'owner' ? 'specialInstructions' : 'justSoYouKnow', kitchenNotes),
    ),
    when(
      anyOf(heating, water, electricity),
      heading('heaterWaterElectricity'),
      text('heatingInstructions', heating, water, electricity),
      text('waterMainTap', water, electricity),
      text('electricityMains', electricity),
    ),
    when(
      home.garbageAndRecyclingInstructions,
      heading('garbageRecycling'),
      text('specialInstructions', home.garbageAndRecyclingInstructions),
    ),
    when(home.cleaningInstructions || (home.hasCleaner && home.cleanerDetails), heading('cleaning')),
    text('cleaningInstructions', home.cleaningInstructions),
    text('cleanerDetails', home.cleanerDetails),
    when(
      anyOf(roomsInstructions, roomsExtraFeatures, roomsNotes),
      heading('rooms'),
      text('instructions', roomsInstructions, roomsExtraFeatures, roomsNotes),
      when(roomsExtraFeatures, {
        type: 'list',
        subtitle: 'extraFeatures',
        data: roomsExtraFeatures,
        hasBorder: anyOf(roomsNotes),
      }),
      text('specialInstructions', roomsNotes),
    ),
    when(anyOf(home.hasFirstAidKit, home.firstAidKitInstructions), heading('firstAidKit'), {
      type: 'text',
      subtitle: 'haveFirstAid',
      data: home.firstAidKitInstructions,
    }),
    paragraph('houseRules', home.houseRules, { hasBorder: true }),
    paragraph('activityLeisureEquipment', home.toysAndActivities),
    paragraph('otherInformation', home.homeExtraInformation),
  );
}

function spareKeys({ spareKeysContacts: holder }: HomeDetails): Block[] {
  // A holder without a name counts as no holder, so notes alone show neither the card nor the
  // heading.
  if (!holder?.name) return [];
  // This is the text with a place for the name, not the flag of the same name on the holder. For
  // Ann it gives "Ann is emergency contact".
  const { isEmergencyContact } = texts.scene.welcomeGuide.titles;
  return [
    heading('spareKeys'),
    {
      type: 'contact',
      subtitle: 'whoHasSpareKeys',
      data: holder,
      renderContactName: true,
      labelRaw: holder.isEmergencyContact ? texts.format(isEmergencyContact, holder.name) : undefined,
    },
  ];
}

/**
 * `spareKeys` brings its own heading and its own test for being filled, so it isn't wrapped in
 * `when` like the alarms.
 */
function security(home: HomeDetails) {
  const { securityAlarmInstructions: alarm, fireAlarmInstructions: fireAlarm } = home;
  return groups(
    paragraph('doorsWindows', home.doorsAndWindowsInstructions),
    spareKeys(home),
    when(
      anyOf(alarm, fireAlarm),
      heading('alarms'),
      text('securityAlarmInformation', alarm, fireAlarm),
      text('fireAlarmInformation', fireAlarm),
    ),
    paragraph('otherInformation', home.securityExtraInformation),
  );
}

/**
 * The headings for wifi, phone and home office carry content themselves, so each has to appear
 * even when only the text below it is filled.
 */
function media(home: HomeDetails) {
  const { wifiSpeed, wifiDetails, phoneSignal, phoneDetails, tvDetails, audioDetails, desktopInstructions } =
    home;
  // Keeps the names of the flags that are set, as keys for the list. Instructions without either
  // flag leave this empty, and the heading then stands above the instructions with only a line
  // between them.
  const office = (['hasHomeOffice', 'desktopAvailable'] as const).filter((feature) => home[feature]);
  // The wifi details stand outside the `when` of their heading, yet can't appear without it,
  // because the same field is part of its condition. The same holds for the desktop instructions.
  // With details but no speed, the list holds only an undefined entry and the gap below the
  // heading becomes 0.
  return groups(
    when(anyOf(wifiSpeed, wifiDetails), {
      type: 'list',
      title: 'wifi',
      data: [wifiSpeed],
      hasBorder: anyOf(wifiDetails),
      bottomPadding: gapBelowHeading(wifiSpeed),
    }),
    text('wifiDetails', wifiDetails),
    when(
      anyOf(phoneSignal, phoneDetails),
      {
        type: 'text',
        title: 'phone',
        data: phoneDetails,
        newSection: true,
        bottomPadding: gapBelowHeading(phoneDetails),
      },
      when(phoneSignal, { type: 'list', subtitle: 'mobileSignal', data: [phoneSignal] }),
    ),
    when(
      anyOf(tvDetails, audioDetails),
      heading('tvAudio'),
      text('tvNeflixEtc', tvDetails, audioDetails),
      text('audio', audioDetails),
    ),
    when(anyOf(office, desktopInstructions), {
      type: 'list',
      title: 'homeOffice',
      data: office,
      newSection: true,
      hasBorder: anyOf(desktopInstructions),
    }),
    text('specialInstructions', desktopInstructions),
    paragraph('otherInformation', home.hifiExtraInformation),
  );
}

function plantsAndGarden(home: HomeDetails) {
  const { indoorPlantsInstructions: plants, gardeningInstructions, hasGardener, gardenerDetails } = home;
  // Kept apart from `isTended`, because the heading appears if either is true but has a line only
  // if both are.
  const hasSpaces = anyOf(home.outdoorSpaceDetails);
  const isTended = anyOf(gardeningInstructions, hasGardener, gardenerDetails);
  // A patio with gardener details gives "gardenPatio_ specialNotes". Gardening instructions with a
  // gardener but no spaces give "gardenPatio gardeningInstructions_ hasGardener": no line and no
  // gap below the heading, as it has no list. The gardener's own block is a subtitle without data.
  return groups(
    when(plants, heading('indoorPlants'), text('wateringCareInstructions', plants)),
    when(hasSpaces || isTended, {
      type: 'list',
      title: 'gardenPatio',
      data: home.outdoorSpaceDetails,
      newSection: true,
      hasBorder: hasSpaces && isTended,
      bottomPadding: gapBelowHeading(hasSpaces),
    }),
    text('gardeningInstructions', gardeningInstructions, hasGardener, gardenerDetails),
    when(hasGardener, { type: 'text', subtitle: 'hasGardener', hasBorder: anyOf(gardenerDetails) }),
    text('specialNotes', gardenerDetails),
    paragraph('otherInformation', home.gardenExtraInformation),
  );
}

/**
 * Absent places are treated like an empty list, and the last place has no line below it.
 */
const placeBlocks = (places: readonly PlaceOfInterest[] = []) =>
  withLinesBetween(places.map((data) => ({ type: 'neighbourhood', data })));

/**
 * Places may be absent altogether or for single categories; the sections concerned then have no
 * blocks.
 */
export type GuideContent = { side: Side; guide: WelcomeGuide; places?: Partial<PlacesOfInterest> };

/** The blocks of a section that has a page of its own. Without any block, the row that opens the page is disabled. */
export function sectionBlocks(
  section: Exclude<GuideSection, 'photos'>,
  { side, guide, places }: GuideContent,
): Block[] {
  // A guide without home details behaves like one in which every field is empty.
  const home = guide.homeDetails ?? {};
  switch (section) {
    case 'homeDetails':
      return aboutTheHome(home, side);
    case 'security':
      return security(home);
    case 'wifiPhoneTVAudio':
      return media(home);
    case 'plantsGarden':
      return plantsAndGarden(home);
    case 'post':
      return when(home.postDetails, { type: 'text', title: 'mail', data: home.postDetails });
    // `rowsOf` treats this section specially: it doesn't make the tab appear by itself.
    case 'neighbourhoodOther': {
      const data = guide.neighbourhoodDetails?.neighbourhoodExtraInformation;
      return when(data, { type: 'text', title: 'otherInformation', data });
    }
    // Needs a case of its own because the places are stored under a different key than the
    // section's name.
    case 'favouriteRestaurantsPubs':
      return placeBlocks(places?.restaurantsAndPubs);
    // The remaining sections, such as "niceWalks", have the same name as their key in the places.
    // A new section that isn't such a key needs a case above.
    default:
      return placeBlocks(places?.[section]);
  }
}
