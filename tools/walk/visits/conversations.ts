/*
 * Describes the visits to the inbox, to single conversations and to the notifications. A
 * conversation is opened by a pair, owner first and sitter second, and contactType names the other
 * party: when the owner visits it is 'sitter', and the other way round. Two visits share
 * leaveDecisionsOpen, so the same set of pending decisions is looked at once from each side.
 */
import type { Visits } from '../visit';
import type { World } from '../world';

/** The id of an invitation looks like that of an application. So the app may request it as one, which fails. */
const INVITATION_AS_APPLICATION = /^GET .*\/applications\/\d+\//;

/**
 * Gives one sitter five dealings with the plans-owner's listing, each at a different stage: a
 * plain application, an invitation, one confirmed by the first party only, one with changed dates
 * and one confirmed twice. Each gets a sit of its own, so that no stage replaces another in the
 * conversation.
 */
function leaveDecisionsOpen({ make, listing, member }: World) {
  // Every sit ends 5 after its start, and the starts lie 10 apart: sit(200) covers 200 to 205 and
  // the next begins at 210. So the five never overlap.
  const sit = (from: number) => make.sit(listing('plans-owner'), { from, to: from + 5 });
  const sitter = member('sitter');
  make.application(sit(200), sitter);
  make.invitation(sit(210), sitter);
  make.application(sit(220), sitter, { history: ['application-confirmed'] });
  make.application(sit(230), sitter, { history: ['assignment-datechange'] });
  make.application(sit(240), sitter, { history: ['application-confirmed', 'assignment-confirmed'] });
}

export const conversationsVisits: Visits<'conversations'> = {
  Conversations: [
    { as: 'owner', sees: ['Inbox', 'Archived messages', / ago$/] },
    {
      as: 'sitter',
      variant: 'editing',
      sees: ['Edit'],
      // Edit comes first because selecting belongs to the editing state, and each press is awaited
      // before the next.
      andThen: async (phone) => {
        await phone.press('Edit');
        await phone.press('Select all');
      },
    },
    { as: 'sitter', variant: 'archive', params: () => ({ section: 'archive' }), sees: ['Former member'] },
  ],
  Conversation: [
    {
      as: 'plans-owner',
      params: ({ pair }) => ({ ...pair('plans-owner', 'plans-sitter'), contactType: 'sitter' }),
      sees: ['Applications & invites', 'Application from sitter', /^Invitation cancelled/, 'Unread'],
      // The order matters: the message is typed before Send, and the menu is opened before its
      // entry is looked for. The Cancel pattern is anchored at both ends and ignores case, so it
      // matches "CANCEL" but not a longer label such as "Cancel invitation".
      andThen: async (phone) => {
        await phone.press(/^Add to shortlist/);
        await phone.press(/^Cancel$/i);
        await phone.type('Write a message...', 'See you soon');
        await phone.press('Send');
        await phone.press('Menu');
        phone.sees('Invite to sit');
      },
      failing: [INVITATION_AS_APPLICATION],
    },
    {
      as: 'plans-sitter',
      params: ({ pair }) => ({ ...pair('plans-owner', 'plans-sitter'), contactType: 'owner' }),
      sees: ['All dates & updates', 'Application', /^Dates deleted/],
      // The entry is looked for only after the menu has been opened.
      andThen: async (phone) => {
        await phone.press('Menu');
        phone.sees('View listing');
      },
      failing: [INVITATION_AS_APPLICATION],
    },
    {
      as: 'plans-owner',
      variant: 'with decisions to make',
      given: leaveDecisionsOpen,
      params: ({ pair }) => ({ ...pair('plans-owner', 'sitter'), contactType: 'sitter' }),
      sees: ['My invitation', 'Confirmation request', 'Date change', 'Confirmed sitter', 'Confirm'],
      failing: [INVITATION_AS_APPLICATION],
    },
    {
      as: 'sitter',
      variant: 'with answers to give',
      given: leaveDecisionsOpen,
      // The same pair as in the owner's visit above; only the visitor and contactType are swapped.
      params: ({ pair }) => ({ ...pair('plans-owner', 'sitter'), contactType: 'owner' }),
      sees: ['Invitation dates', 'Agree to sit', "I'm available", 'Confirmed dates', 'My application'],
      andThen: (phone) => phone.press('Apply'),
      failing: [INVITATION_AS_APPLICATION],
    },
    {
      as: 'owner',
      variant: 'empty',
      // Joins two members from different pairs, which gives a conversation for the empty variant
      // without any preparation.
      params: ({ pair }) => ({ ...pair('owner', 'plans-sitter'), contactType: 'sitter' }),
      sees: ['Wilf'],
    },
  ],
  Notifications: [
    { as: 'owner', sees: ['Clear all'] },
    { as: 'sitter', sees: ['Clear all'] },
  ],
};
