export const animalsCount = {
  birds: {
    1: '%d bird',
    _: '%d birds',
  },
  smallPets: {
    1: '%d small pet',
    _: '%d small pets',
  },
  cats: {
    1: '%d cat',
    _: '%d cats',
  },
  dogs: {
    1: '%d dog',
    _: '%d dogs',
  },
  fish: 'fish',
  horses: {
    1: '%d horse',
    _: '%d horses',
  },
  reptiles: {
    1: '%d reptile',
    _: '%d reptiles',
  },
  poultry: '%d poultry',
  farm: 'Livestock',
  'farm animal': 'Livestock',
};
