import { StyleSheet, View } from 'react-native';
import { Button } from '../../../design/Button';
import { Palette, Size } from '../../../design/tokens';
import type { Id } from '../../../model/records/common';
import { texts } from '../../../texts/texts';

type Props = {
  all: readonly Id[];
  selected: readonly Id[];
  onSelect: (ids: readonly Id[]) => void;
  onDelete: () => void;
};

const TEXT_ONLY = { small: true, transparent: true, horizontal: Size.Padding.Base };

/** Shown at the bottom while saved searches are being selected. */
export function EditBar({ all, selected, onSelect, onDelete }: Props) {
  const isAll = selected.length >= all.length;
  const isNone = selected.length === 0;
  return (
    <View style={styles.bar}>
      <Button
        {...TEXT_ONLY}
        left
        primaryTextColor
        onPress={() => onSelect(isAll ? [] : all)}
        text={isAll ? texts.button.selectNone : texts.button.selectAll}
      />
      <Button
        {...TEXT_ONLY}
        right
        disabled={isNone}
        greyText={isNone}
        onPress={onDelete}
        primaryTextColor={!isNone}
        text={texts.button.delete}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    paddingBottom: Size.SafeArea.Bottom,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Palette.Utility.Grey.color(200),
    backgroundColor: Palette.Utility.Grey.color(100),
  },
});
