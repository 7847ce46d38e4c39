/** Plural names by animal slug. */
export const animals = {
  bird: 'Birds',
  'small pet': 'Small pets',
  cat: 'Cats',
  dog: 'Dogs',
  fish: 'Fish',
  horse: 'Horses',
  reptile: 'Reptiles',
  poultry: 'Poultry',
  'farm animal': 'Livestock',
  farm: 'Livestock',
};
