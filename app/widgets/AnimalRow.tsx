import { StyleSheet, View } from 'react-native';
import { Body } from '../design/Body';
import { Icon } from '../design/Icon';
import { Palette, Size } from '../design/tokens';
import type { AnimalGroup } from '../model/records/common';
import { animalIcon } from '../model/search/options';
import { textFor } from '../texts/textFor';
import { texts } from '../texts/texts';

/** An animal without a count is named too. */
const accessibleName = ({ slug, count }: AnimalGroup) =>
  [textFor(texts.scene.search.pets, slug) ?? slug ?? texts.title.pets, count ?? []].flat().join(': ');

type Props = {
  animals: readonly AnimalGroup[];
  /** Without it, all kinds are shown, on as many lines as they need. */
  maxKinds?: number;
  /** Grey, with bold counts and larger glyphs. */
  grey?: boolean;
};

/** How many pets of each kind a home has; a "+" stands for the kinds beyond `maxKinds`. */
export function AnimalRow({ animals, maxKinds, grey }: Props) {
  const color = Palette.Utility.Grey.color(grey ? 500 : 900);
  return (
    <View
      accessible
      aria-label={animals.map(accessibleName).join(', ')}
      role="img"
      style={[styles.row, maxKinds === undefined && styles.wrapping]}
    >
      {animals.slice(0, maxKinds).map(({ slug, count }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a recycled card fills the same places with other kinds
        <View key={place} style={styles.kind}>
          <Body small bold={grey} color={color}>
            {count}
          </Body>
          <Icon color={color} name={animalIcon(slug)} size={grey ? Size.Icon.Base : Size.Icon.Small} />
        </View>
      ))}
      {maxKinds !== undefined && animals.length > maxKinds && (
        <Body small bold color={color}>
          +
        </Body>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Size.Padding.Small, marginTop: Size.Padding[0.5] },
  wrapping: { flexWrap: 'wrap', rowGap: Size.Padding[0.5] },
  kind: { flexDirection: 'row', alignItems: 'center', gap: Size.Padding[0.5] },
});
