import type { Visits } from '../visit';

export const dashboardVisits: Visits<'dashboard'> = {
  Dashboard: [
    { as: 'owner' },
    { as: 'sitter' },
    { as: 'combined' },
    { as: 'expired-owner' },
    { as: 'expired-sitter' },
  ],
};
