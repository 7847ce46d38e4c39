export const dashboard = {
  completeListingPrompt: {
    title: {
      empty: 'It’s time to create your listing',
      incomplete: 'Your listing isn’t quite ready',
      inReview: 'Your listing is in review',
      inReviewNoDates: 'Your listing is in review',
    },
    body: {
      empty: 'Tell sitters all about your home and your pets, and you’ll be one step closer to that trip.',
      incomplete:
        'Just a few more details to go. Once your listing is complete, sitters can apply to your dates.',
      inReview:
        'We’re giving it a quick check. As soon as it’s live, sitters will be able to see your dates.',
      inReviewNoDates:
        'We’re giving it a quick check. As soon as it’s live, you can add your dates and start meeting sitters.',
    },
    button: {
      empty: 'Create your listing',
      incomplete: 'Complete your listing',
    },
  },
};
