/**
 * Tab labels for saved items. Keys name the member's side and labels what that side saves, so
 * sitter reads "Sits" and owner reads "Sitters"; the apparent mismatch is intended wording.
 */
export const favourites = {
  tabs: {
    sitter: 'Sits',
    owner: 'Sitters',
    savedYourListing: 'Saved your listing',
  },
};
