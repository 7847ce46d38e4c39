import type { Id } from '../../records/common';

/** How a new screen comes in; the shell reads it from the route's params. */
export type Transition =
  | 'slideFromRight'
  | 'slideFromRightReset'
  | 'fade'
  | 'fadeIn'
  | 'fadeInNoNav'
  | 'fadeReset'
  | 'fadeSlide'
  | 'slideAndHide'
  | 'reset'
  | 'popup';

/** The params that every scene accepts. */
export type CommonParams = {
  transition?: Transition;
  /** With a replacing transition: the key of the route that the new one replaces, together with all above it. */
  key?: string;
  /** The key of the scene from which a series of scenes began. */
  callerScene?: string;
};

/** The params of a route whose scene isn't known. */
export type RouteParams = CommonParams & { [param: string]: unknown };

/** For a scene that has no params of its own. */
export type NoParams = Record<never, never>;

/** A sit: one period of dates of a listing. */
export type SitParams = { assignmentId: Id; listingId: Id };

/** An owner with one of their listings, and a sitter with their profile. */
export type PairParams = { ownerId: Id; sitterId: Id; listingId: Id; profileId: Id };

/** The sitter who is being invited, and to which listing. */
export type InvitationParams = { profileId: Id; listingId: Id; ownerId?: Id; sitterId?: Id };

/** A listing, and which of its texts to show. */
export type ListingDetailsParams = { id: Id; homeAndLocation?: boolean; responsibilities?: boolean };
