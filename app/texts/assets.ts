import type { ImageSourcePropType } from 'react-native';

const pictures = <Name extends string>(table: Record<Name, ImageSourcePropType>) =>
  Object.freeze(table) as Readonly<Record<Name, ImageSourcePropType>>;

/** The app's own artwork. The files are drawn by artwork/. */
export const images = pictures({
  welcomeGuideShared: require('../assets/generated/img/icons/welcome-guide-shared.png'),
  reminders: require('../assets/generated/img/icons/reminders.png'),
  security: require('../assets/generated/img/icons/security.png'),
  logoPaw: require('../assets/generated/img/logo/logo-paw.png'),
  logoPawWhite: require('../assets/generated/img/logo/logo-paw--white.png'),
  selectedStar: require('../assets/generated/img/icons/stars/select_star.png'),
  unselectedStar: require('../assets/generated/img/icons/stars/unselect_star.png'),
  selectedTick: require('../assets/generated/img/icons/ticks/select_tick.png'),
  unselectedTick: require('../assets/generated/img/icons/ticks/unselect_tick.png'),
  mapClusterPin: require('../assets/generated/img/icons/map/map-cluster-pin.png'),
  mapUnselectedPin: require('../assets/generated/img/icons/map/map-pin-unselected.png'),
  mapSelectedPin: require('../assets/generated/img/icons/map/map-pin-selected.png'),
  freeMonthsHeader: require('../assets/generated/img/headers/free-months-header.jpg'),
  accountReferFriendsHeader: require('../assets/generated/img/headers/refer-friends-header.jpg'),
  verificationBadgeBasic: require('../assets/generated/img/verification-badges/basic.png'),
  verificationBadgeStandard: require('../assets/generated/img/verification-badges/standard.png'),
  verificationBadgeEnhanced: require('../assets/generated/img/verification-badges/enhanced.png'),
  recommendationBeach: require('../assets/generated/img/recommendation/beach.png'),
  recommendationCity: require('../assets/generated/img/recommendation/city.png'),
  recommendationCountryside: require('../assets/generated/img/recommendation/countryside.png'),
  recommendationFarmLife: require('../assets/generated/img/recommendation/farm_life.png'),
  recommendationLastMinute: require('../assets/generated/img/recommendation/last_minute.png'),
  recommendationMountains: require('../assets/generated/img/recommendation/mountains.png'),
  recommendationNewReferenced: require('../assets/generated/img/recommendation/new_referenced.png'),
  recommendationShortBrake: require('../assets/generated/img/recommendation/short_brake.png'),
  recommendationTinyFriends: require('../assets/generated/img/recommendation/tiny_friends.png'),
  recommendationDogs: require('../assets/generated/img/recommendation/dogs.png'),
  recommendationCats: require('../assets/generated/img/recommendation/cats.png'),
  recommendationReptiles: require('../assets/generated/img/recommendation/reptiles.png'),
  recommendationHorses: require('../assets/generated/img/recommendation/horse.png'),
  recommendationFish: require('../assets/generated/img/recommendation/fish.png'),
  recommendationBirds: require('../assets/generated/img/recommendation/birds.png'),
  recommendationPoultry: require('../assets/generated/img/recommendation/poultry.png'),
  recommendationFarmAnimals: require('../assets/generated/img/recommendation/farm_animals.png'),
  recommendationSmallPets: require('../assets/generated/img/recommendation/small_pets.png'),
  housesitter1Details: require('../assets/generated/img/membership/benefits_s1.jpg'),
  housesitter2Details: require('../assets/generated/img/membership/benefits_s2.jpg'),
  housesitter3Details: require('../assets/generated/img/membership/benefits_s3.jpg'),
  homeowner1Details: require('../assets/generated/img/membership/benefits_o1.jpg'),
  homeowner2Details: require('../assets/generated/img/membership/benefits_o2.jpg'),
  homeowner3Details: require('../assets/generated/img/membership/benefits_o3.jpg'),
  combined1Details: require('../assets/generated/img/membership/benefits_c.jpg'),
  placeholderBird: require('../assets/generated/img/placeholders/bird.jpg'),
  placeholderCat: require('../assets/generated/img/placeholders/cat.jpg'),
  placeholderDog: require('../assets/generated/img/placeholders/dog.jpg'),
  placeholderFarm: require('../assets/generated/img/placeholders/farm.jpg'),
  placeholderFish: require('../assets/generated/img/placeholders/fish.jpg'),
  placeholderHorse: require('../assets/generated/img/placeholders/horse.jpg'),
  placeholderPoultry: require('../assets/generated/img/placeholders/poultry.jpg'),
  placeholderReptile: require('../assets/generated/img/placeholders/reptile.jpg'),
  placeholderSmallAnimal: require('../assets/generated/img/placeholders/smalla.jpg'),
  placeholderListing: require('../assets/generated/img/placeholders/listing.jpg'),
  placeholderProfile: require('../assets/generated/img/placeholders/profile.jpg'),
  emptyState: require('../assets/generated/img/empty-state/empty.png'),
  emptyStateCat: require('../assets/generated/img/empty-state/notyet_cat.png'),
  emptyStateDog: require('../assets/generated/img/empty-state/notyet_dog.png'),
  intro1: require('../assets/generated/intro/intro_1.jpg'),
  intro2: require('../assets/generated/intro/intro_2.jpg'),
  intro3: require('../assets/generated/intro/intro_3.jpg'),
  logoIntro: require('../assets/generated/logo/logo_intro.png'),
  logoFull: require('../assets/generated/img/logo/logo_horizontal.png'),
  marketingEmailSitter: require('../assets/generated/img/marketing-emails/email_1.jpg'),
  marketingEmailOwner: require('../assets/generated/img/marketing-emails/email_2.jpg'),
  applePay: require('../assets/generated/img/3rd-party/Apple_Pay_Mark.png'),
  googlePay: require('../assets/generated/img/3rd-party/Google_Pay_Mark.png'),
  googleSignInLogo: require('../assets/generated/img/icons/google.png'),
  cardAmex: require('../assets/generated/img/cards/card_amex.png'),
  cardMastercard: require('../assets/generated/img/cards/card_mastercard.png'),
  cardVisa: require('../assets/generated/img/cards/card_visa.png'),
  applicationGuidanceConnect: require('../assets/generated/img/application-guidance/Connect.png'),
  applicationGuidanceExperience: require('../assets/generated/img/application-guidance/Experience.png'),
  applicationGuidancePets: require('../assets/generated/img/application-guidance/Pets.png'),
  applicationGuidancePlan: require('../assets/generated/img/application-guidance/Plan.png'),
  applicationGuidanceProfile: require('../assets/generated/img/application-guidance/Profile.png'),
  applicationGuidanceReferences: require('../assets/generated/img/application-guidance/References.png'),
  leaveReview: require('../assets/generated/img/app-feedback/leave-review.png'),
  leaveFeedback: require('../assets/generated/img/app-feedback/leave-feedback.png'),
  appEnjoy: require('../assets/generated/img/app-feedback/app-enjoy.png'),
});

export type ImageName = keyof typeof images;

const packaged = new Set<unknown>(Object.values(images));

/**
 * Tells a picture packaged with the app from one that a server sends. The bundler of a phone makes packaged
 * pictures numbers, that of a browser makes them records.
 */
export function isStaticPicture(source: unknown): source is ImageSourcePropType {
  return typeof source === 'number' || packaged.has(source);
}
