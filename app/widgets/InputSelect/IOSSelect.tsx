import { type Ref, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Backdrop } from '../../design/Backdrop';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { Row } from '../../design/Row';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { Wheel } from '../../platform/picker/Wheel';
import { texts } from '../../texts/texts';
import { Dialog } from '../Dialog';
import type { IOSSelectProps } from './types';

/**
 * A select field for iOS, which has none of its own. The options are on a wheel in a sheet, and a choice counts only
 * once the member confirms it.
 */
export function IOSSelect(props: IOSSelectProps) {
  const { labels, selected, onSelect, label, style, labelStyle, testID, ref } = props;
  const [isOpen, setIsOpen] = useState(false);
  /** The last position of the wheel, and whether the member has pressed "Done". */
  const wheel = useRef({ position: 0, isConfirmed: false });
  const open = () => {
    wheel.current = { position: Math.max(selected, 0), isConfirmed: false };
    setIsOpen(true);
  };
  const close = () => setIsOpen(false);
  const confirm = () => {
    wheel.current.isConfirmed = true;
    close();
    onSelect(wheel.current.position);
  };
  const onTurn = (position: number) => {
    wheel.current.position = position;
    // The wheel was still turning when the member pressed "Done".
    if (wheel.current.isConfirmed) onSelect(position);
  };
  return (
    <>
      <TouchableOpacity
        ref={ref as Ref<View>}
        accessibilityRole="button"
        aria-label={label}
        accessibilityValue={{ text: labels[selected] }}
        activeOpacity={uiConstants.OPACITY}
        onPress={open}
        style={style}
        testID={testID}
      >
        <Body lines={1} ellipsize="tail" style={labelStyle}>
          {labels[selected]}
        </Body>
      </TouchableOpacity>
      <Dialog transparent label={label} onRequestClose={close} visible={isOpen}>
        <Backdrop label={texts.button.cancel} onPress={close} />
        <View style={styles.sheet}>
          <Row space>
            <SheetButton text={texts.button.cancel} onPress={close} />
            <SheetButton text={texts.button.done} onPress={confirm} />
          </Row>
          <Wheel
            labels={labels}
            selected={() => wheel.current.position}
            onSelect={onTurn}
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
