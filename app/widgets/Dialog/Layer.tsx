import { useState } from 'react';
import { Modal, Platform } from 'react-native';
import { createModalQueue, ModalQueueContext } from './modalQueue';
import type { DialogProps } from './types';
import { useModalQueue } from './useModalQueue';

const useModalVisibility = Platform.OS === 'ios' ? useModalQueue : (visible: boolean) => ({ visible });

/** A native modal window over the scene, which fades in and out. */
export function Layer({ visible, label, animatesItself, children, ...props }: DialogProps) {
  const [innerQueue] = useState(createModalQueue);
  return (
    <Modal {...props} {...useModalVisibility(visible)} animationType={animatesItself ? 'none' : 'fade'}>
      <ModalQueueContext value={innerQueue}>{children}</ModalQueueContext>
    </Modal>
  );
}
