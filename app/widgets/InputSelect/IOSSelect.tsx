import { type Ref, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { DimmedGround } from '../../design/DimmedGround';
import { Row } from '../../design/Row';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { Picker } from '../../platform/picker';
import { texts } from '../../texts/texts';
import { Dialog } from '../Dialog';
import type { IOSSelectProps } from './types';

/** iOS has no field of this kind: its wheel stands in a sheet, and counts once the member confirms it. */
export function IOSSelect(props: IOSSelectProps) {
  const { labels, selected, onSelect, label, style, labelStyle, testID, ref } = props;
  /** Position on the open wheel; null while it is closed. */
  const [turnedTo, setTurnedTo] = useState<number | null>(null);
  const close = () => setTurnedTo(null);
  const confirm = () => {
    close();
    if (turnedTo !== null && turnedTo >= 0) {
      onSelect(turnedTo);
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
        onPress={() => setTurnedTo(Math.max(selected, 0))}
        style={style}
        testID={testID}
      >
        <Body lines={1} ellipsize="tail" style={labelStyle}>
          {labels[selected]}
        </Body>
      </TouchableOpacity>
      <Dialog transparent label={label} onRequestClose={close} visible={turnedTo !== null}>
        <DimmedGround label={texts.button.cancel} onPress={close} />
        <View style={styles.sheet}>
          <Row space>
            <SheetButton text={texts.button.cancel} onPress={close} />
            <SheetButton text={texts.button.done} onPress={confirm} />
          </Row>
          <Picker
            labels={labels}
            selected={turnedTo ?? selected}
            onSelect={setTurnedTo}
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
