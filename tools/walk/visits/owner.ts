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
  DatesNew: [
    {
      as: 'owner',
      params: ({ listing }) => ({ listingId: listing('owner').id }),
      sees: ['Going away?'],
      andThen: (phone) => phone.press('From'),
    },
  ],
  DatesNewPublicInvitation: [
    { as: 'owner', params: ({ pair }) => pair('owner', 'combined'), sees: ['More dates in the diary?'] },
  ],
  DatesNewPrivateInvitation: [
    {
      as: 'owner',
      params: ({ pair }) => pair('owner', 'combined'),
      sees: ['Shh! It’s a private invitation'],
    },
  ],
  DatesEdit: [
    {
      as: 'owner',
      params: ({ sit }) => sit('owner', 'open'),
      sees: ['Adjust your dates'],
      async andThen(phone) {
        await phone.press('Only rough dates? Just tick the box.');
        await phone.press('Save changes');
      },
    },
  ],
  DatesInvite: [
    {
      as: 'owner',
      params: ({ pair }) => pair('owner', 'combined'),
      sees: ['Shh! It’s a private invitation'],
    },
  ],
  AssignmentConversation: [{ as: 'owner', params: ({ sit }) => sit('owner', 'withApplicants') }],
};
