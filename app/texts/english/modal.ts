export const modal = {
  declinedConfirmation: {
    title: "Don't panick if a sitter doesn't agree to a sit.",
    message:
      'Plans change, and there are plenty more sitters who’d love to meet your pets. Take another look at your applications.',
    button: 'See my applications',
  },
  declinedConfirmationRecommendations: {
    title: "Don't panick if a sitter doesn't agree to a sit.",
    message:
      'Plans change, and there are plenty more sitters who’d love to meet your pets. Here are a few we think you’ll like.',
    button: 'See recommended sitters',
  },
  pleaseSelectListing: {
    title: 'Which home is it?',
    message: 'Please tell us which of your homes you’d like the sitter to care for.',
    button: 'My home in %s',
  },
  newDatesHomes: {
    title: 'Going away?',
    message: 'Please tell us which of your homes will need caring for while you’re away.',
    button: 'My home in %s',
  },
  savedSearchLimit: {
    basicOrClassic: {
      title: "You've reached your limit on saved searches",
      message: 'To add another saved search, delete a current saved search.',
    },
    standardOrPremium: {
      message:
        'To ensure you get a consistent experience whilst using Kindlewick, it is currently not possible to create more than 50 saved searches',
    },
    button: 'Edit saved searches',
  },
  welcomeGuideRequest: {
    title: 'A handbook to sitting success!',
    message:
      'Want to be a superstar sitter? Ask the pet parents to send you a Welcome Guide! It should include everything you need to know to take great care of their home and live like a local.',
    messageWithPets:
      'Want to be a superstar sitter? Ask the pet parents to send you a Welcome Guide! It should include everything you need to know to care for their pets and live like a local.',
    button: 'Request a Welcome Guide',
  },
  noWelcomeGuide: {
    title: 'Your Welcome Guide',
    message:
      'Help your sitter to feel right at home. Pop everything they need to know into a Welcome Guide, from your pets’ favourite treats to who to call in an emergency.',
    meta: 'Welcome Guide editing in the App is on its way! For now, click the button below to visit our website.',
    button: 'Create my Welcome Guide',
  },
  appFeedback: {
    request: {
      title: 'Are you enjoying using the Kindlewick app?',
    },
    requestPositive: {
      title: "That's great!\nWould you like to leave us a review?",
    },
    requestNegative: {
      title: 'Sorry to hear that.\nWould you like to leave us any feedback?',
    },
  },
};
