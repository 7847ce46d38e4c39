import type { ImageSourcePropType } from 'react-native';
import { getAnimalType } from '../../model/animalType';
import { Animal } from '../../model/enums';
import { images } from '../../texts/assets';

const PLACEHOLDERS = new Map<string | undefined, ImageSourcePropType>([
  [Animal.BIRD, images.placeholderBird],
  [Animal.CAT, images.placeholderCat],
  [Animal.DOG, images.placeholderDog],
  [Animal.FARMANIMAL, images.placeholderFarm],
  [Animal.FISH, images.placeholderFish],
  [Animal.HORSE, images.placeholderHorse],
  [Animal.POULTRY, images.placeholderPoultry],
  [Animal.REPTILE, images.placeholderReptile],
  [Animal.SMALLPET, images.placeholderSmallAnimal],
]);

/** The picture for a pet without photos. */
export const petPlaceholder = (kind: string | undefined): ImageSourcePropType =>
  PLACEHOLDERS.get(getAnimalType(kind)) ?? images.placeholderDog;
