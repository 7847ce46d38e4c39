export const reviewAndReferences = {
  references: {
    character: 'Character',
    employment: 'Employment',
    house: 'House',
    landlord: 'Landlord',
  },
};
