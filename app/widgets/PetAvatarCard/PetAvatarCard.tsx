import type { StyleProp, ViewStyle } from 'react-native';
import { PureViewComponent } from '../../design/base/ViewComponent';
import type { Pet } from '../../model/records/listings';
import { texts } from '../../texts/texts';
import { AvatarCard } from '../AvatarCard';
import { petAge } from './petAge';
import { petPlaceholder } from './petPlaceholder';

export type PetAvatarCardProps = {
  pet: Partial<Pet>;
  style?: StyleProp<ViewStyle>;
  onCardPress?: () => void;
};

const names = new Map<string | undefined, string>(Object.entries(texts.animal));

export class PetAvatarCard extends PureViewComponent<PetAvatarCardProps> {
  static componentName = 'PetAvatarCard';

  override render() {
    const { pet, style, onCardPress } = this.props;
    const kind = pet.type || pet.animal?.slug || pet.animalSlug;
    return (
      <AvatarCard
        key={pet.id}
        id={pet.id}
        title={pet.name || names.get(kind)}
        subtitle={pet.description}
        meta={pet.yearOfBirth ? petAge(pet.yearOfBirth) : undefined}
        photo={pet.photos?.[0]}
        placeholder={petPlaceholder(kind)}
        style={style}
        onCardPress={() => onCardPress?.()}
        testID={this.testID()}
      />
    );
  }
}
