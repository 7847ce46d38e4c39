import { Pressable, StyleSheet, View } from 'react-native';
import { ActionListItem } from '../../../../design/ActionListItem';
import { Loader } from '../../../../design/Loader';
import { transparentize } from '../../../../design/theme/colors';
import { Font, Palette, Size } from '../../../../design/tokens';
import { uiConstants } from '../../../../design/uiConstants';
import { texts } from '../../../../texts/texts';

export type MenuItem = { id: string; label: string; onPress: () => void };

/** Drops down from the header, over the rest of the scene. A press beside the items closes it. */
export function NavigationHeaderMenu({
  items,
  onClose,
}: {
  /** `null` while nobody knows yet which they are. */
  items: readonly MenuItem[] | null;
  onClose: () => void;
}) {
  return (
    <View style={styles.backdrop}>
      <View style={styles.box}>
        {!items && (
          <View style={styles.row}>
            <Loader small />
          </View>
        )}
        {items?.map(({ id, label, onPress }, place) => (
          <View key={id} style={styles.row}>
            <ActionListItem
              label={label}
              noBorder={place === items.length - 1}
              buttonProps={{ height: Size.ButtonHeight.Big - StyleSheet.hairlineWidth, lines: 1 }}
              onPress={onPress}
            />
          </View>
        ))}
      </View>
      <Pressable role="button" aria-label={texts.label.closeMenu} style={styles.outside} onPress={onClose} />
    </View>
  );
}

const { Black, Grey, White } = Palette.Utility;

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    top: Size.TopNavigation.TotalHeight + Font.Body.lineHeight(),
    zIndex: 2,
    backgroundColor: transparentize(Black.color(), uiConstants.OPACITY_MID),
  },
  box: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Grey.color(300),
    backgroundColor: White.color(),
  },
  row: { height: Size.ButtonHeight.Big },
  outside: { flex: 1 },
});
