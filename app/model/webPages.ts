import { AppConfig } from '../config/AppConfig';
import { buildSetting } from '../platform/buildSettings';
import type { Id } from './records/common';
import { pathValue } from './strings';

/** A page of the web shown inside the app. */
export type PageDetails = {
  uri: string;
  /** Shown in the header, unless the opener sets another title. */
  pageTitle: string;
  /** The page brings a header of its own. */
  hideAppHeader: boolean;
};

const { siteUrl, supportUrl } = AppConfig.environment;
const linkedInUrl = buildSetting('LINKEDIN_URL') || 'https://www.linkedin.com';
const airbnbUrl = buildSetting('AIRBNB_URL') || 'https://www.airbnb.com';

const page = (uri: string, pageTitle: string, hideAppHeader = false): PageDetails => ({
  uri,
  pageTitle,
  hideAppHeader,
});

const listingPage = (listingId: Id) => `${siteUrl}/accounts/profile/listing/${pathValue(listingId)}/manual/`;

/** Whether members change their own records on the page, unlike on the site's terms and explanations. */
export const isMemberPage = ({ uri }: PageDetails) =>
  uri.startsWith(siteUrl) && /^\/(accounts|user)\//.test(uri.slice(siteUrl.length));

/** Ids come from links and from other members' profiles, so each is encoded as a single segment of the path. */
export const webPages = {
  ACCOUNTS_PROFILE_EDIT: page(`${siteUrl}/accounts/profile/housesitter/`, 'Edit Profile', true),
  SORT_MY_MEMBERSHIP: page(`${siteUrl}/accounts/profile/settings/membership/`, 'Membership'),
  DASHBOARD: page(`${siteUrl}/accounts/profile/dashboard/`, 'Dashboard'),
  EDIT_WELCOME_GUIDE: (listingId: Id) => page(`${listingPage(listingId)}_/homeowner/welcome/`, 'Dashboard'),
  /** After the member has signed in there, the site opens their own guide, whatever the ids in the path. */
  CREATE_WELCOME_GUIDE: page(`${listingPage('1')}2/homeowner/welcome/`, 'Welcome Guide'),
  HELP_AND_SUPPORT: page(`${supportUrl}/hc/en-gb`, 'Help And Support'),
  MY_VERIFICATIONS: page(`${siteUrl}/user/verifications/`, 'Verifications'),
  TERMS_AND_CONDITIONS: page(`${siteUrl}/terms-and-conditions/`, 'Terms And Conditions'),
  PRIVACY_POLICY: page(`${siteUrl}/privacy-policy/`, 'Privacy Policy'),
  HOW_IT_WORKS_OWNER: page(`${siteUrl}/how-it-works/find-a-sitter`, 'How It Works - Find A Sitter'),
  HOW_IT_WORKS_SITTER: page(`${siteUrl}/how-it-works/find-a-house-sit`, 'How It Works - Find A House Sit'),
  EXPLORE_PLANS: page(`${siteUrl}/accounts/explore-plans`, 'Explore Plans'),
  EXPLORE_PLANS_NO_TABS: page(`${siteUrl}/accounts/explore-plans/?hideTabs=true`, 'Explore Plans'),
  COMMUNITY_FORUM: page(
    buildSetting('COMMUNITY_FORUM_URL') || 'https://community.kindlewick.example',
    'Community Forum',
  ),
  getEditListing: (listingId: Id) =>
    page(`${siteUrl}/accounts/profile/homeowner/${pathValue(listingId)}/`, 'Edit Listing', true),
  getWelcomeGuideReminders: (listingId: Id, assignmentId?: Id) =>
    page(
      `${listingPage(listingId)}${pathValue(assignmentId)}/housesitter/calendar/`,
      'Welcome Guide Reminders',
    ),
  getEditListingReminders: (listingId: Id, assignmentId?: Id) =>
    page(`${listingPage(listingId)}${pathValue(assignmentId)}/homeowner/calendar/`, 'Edit Listing Reminders'),
  LINKEDIN_PROFILE: (platformId: string, userName: string) =>
    page(`${linkedInUrl}/in/${pathValue(platformId)}`, `${userName}'s LinkedIn profile`),
  AIRBNB_PROFILE: (platformId: string, userName: string) =>
    page(`${airbnbUrl}/users/show/${pathValue(platformId)}`, `${userName}'s Airbnb profile`),
};

/** Whether members pay for a membership on the page. */
export const isPlansPage = ({ uri }: PageDetails) => uri.startsWith(webPages.EXPLORE_PLANS.uri);
