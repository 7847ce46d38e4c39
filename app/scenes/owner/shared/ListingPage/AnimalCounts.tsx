/*
 * Draws a row with a count and an icon for each group of animals, and gives each pair one spoken
 * name. That name falls back to the slug if the kind has no text: slug "yak" with count 1 then
 * reads "yak 1". The slug is also the React key, so it must not occur twice in the list.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../../design/Body';
import { Icon } from '../../../../design/Icon';
import { Row } from '../../../../design/Row';
import { Palette, Size } from '../../../../design/tokens';
import type { AnimalGroup } from '../../../../model/records/common';
import { ANIMAL_TO_ICON } from '../../../../model/search/options';
import { textFor } from '../../../../texts/textFor';
import { texts } from '../../../../texts/texts';

/** How many pets of each kind live in the home. */
export const AnimalCounts = ({ animals }: { animals: readonly AnimalGroup[] }) => (
  <Row wrap style={styles.row}>
    {animals.map(({ slug, count }) => (
      <View
        key={slug}
        accessible
        role="img"
        aria-label={[textFor(texts.animals, slug) ?? slug, count].join(' ')}
        style={styles.kind}
      >
        <Body darkGrey>{count}</Body>
        <Icon
          name={textFor(ANIMAL_TO_ICON, slug)}
          size={Size.Icon.Small}
          color={Palette.Utility.Grey.color(900)}
        />
      </View>
    ))}
  </Row>
);

/**
 * The gap in kind lies between a count and its own icon; columnGap and rowGap lie between kinds.
 */
const styles = StyleSheet.create({
  row: { marginTop: Size.Padding.Small, columnGap: Size.Padding.Small, rowGap: Size.Padding.Tiny },
  kind: { flexDirection: 'row', alignItems: 'center', gap: Size.Padding[0.5] },
});
