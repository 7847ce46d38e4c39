import type { Visits } from '../visit';

export const conversationsVisits: Visits<'conversations'> = {
  Conversations: [
    { as: 'owner' },
    { as: 'sitter' },
    { as: 'sitter', variant: 'archive', params: () => ({ section: 'archive' }) },
  ],
  Conversation: [
    { as: 'owner', params: ({ pair }) => ({ ...pair('owner', 'sitter'), contactType: 'sitter' }) },
    { as: 'combined', params: ({ pair }) => ({ ...pair('theo', 'combined'), contactType: 'owner' }) },
    {
      as: 'plans-sitter',
      params: ({ pair }) => ({ ...pair('plans-owner', 'plans-sitter'), contactType: 'owner' }),
    },
  ],
  Notifications: [{ as: 'owner' }, { as: 'sitter' }],
};
