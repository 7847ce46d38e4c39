import { Animal, DurationKeys, MembershipType, PlanTiers } from '../model/enums';
import { commonKeywordMapping } from '../model/keywords';
import {
  HOME_FILTERS,
  HOME_TYPES,
  LOCAL_ATTRACTIONS,
  PROFILE_FILTERS,
  TRUST_AND_SAFETIES,
} from '../model/search/options';
import { LISTINGS_RECOMMENDATION, PROFILES_RECOMMENDATION } from '../model/search/searchTypes';
import { textFor } from './textFor';
import { texts } from './texts';

const { account, register, search, welcomeGuide } = texts.scene;
const { savedSearch, notificationFilters, ...listingGroups } = LISTINGS_RECOMMENDATION;

const types = (options: readonly { type: string }[]) => options.map(({ type }) => type);
const membershipTypes = Object.values(MembershipType);
const tiers = Object.values(PlanTiers);

/** Keywords from the server that a welcome guide shows as pills. */
const guideWords = [
  'Tumble dryer',
  'communal gardens',
  'high speed',
  'none',
  'non-existent',
  'poor on some networks',
  'child friendly',
  'totally chilled',
].map((word) => commonKeywordMapping(word));

/** Sections whose keys come from data, with all values that may occur. */
test.each<[string, object, readonly string[]]>([
  ['animal', texts.animal, Object.values(Animal)],
  ['animals', texts.animals, Object.values(Animal)],
  ['pets of a search', search.pets, [...Object.values(Animal), 'farm']],
  ['sit lengths', search.durationsFilter, DurationKeys],
  ['home filters', search.homeFilters, types(HOME_FILTERS)],
  ['home types', search.homeTypes, types(HOME_TYPES)],
  ['local attractions', search.localAttractions, types(LOCAL_ATTRACTIONS)],
  ['profile filters', search.profileFilters, types(PROFILE_FILTERS)],
  ['trust and safety', search.trustAndSafeties, types(TRUST_AND_SAFETIES)],
  ['groups of sits', search.recommendations, Object.values(listingGroups)],
  ['groups of sitters', search.recommendations, Object.values(PROFILES_RECOMMENDATION)],
  ['pills of a welcome guide', welcomeGuide.listItems, guideWords],
  ['registration', register.planSelection, membershipTypes],
  ['plans', account.allMembershipPlans, membershipTypes],
  ['plan descriptions', account.allMembershipPlans.planDescriptions, membershipTypes],
  ['plan pages', account.membershipPlanDetails.planDescriptions, membershipTypes],
  ['plan names of owners', account.membership.tieredNames.owner, tiers],
  ['plan names of sitters', account.membership.tieredNames.sitter, tiers],
  ['combined plan names', account.membership.tieredNames.combined, tiers],
])('every value of %s has a text', (_, section, values) => {
  expect(values.filter((value) => textFor(section, value) === undefined)).toEqual([]);
});

test("a value without a text gives undefined, even if it is an inherited property's name", () => {
  expect(textFor(texts.animal, 'toString')).toBeUndefined();
  expect(textFor(texts.animal, null)).toBeUndefined();
});
