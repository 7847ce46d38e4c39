import { ScrollView, StyleSheet } from 'react-native';
import type { TestID } from '../design/base/useTestID';
import { Size } from '../design/tokens';
import type { Pet } from '../model/records/listings';
import { PetAvatarCard } from './PetAvatarCard';

type Props = { pets: readonly Pet[]; onPetPress: (pet: Pet) => void; testID?: TestID };

/** The pets of a home side by side, from one edge of the screen to the other. */
export const PetStrip = ({ pets, onPetPress, testID }: Props) => (
  <ScrollView
    horizontal
    contentContainerStyle={styles.cards}
    scrollsToTop={false}
    showsHorizontalScrollIndicator={false}
  >
    {pets.map((pet, position) => (
      <PetAvatarCard
        key={pet.id}
        pet={pet}
        onCardPress={() => onPetPress(pet)}
        testID={testID?.(`Pet${position}`)}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  cards: { paddingHorizontal: Size.Padding.Base, gap: Size.Padding.Small },
});
