export const pet = {
  title: {
    cleaning: 'About my grooming',
    exerciseAndPlay: 'Fun & fitness routines',
    feedingInstructions: 'My food guide',
    generalInformation: 'You should know...',
    healthInformation: 'My health & conditions',
    houseRules: 'Rules I should follow',
    likesDislikesInformation: 'My like & dislikes',
    otherInformation: 'A few more things',
    personality: 'A bit about me',
    vetDetails: 'My vet’s details',
  },
};
