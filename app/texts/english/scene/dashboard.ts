/**
 * Wording for a prompt that leads an owner through finishing a listing, keyed by how far it has
 * got. Title and body cover the same four states, but button covers only empty and incomplete, so
 * a listing in review has no button label. The two review states share a title and differ in the
 * body: with no dates yet, the member is also told to add some.
 */
export const dashboard = {
  completeListingPrompt: {
    title: {
      empty: 'It’s time to create your listing',
      incomplete: 'Your listing isn’t quite ready',
      inReview: 'Your listing is in review',
      inReviewNoDates: 'Your listing is in review',
    },
    body: {
      empty:
        'Include plenty of photos and info about your pets and home to encourage sitters to get in touch.',
      incomplete:
        'You’re almost there! Just add the last few details to your listing so sitters can start applying.',
      inReview:
        'Once we’ve reviewed your listing, it will be published automatically and you’ll be ready to receive applications!',
      inReviewNoDates:
        'Once we’ve reviewed your listing, add dates, and you’ll be ready to receive applications!',
    },
    button: {
      empty: 'Create your listing',
      incomplete: 'Complete your listing',
    },
  },
};
