import type { Visits } from '../visit';

export const guideVisits: Visits<'guide'> = {
  SitterWelcomeGuide: [{ as: 'sitter', params: ({ sit }) => sit('sitter', 'withGuide') }],
  SitterWelcomeGuideDetails: [
    {
      as: 'sitter',
      over: ({ sit }) => [{ scene: 'SitterWelcomeGuide', params: sit('sitter', 'withGuide') }],
      params: ({ sit }) => ({ ...sit('sitter', 'withGuide'), type: 'homeDetails' }),
    },
  ],
  OwnerWelcomeGuide: [
    { as: 'owner', params: ({ listing }) => ({ listingId: listing('owner').id }) },
    {
      as: 'owner',
      variant: 'of a sit',
      params: ({ sit }) => ({ ...sit('owner', 'upcoming'), assignmentType: 'upcoming' }),
    },
  ],
  OwnerWelcomeGuideDetails: [
    {
      as: 'owner',
      over: ({ listing }) => [{ scene: 'OwnerWelcomeGuide', params: { listingId: listing('owner').id } }],
      params: ({ listing }) => ({ listingId: listing('owner').id, type: 'homeDetails' }),
    },
  ],
};
