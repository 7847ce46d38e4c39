/**
 * Labels for narrowing and ordering saved listings. Filters choose which listings to show and sort
 * names their order; sit length has one entry per direction, so those two labels must stay
 * distinguishable.
 */
export const favouriteListings = {
  filters: {
    all: 'All',
    inPreferredCountries: 'In my favourite countries',
    withPreferredAnimals: 'With my favourite animals',
    duringMyAvailableDates: 'During my available dates',
    familyFriendly: 'Featured as family-friendly',
    homesISatBefore: 'Homes I’ve previously sat for',
    hasOpenAssignments: 'Currently seeking a sitter',
  },
  sort: {
    earliestAvailableDates: 'Earliest available dates',
    amountOfFeedback: 'Amount of feedback',
    sitLengthAscending: 'Sit length ascending',
    sitLengthDescending: 'Sit length descending',
  },
};
