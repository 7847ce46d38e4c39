/** Singular names by animal slug. */
export const animal = {
  bird: 'Bird',
  'small pet': 'Small pet',
  cat: 'Cat',
  dog: 'Dog',
  fish: 'Fish',
  horse: 'Horse',
  reptile: 'Reptile',
  poultry: 'Poultry',
  'farm animal': 'Livestock',
};
