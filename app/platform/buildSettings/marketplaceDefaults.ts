import type { BuildSettings } from './keys';

/** If the settings name no marketplace, uses the host that served the bundle. `npm start` serves both from one host. */
export function withMarketplaceDefaults(
  settings: BuildSettings,
  bundleUrl: string | undefined,
): BuildSettings {
  if (settings.WEBSITE_URL || settings.API_SITE_URL || !bundleUrl?.startsWith('http')) return settings;
  const { origin, host } = new URL(bundleUrl);
  return {
    WEBSITE_URL: host,
    API_SITE_URL: origin,
    CLOUDINARY_URL: `${origin}/image/upload/`,
    COOKIE_SITE_URL: origin,
    FACEBOOK_GRAPH_URL: `${origin}/social-graph/me`,
    SUPPORT_URL: origin,
    COMMUNITY_FORUM_URL: `${origin}/community/`,
    DELETE_ACCOUNT_AND_DATA_FORM_URL: `${origin}/delete-account/`,
    LINKEDIN_URL: origin,
    AIRBNB_URL: origin,
    ...settings,
  };
}
