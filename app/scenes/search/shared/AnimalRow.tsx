/*
 * Draws up to `most` kinds as a count beside an icon, and gives the whole row one label for screen
 * readers, built from the same list.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Icon } from '../../../design/Icon';
import { Palette, Size } from '../../../design/tokens';
import type { AnimalGroup } from '../../../model/records/common';
import { ANIMAL_TO_ICON } from '../../../model/search/options';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';

/**
 * A missing count is spoken as 0, and a slug that has no text is spoken as it stands: `emu` with
 * neither gives "emu: 0".
 */
const spoken = ({ slug, count = 0 }: AnimalGroup) =>
  `${textFor(texts.scene.search.pets, slug) ?? slug}: ${count}`;

/** How many pets of each kind a home has; a "+" stands for the kinds beyond `most`. */
export function AnimalRow({ animals, most }: { animals: readonly AnimalGroup[]; most: number }) {
  // The label covers the full list, the icons only its first `most` entries. With three kinds and
  // `most` at 2, two icons and a "+" are drawn while the label still names all three.
  return (
    <View aria-label={animals.map(spoken).join(', ')} role="img" style={styles.row}>
      {animals.slice(0, most).map(({ slug, count }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a recycled card fills the same places with other kinds
        <View key={place} style={styles.kind}>
          <Body small darkGrey>
            {count}
          </Body>
          <Icon
            color={Palette.Utility.Grey.color(900)}
            name={textFor(ANIMAL_TO_ICON, slug)}
            size={Size.Icon.Small}
          />
        </View>
      ))}
      {animals.length > most && (
        <Body small bold darkGrey>
          +
        </Body>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Size.Padding.Small, marginTop: Size.Padding[0.5] },
  kind: { flexDirection: 'row', alignItems: 'center', gap: Size.Padding[0.5] },
});
