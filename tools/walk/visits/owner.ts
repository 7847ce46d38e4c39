import type { Visits } from '../visit';

export const ownerVisits: Visits<'owner'> = {
  Listings: [{ as: 'theo' }],
  Listing: [{ as: 'owner', params: ({ listing }) => ({ id: listing('owner').id }) }],
  ListingDetails: [
    { as: 'owner', params: ({ listing }) => ({ id: listing('owner').id, responsibilities: true }) },
  ],
  ListingReminders: [{ as: 'owner', params: ({ listing }) => ({ id: listing('owner').id }) }],
  OwnerListingSelect: [{ as: 'theo', params: () => ({ nextScene: 'DatesNew' }) }],
  OwnerAssignment: [
    { as: 'owner', params: ({ sit }) => ({ ...sit('owner', 'upcoming'), assignmentType: 'upcoming' }) },
  ],
  PastSitters: [{ as: 'owner' }],
  DatesNew: [{ as: 'owner', params: ({ listing }) => ({ listingId: listing('owner').id }) }],
  DatesNewPublicInvitation: [{ as: 'owner', params: ({ pair }) => pair('owner', 'combined') }],
  DatesNewPrivateInvitation: [{ as: 'owner', params: ({ pair }) => pair('owner', 'combined') }],
  DatesEdit: [{ as: 'owner', params: ({ sit }) => sit('owner', 'open') }],
  DatesInvite: [{ as: 'owner', params: ({ pair }) => pair('owner', 'combined') }],
  AssignmentConversation: [{ as: 'owner', params: ({ sit }) => sit('owner', 'withApplicants') }],
};
