import type { SceneTarget } from '../../../app/model/navigation/params';
import type { Visits } from '../visit';
import type { World } from '../world';

const theListing = ({ listing }: World): SceneTarget[] => [
  { scene: 'SitterOwnerListing', params: { id: listing('owner').id } },
];

export const applicationsVisits: Visits<'applications'> = {
  SitterSitConfirmed: [
    {
      as: 'sitter',
      params: ({ sit }) => ({ assignmentId: sit('sitter', 'upcoming').assignmentId }),
      sees: ['Open the assignment page'],
    },
  ],
  PastAssignments: [{ as: 'sitter', sees: ['sits complete', 'Bath, United Kingdom'] }],
  ApplicationGuidance: [
    { as: 'sitter', over: theListing, params: ({ listing }) => ({ listingId: listing('owner').id }) },
  ],
  ApplicationMessage: [
    { as: 'sitter', over: theListing, params: ({ listing }) => ({ listingId: listing('owner').id }) },
  ],
  ApplicationPreview: [
    {
      as: 'sitter',
      over: theListing,
      params: ({ listing }, callerScene) => ({ listingId: listing('owner').id, callerScene }),
    },
  ],
  ApplicationEdit: [
    {
      as: 'sitter',
      over: theListing,
      params: ({ listing }) => ({ listingId: listing('owner').id, ownerId: listing('owner').ownerId }),
    },
  ],
  SitterAssignment: [
    {
      as: 'sitter',
      params: ({ sit }) => sit('sitter', 'withGuide'),
      sees: [/^How exciting/, /Lantern Lane/, 'Meet the pets'],
      andThen: (phone) => phone.press('Open sit page'),
    },
    {
      as: 'sitter',
      variant: 'past',
      params: ({ sit }) => sit('sitter', 'reviewed'),
      sees: ['Review of you'],
      // This owner shared no guide.
      failing: [/\/welcome-guide\//],
    },
  ],
  AssignmentMyDates: [
    {
      as: 'combined',
      params: ({ pair }) => pair('theo', 'combined'),
      sees: ['Date change', 'Applying for'],
      failing: [/^GET \/api\/v3\/sitter\/applications\/\d+\//],
    },
  ],
};
