import type { Visits } from '../visit';

export const conversationsVisits: Visits<'conversations'> = {
  Conversations: [
    { as: 'owner', sees: ['INBOX', 'Archived messages', / ago$/] },
    {
      as: 'sitter',
      variant: 'editing',
      sees: ['Edit'],
      andThen: async (phone) => {
        await phone.press('Edit');
        await phone.press('Select all');
      },
    },
    { as: 'owner', variant: 'archive', params: () => ({ section: 'archive' }), sees: [/ ago$/] },
  ],
  Conversation: [
    { as: 'owner', params: ({ pair }) => ({ ...pair('owner', 'sitter'), contactType: 'sitter' }) },
    { as: 'combined', params: ({ pair }) => ({ ...pair('theo', 'combined'), contactType: 'owner' }) },
    {
      as: 'plans-sitter',
      params: ({ pair }) => ({ ...pair('plans-owner', 'plans-sitter'), contactType: 'owner' }),
    },
  ],
  Notifications: [
    { as: 'owner', sees: ['Clear all'] },
    { as: 'sitter', sees: ['Clear all'] },
  ],
};
