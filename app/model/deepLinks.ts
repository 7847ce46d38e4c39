const RECORD_ID = /l\/(\d+)/;

/** The first marker that a link contains decides its kind. */
const DEEP_LINKS = [
  { kind: 'ACCOUNT_COMPLETE_PROFILE', marker: 'accounts/profile/complete/', pattern: /promo=([A-Za-z\d]+)/ },
  { kind: 'LISTING', marker: 'house-and-pet-sitting-assignments', pattern: RECORD_ID },
  { kind: 'HOUSE_AND_PET_SITTERS', marker: 'house-and-pet-sitters', pattern: RECORD_ID },
] as const;

export interface DeepLink {
  kind: (typeof DEEP_LINKS)[number]['kind'];
  /** The promo code, the listing's id or the profile's. */
  identifier?: string;
}

/** Null for a page of the site that the app has no scene for. */
export function readDeepLink(url: string): DeepLink | null {
  const link = DEEP_LINKS.find(({ marker }) => url.includes(marker));
  return link ? { kind: link.kind, identifier: link.pattern.exec(url)?.[1] } : null;
}
