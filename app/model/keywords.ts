import { Animal } from './enums';

/**
 * The server's words, and the keys under which the app has their texts, icons and filters. A key is mapped to itself,
 * so that a record can be mapped again.
 */
const ANIMAL_KEYS = new Map<string | null | undefined, Animal>([
  ['dogs', Animal.DOG],
  ['Dog', Animal.DOG],
  ['cats', Animal.CAT],
  ['Cat', Animal.CAT],
  ['birds', Animal.BIRD],
  ['Bird', Animal.BIRD],
  ['reptiles', Animal.REPTILE],
  ['Reptile', Animal.REPTILE],
  ['horses', Animal.HORSE],
  ['Horse', Animal.HORSE],
  ['poultry', Animal.POULTRY],
  ['Poultry', Animal.POULTRY],
  ['fish', Animal.FISH],
  ['Fish', Animal.FISH],
  ['small-pets', Animal.SMALLPET],
  ['Small pet', Animal.SMALLPET],
  ['farm-animals', Animal.FARMANIMAL],
  ['Farm animal', Animal.FARMANIMAL],
]);

/** Home types, amenities, appliances, outdoor spaces, wifi, phone signal and the characters of pets. */
const KEYWORDS = new Map([
  ['balcony', 'balcony'],
  ['basic', 'basic'],
  ['bathtub', 'bathtub'],
  ['communal gardens', 'communalGardens'],
  ['cooker', 'cooker'],
  ['countryside', 'countrySide'],
  ['dishwasher', 'dishwasher'],
  ['electric', 'electric'],
  ['garden', 'garden'],
  ['gas', 'gas'],
  ['good', 'good'],
  ['high speed', 'highSpeed'],
  ['hob', 'hob'],
  ['iron', 'iron'],
  ['jacuzzi', 'jacuzzi'],
  ['microwave', 'microwave'],
  ['moderate', 'moderate'],
  ['no', 'no'],
  ['non-existent', 'nonExisting'],
  ['none', 'none'],
  ['outdoor drying space', 'outdoorDryingSpace'],
  ['other', 'other'],
  ['patio', 'patio'],
  ['pet friendly', 'petFriendly'],
  ['pool', 'pool'],
  ['poor on some networks', 'poorOnSomeNetworks'],
  ['terrace', 'terrace'],
  ['tumble dryer', 'tumbleDryer'],
  ['vacuum cleaner', 'vacuumCleaner'],
  ['yes', 'yes'],
  ['washing machine', 'washingMachine'],
  ['calm', 'calm'],
  ['happy', 'happy'],
  ['excited', 'excited'],
  ['lovable', 'lovable'],
  ['demanding', 'demanding'],
  ['independent', 'independent'],
  ['aloof', 'aloof'],
  ['worried', 'worried'],
  ['people friendly', 'peopleFriendly'],
  ['friendly', 'friendly'],
  ['child friendly', 'childFriendly'],
  ['confident', 'confident'],
  ['nervous', 'nervous'],
  ['totally chilled', 'totallyChilled'],
]);

export function animalMapping(name: string): string;
export function animalMapping(name: string | undefined): string | undefined;
export function animalMapping(name: string | undefined) {
  return ANIMAL_KEYS.get(name) ?? name;
}

export function commonKeywordMapping(word: string): string;
export function commonKeywordMapping(word: string | undefined): string | undefined;
export function commonKeywordMapping(word: string | undefined) {
  return (word && KEYWORDS.get(word.toLowerCase())) || word;
}
