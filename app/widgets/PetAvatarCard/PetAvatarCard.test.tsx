import { fireEvent, render, screen } from '@testing-library/react-native';
import { images } from '../../texts/assets';
import { PetAvatarCard } from './PetAvatarCard';
import { petPlaceholder } from './petPlaceholder';

test('a pet without name and photos is shown as its kind', async () => {
  const onCardPress = jest.fn();
  const yearOfBirth = new Date().getFullYear();
  const { rerender } = await render(<PetAvatarCard pet={{ id: '2', animalSlug: 'cat' }} />);
  expect(screen.getByText('Cat')).toBeOnTheScreen();
  await rerender(<PetAvatarCard pet={{ id: '1', type: 'small pet', yearOfBirth }} {...{ onCardPress }} />);
  expect(screen.getByText('Small pet')).toBeOnTheScreen();
  expect(screen.getByText('0 years old')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button'));
  expect(onCardPress.mock.calls).toEqual([[]]);
});

test.each([
  ['LiveStock', images.placeholderFarm],
  ['small-pets', images.placeholderSmallAnimal],
  ['farm-animals', images.placeholderDog],
  [undefined, images.placeholderDog],
])('the placeholder of %s', (kind, picture) => expect(petPlaceholder(kind)).toBe(picture));
