import { useState } from 'react';
import { Modal, Platform } from 'react-native';
import { createLine, LineContext } from './line';
import type { DialogProps } from './types';
import { useTurn } from './useTurn';

const useShown = Platform.OS === 'ios' ? useTurn : (visible: boolean) => ({ visible });

/** A window of its own over the scene, that fades in and out. */
export function Layer({ visible, label, movesByItself, children, ...props }: DialogProps) {
  const [innerLine] = useState(createLine);
  return (
    <Modal {...props} {...useShown(visible)} animationType={movesByItself ? 'none' : 'fade'}>
      <LineContext value={innerLine}>{children}</LineContext>
    </Modal>
  );
}
