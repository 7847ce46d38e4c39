import { actions } from '../../actions/actions';
import { trackTap } from '../../actions/everyday';
import { AppConfig } from '../../config/AppConfig';
import { EVENT_TYPES } from '../../model/analytics/events';
import type { Id, Location } from '../../model/records/common';
import { pathValue } from '../../model/strings';
import { texts } from '../../texts/texts';

/** The URL of a page of the website. Each ":name" in the pattern is replaced by one encoded path segment. */
export function getCompleteURL(pattern: string, params: Record<string, Id | undefined>, query?: string) {
  const path = pattern.replace(/:(\w+)/g, (_, name) => pathValue(params[name]));
  return `${AppConfig.environment.siteUrl}/${path}${query ? `/?${query}` : ''}`;
}

const profilePages = {
  section: 'house-and-pet-sitters',
  tap: 'Profile Share Icon',
  event: EVENT_TYPES.SHARED_PROFILE,
  idProperty: 'profileId',
};

const PAGES = {
  profile: { ...profilePages, wording: 'shareProfile' },
  ownProfile: { ...profilePages, wording: 'shareOwnProfile' },
  listing: {
    section: 'house-and-pet-sitting-assignments',
    tap: 'Listing Share Icon',
    event: EVENT_TYPES.SHARED_LISTING,
    idProperty: 'listingId',
    wording: 'shareListing',
  },
} as const;

export type SharedPage = keyof typeof PAGES;
export type SharedRecord = { id?: Id; location?: Location };

/**
 * The actions for a press on the share icon. The first tracks the press, the second opens the share sheet with the link
 * to the public page.
 */
export function shareActions(page: SharedPage, { id, location }: SharedRecord) {
  const { section, tap, event, idProperty, wording } = PAGES[page];
  const { countrySlug, admin1Slug, slug, name, admin1Name } = location ?? {};
  const { subject, message } = texts.text[wording];
  const data = {
    url: getCompleteURL(
      `${section}/:countrySlug/:admin1Slug/:slug/l/:id`,
      { countrySlug, admin1Slug, slug, id },
      `utm_source=app-native-share&utm_medium=${section}&utm_campaign=${section}`,
    ),
    subject,
    message: texts.format(message, [name, admin1Name].filter(Boolean).join(', ')),
    analyticsType: event,
    analyticsExtraProperties: { [idProperty]: id },
  };
  return [trackTap(tap), actions.app.customNativeShareFunction({ data })];
}
