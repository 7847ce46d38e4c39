export const profile = {
  actionListItems: {
    reviews: 'Reviews',
  },
};
