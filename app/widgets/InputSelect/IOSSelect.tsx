import { type Ref, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Backdrop } from '../../design/Backdrop';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { Row } from '../../design/Row';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { Picker } from '../../platform/picker';
import { texts } from '../../texts/texts';
import { Dialog } from '../Dialog';
import type { IOSSelectProps } from './types';

/**
 * A select field for iOS, which has none of its own. The options are on a wheel in a sheet, and a choice counts only
 * once the member confirms it.
 */
export function IOSSelect(props: IOSSelectProps) {
  const { labels, selected, onSelect, label, style, labelStyle, testID, ref } = props;
  /** Position on the open wheel; null while it is closed. */
  const [wheelPosition, setWheelPosition] = useState<number | null>(null);
  const close = () => setWheelPosition(null);
  const confirm = () => {
    close();
    if (wheelPosition !== null && wheelPosition >= 0) {
      onSelect(wheelPosition);
    }
  };
  return (
    <>
      <TouchableOpacity
        ref={ref as Ref<View>}
        accessibilityRole="button"
        aria-label={label}
        accessibilityValue={{ text: labels[selected] }}
        activeOpacity={uiConstants.OPACITY}
        onPress={() => setWheelPosition(Math.max(selected, 0))}
        style={style}
        testID={testID}
      >
        <Body lines={1} ellipsize="tail" style={labelStyle}>
          {labels[selected]}
        </Body>
      </TouchableOpacity>
      <Dialog transparent label={label} onRequestClose={close} visible={wheelPosition !== null}>
        <Backdrop label={texts.button.cancel} onPress={close} />
        <View style={styles.sheet}>
          <Row space>
            <SheetButton text={texts.button.cancel} onPress={close} />
            <SheetButton text={texts.button.done} onPress={confirm} />
          </Row>
          <Picker
            labels={labels}
            selected={wheelPosition ?? selected}
            onSelect={setWheelPosition}
            testID={testID && `${testID}.wheel`}
          />
        </View>
      </Dialog>
    </>
  );
}

const SheetButton = (props: { text: string; onPress: () => void }) => (
  <Button secondary noBorder noBackground primaryColor width={Size.ButtonWidth.Smallest} {...props} />
);

const styles = StyleSheet.create({
  sheet: { paddingBottom: Size.SafeArea.Bottom, backgroundColor: Palette.Utility.White.color() },
});
