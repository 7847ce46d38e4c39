/*
 * Describes the visits to the welcome guide as the sitter reads it and as the owner fills it in.
 * The sitter reaches a guide through a sit, the owner mostly through the listing, and two builders
 * make the visits to single sections. Two further visits change the listing's guide first, to show
 * the owner one that is empty and one that does not exist.
 */
import type { GuideSection } from '../../../app/model/navigation/params/guide';
import { emptyGuide } from '../../../sandbox/marketplace/welcomeGuides';
import type { Visits } from '../visit';
import type { World } from '../world';

const sitWithGuide = ({ sit }: World) => sit('sitter', 'withGuide');
const home = ({ listing }: World) => ({ listingId: listing('owner').id });

/**
 * The section serves both as variant and as the type parameter, and the remaining arguments become
 * the expected texts.
 */
const sitterSection = (type: GuideSection, ...sees: string[]) => ({
  as: 'sitter',
  variant: type,
  // The guide itself lies below its section, opened with the same sit. The const assertion keeps
  // the scene's name a literal instead of widening it to string.
  scenesBelow: (world: World) => [{ scene: 'SitterWelcomeGuide' as const, params: sitWithGuide(world) }],
  params: (world: World) => ({ ...sitWithGuide(world), type }),
  sees,
});

/**
 * The owner's counterpart of sitterSection, keyed by the listing instead of a sit.
 */
const ownerSection = (type: GuideSection, ...sees: string[]) => ({
  as: 'owner',
  variant: type,
  scenesBelow: (world: World) => [{ scene: 'OwnerWelcomeGuide' as const, params: home(world) }],
  params: (world: World) => ({ ...home(world), type }),
  sees,
});

export const guideVisits: Visits<'guide'> = {
  SitterWelcomeGuide: [
    {
      as: 'sitter',
      params: sitWithGuide,
      // The phone stores that the greeting was read, so a second visit begins with the tabs.
      sees: [/^Here it is|^Welcome to our home/],
      // Stricter than the pattern above, which accepts either opening: this step needs the
      // greeting still unread, because its button leads on to the tabs.
      andThen: async (phone) => {
        phone.sees('Here it is, hot off the press! Your Welcome Guide');
        await phone.press('Open the Welcome Guide');
        await phone.press('Pets');
      },
    },
  ],
  SitterWelcomeGuideDetails: [
    sitterSection('homeDetails', 'Just so you know...', 'Dishwasher'),
    sitterSection('favouriteRestaurantsPubs', 'The Dripping Ram'),
    sitterSection('photos', 'Photos'),
  ],
  OwnerWelcomeGuide: [
    {
      as: 'owner',
      params: (world) => ({ ...home(world), showWelcomeMessage: false }),
      sees: ['7 Lantern Lane, Bath'],
      andThen: (phone) => phone.press('Pets'),
    },
    {
      as: 'owner',
      variant: 'of a sit',
      // Opened through a sit instead of the listing, and sharing is offered there.
      params: ({ sit }) => ({ ...sit('owner', 'upcoming'), assignmentType: 'upcoming' }),
      sees: ['Share with sitter'],
      andThen: (phone) => phone.press('Share with sitter'),
    },
    {
      as: 'owner',
      variant: 'not filled in',
      // The guide exists but has nothing in it, so the page opens and shows its bare state.
      given: ({ listing }) => Object.assign(listing('owner'), { welcomeGuide: emptyGuide() }),
      params: (world) => ({ ...home(world), showWelcomeMessage: false }),
      sees: [/^It’s looking a bit bare/],
    },
    {
      as: 'owner',
      variant: 'not begun',
      // Here there is no guide at all, unlike the empty one above. The request for it answers 404,
      // which is listed as failing, and the page offers to create one.
      given: ({ listing }) => Object.assign(listing('owner'), { welcomeGuide: undefined }),
      params: home,
      sees: ['Create Welcome Guide'],
      failing: [/welcome-guide\/ failed: 404/],
    },
  ],
  OwnerWelcomeGuideDetails: [
    ownerSection('security', 'Mrs Abbott is emergency contact'),
    ownerSection('wifiPhoneTVAudio', 'High speed'),
    ownerSection('plantsGarden', 'Has Gardener'),
  ],
};
