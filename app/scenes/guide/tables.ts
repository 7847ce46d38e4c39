import type { GuideSection } from '../../model/navigation/params/guide';

/** Each key is also the key of its label in `texts.scene.welcomeGuide`. */
export const WELCOME_GUIDE_TABS_LISTING = [
  'contact',
  'home',
  'pets',
  'transport',
  'neighbourhood',
  'emergency',
] as const;

export const WELCOME_GUIDE_TABS = ['message', ...WELCOME_GUIDE_TABS_LISTING] as const;

export type CategoryName = (typeof WELCOME_GUIDE_TABS_LISTING)[number];
export type GuideTab = (typeof WELCOME_GUIDE_TABS)[number];

/** The calendar is a page of the website. */
export type GuideRow = GuideSection | 'calendar';

export const HOME_SECTIONS: readonly GuideRow[] = [
  'homeDetails',
  'security',
  'wifiPhoneTVAudio',
  'plantsGarden',
  'post',
  'calendar',
  'photos',
];

export const NEIGHBOURHOOD_SECTIONS: readonly GuideRow[] = [
  'shoppingForFood',
  'favouriteRestaurantsPubs',
  'favouriteCafes',
  'niceWalks',
  'localAttractions',
  'neighbourhoodOther',
];
