import type { Id } from '../../records/common';
import type { SitParams } from './common';

/** The rows of the Home and Neighbourhood tabs that have a scene of their own. */
export type GuideSection =
  | 'homeDetails'
  | 'security'
  | 'wifiPhoneTVAudio'
  | 'plantsGarden'
  | 'post'
  | 'photos'
  | 'shoppingForFood'
  | 'favouriteRestaurantsPubs'
  | 'favouriteCafes'
  | 'niceWalks'
  | 'localAttractions'
  | 'neighbourhoodOther';

export interface GuideParams {
  SitterWelcomeGuide: SitParams & { ownerId?: Id };
  SitterWelcomeGuideDetails: SitParams & { type: GuideSection };
  OwnerWelcomeGuide: {
    listingId: Id;
    /** The sit from whose page the guide is opened. The guide can be shared with the sitter of that sit. */
    assignmentId?: Id;
    assignmentType?: 'current' | 'upcoming' | 'past';
    ownerId?: Id;
    /** Whether the tabs begin with "Welcome"; true unless given. */
    showWelcomeMessage?: boolean;
  };
  OwnerWelcomeGuideDetails: { type: GuideSection; listingId: Id; assignmentId?: Id };
}
