import type { Profile } from '../marketplace/records';
import { notFound } from '../server/errorReply';
import { capitalised, closeButton, html, note, portrait } from './markup';
import type { OpenPage, SiteSection } from './site';

/** Replaces pages of other websites on which sitters have a profile. */
const linkedProfile = (title: string, platform: keyof Profile['socialVerifications']): OpenPage => ({
  title,
  content: ({ marketplace, params }) => {
    const profile = marketplace.profiles
      .all()
      .find(({ socialVerifications }) => socialVerifications[platform]?.platformIdentifier === params.id);
    // With no match the route answers with the "Not found" page, because `serve` in pages.ts
    // catches this error.
    if (!profile) throw notFound();
    const { photo, settings } = marketplace.members.get(profile.sitterId);
    const facts = [profile.occupation, profile.location?.name].filter(Boolean).join(', ');
    return html`<section><div class="byline">${photo && portrait(photo.publicId)}<h2>${settings.firstName} ${settings.lastName}</h2></div>${note(capitalised(facts))}${note(`${settings.firstName} has linked this account to Kindlewick.`)}</section>${closeButton()}`;
  },
});

export const linkedProfiles: SiteSection = {
  openPages: {
    '/in/:id': linkedProfile('Profile on a business network', 'linkedin'),
    '/users/show/:id': linkedProfile('Profile on a travel site', 'airbnb'),
  },
};
