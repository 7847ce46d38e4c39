export const register = {
  planSelection: {
    title: 'What would you like to discover?',
    housesitter: {
      title: 'Create a sitter account',
      description: 'to enjoy the company of pets in new places around the world.',
    },
    homeowner: {
      title: 'Create a pet parent account',
      description: 'to find a like-minded animal lover to care for your home & pets.',
    },
    combined: {
      title: 'Create a combined account',
      description: 'to get the best of both worlds as a pet parent & a sitter.',
    },
  },
};
