/*
 * Lists the dashboard visits, from members with sits and applications to expired ones and
 * newcomers made on the spot.
 */
import type { Visits } from '../visit';

export const dashboardVisits: Visits<'dashboard'> = {
  Dashboard: [
    { as: 'owner', sees: ['MY DATES', '3 applicants', 'MY SITTERS', 'Upcoming sitter', 'Add dates'] },
    { as: 'sitter', sees: ['Your sits', 'Current Sit', 'Your applications', 'View listing'] },
    { as: 'combined', sees: ['MY DATES', 'Your applications'] },
    { as: 'expired-owner', sees: ['Manage my membership'] },
    { as: 'expired-sitter', sees: ['Manage my membership'] },
    {
      as: 'nina.new',
      // The name decides the login: 'Nina New' is visited as nina.new, so change both together.
      given: ({ make }) => make.profile(make.sitter({ name: 'Nina New' })),
      sees: ['No sits confirmed yet!'],
    },
    {
      as: 'dora.draft',
      // Overrides approval and publication, which leaves the new owner with an unfinished listing.
      given: ({ make }) =>
        make.listing(make.owner({ name: 'Dora Draft' }), { isApproved: false, publishedDate: undefined }),
      sees: ['Complete your listing'],
    },
  ],
};
