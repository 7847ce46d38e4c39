import { StyleSheet, View } from 'react-native';
import { ActionListItem } from '../../../../design/ActionListItem';
import { Backdrop } from '../../../../design/Backdrop';
import { Loader } from '../../../../design/Loader';
import { Font, Palette, Size } from '../../../../design/tokens';
import { uiConstants } from '../../../../design/uiConstants';
import { texts } from '../../../../texts/texts';

export type MenuItem = { id: string; label: string; onPress: () => void };

/** Drops down from the header, over the rest of the scene. A press outside the items closes it. */
export function NavigationHeaderMenu({
  items,
  onClose,
}: {
  /** `null` while it is still unknown which items apply. */
  items: readonly MenuItem[] | null;
  onClose: () => void;
}) {
  return (
    <View style={styles.layer}>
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
      <Backdrop label={texts.label.closeMenu} onPress={onClose} opacity={uiConstants.OPACITY_MID} />
    </View>
  );
}

const { Grey, White } = Palette.Utility;

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    top: Size.TopNavigation.TotalHeight + Font.Body.lineHeight(),
    zIndex: 2,
  },
  box: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Grey.color(300),
    backgroundColor: White.color(),
  },
  row: { height: Size.ButtonHeight.Big },
});
