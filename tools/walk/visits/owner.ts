/*
 * Describes the visits to an owner's listings, dates and sits. Nearly all parameters are looked up
 * in the world by member and state, such as the owner's upcoming or open sit, so no ids are
 * written down here. One visit first adds a review, because it needs a sit in a later state.
 */
import type { Visits } from '../visit';

export const ownerVisits: Visits<'owner'> = {
  Listings: [{ as: 'theo', sees: [/^My home in/] }],
  Listing: [
    {
      as: 'owner',
      sees: ['Sitters & feedback', 'Biscuit'],
      params: ({ listing }) => ({ id: listing('owner').id }),
    },
  ],
  ListingDetails: [
    {
      as: 'owner',
      // The flag beside the id selects which part of the details is shown.
      params: ({ listing }) => ({ id: listing('owner').id, responsibilities: true }),
      sees: ['Responsibilities'],
    },
  ],
  ListingReminders: [
    { as: 'owner', sees: ['Add sitter reminders'], params: ({ listing }) => ({ id: listing('owner').id }) },
  ],
  OwnerListingSelect: [
    { as: 'theo', sees: ['Going away?', /^My home in/], params: () => ({ nextScene: 'DatesNew' }) },
  ],
  OwnerAssignment: [
    {
      as: 'owner',
      // assignmentType repeats the state by which the sit was looked up, so both must change
      // together.
      params: ({ sit }) => ({ ...sit('owner', 'upcoming'), assignmentType: 'upcoming' }),
      sees: ['Congratulations! Your sitter is confirmed', 'Unconfirm sitter'],
      andThen: (phone) => phone.press('See this sit'),
    },
    {
      as: 'owner',
      variant: 'unreviewed',
      params: ({ sit }) => sit('owner', 'unreviewed'),
      sees: [/^Welcome home/, 'Invite back'],
    },
    {
      as: 'owner',
      variant: 'reviewed',
      // Finds the unreviewed sit, fetches its full record from the marketplace by assignment id
      // and adds a review to it. This has to come before params, which asks for a sit in the
      // reviewed state.
      given: ({ control, make, sit }) =>
        make.review(control.marketplace.sits.get(sit('owner', 'unreviewed').assignmentId)),
      params: ({ sit }) => sit('owner', 'reviewed'),
      sees: ['Your review of the sitter'],
    },
  ],
  PastSitters: [{ as: 'owner', sees: ["times I've been away", 'Sam & Nell'] }],
  DatesNew: [
    {
      as: 'owner',
      params: ({ listing }) => ({ listingId: listing('owner').id }),
      sees: ['Going away?'],
      // Opens the date picker as well, so that it is part of the visit.
      andThen: (phone) => phone.press('From'),
    },
  ],
  DatesNewPublicInvitation: [
    { as: 'owner', params: ({ pair }) => pair('owner', 'combined'), sees: ['More dates in the diary?'] },
  ],
  DatesNewPrivateInvitation: [
    {
      as: 'owner',
      // The combined member is the sitter being invited, as the second of the pair.
      params: ({ pair }) => pair('owner', 'combined'),
      sees: ['Shh! It’s a private invitation'],
    },
  ],
  DatesEdit: [
    {
      as: 'owner',
      params: ({ sit }) => sit('owner', 'open'),
      sees: ['Adjust your dates'],
      // The box is pressed before saving, so that the save includes the change.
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
  AssignmentConversation: [
    {
      as: 'owner',
      // Looks up a sit that has applicants, since the page is expected to show one who applied.
      params: ({ sit }) => sit('owner', 'withApplicants'),
      sees: ['Edit', 'Applied'],
      andThen: (phone) => phone.press('Pause applications'),
    },
    { as: 'owner', variant: 'confirmed', params: ({ sit }) => sit('owner', 'upcoming'), sees: ['Confirmed'] },
  ],
};
