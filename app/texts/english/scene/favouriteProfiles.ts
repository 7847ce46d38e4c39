/**
 * Labels for filtering and ordering saved sitters. The key reviews occurs in both groups with
 * different meanings: a filter for reviewed sitters, and an order by review count.
 */
export const favouriteProfiles = {
  filters: {
    all: 'All',
    available: 'Available during my published dates',
    previously: 'My previous sitters',
    reviews: 'Reviewed sitters',
  },
  sort: {
    closest: 'Closest to my home',
    reviews: 'Number of reviews',
    sits: 'Times they’ve sat for me',
    verification: 'Sitter verification strength',
  },
};
