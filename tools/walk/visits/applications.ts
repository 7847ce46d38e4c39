import type { SceneTarget } from '../../../app/model/navigation/params';
import type { Visits } from '../visit';
import type { World } from '../world';

const theListing = ({ listing }: World): SceneTarget[] => [
  { scene: 'SitterOwnerListing', params: { id: listing('owner').id } },
];

export const applicationsVisits: Visits<'applications'> = {
  SitterSitConfirmed: [
    { as: 'sitter', params: ({ sit }) => ({ assignmentId: sit('sitter', 'upcoming').assignmentId }) },
  ],
  PastAssignments: [{ as: 'sitter' }],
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
    { as: 'sitter', params: ({ sit }) => sit('sitter', 'upcoming') },
    { as: 'sitter', variant: 'past', params: ({ sit }) => sit('sitter', 'past') },
  ],
  AssignmentMyDates: [
    { as: 'combined', params: ({ pair }) => pair('theo', 'combined'), sees: ['Date change', 'Applying for'] },
  ],
};
