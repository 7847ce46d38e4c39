import { useState } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { createModalQueue, ModalQueueContext } from './modalQueue';
import type { DialogProps } from './types';
import { useModalQueue } from './useModalQueue';

const useModalVisibility = Platform.OS === 'ios' ? useModalQueue : (visible: boolean) => ({ visible });

/** A native modal window over the scene, which fades in and out. */
export function Layer({ visible, label, animatesItself, children, ...props }: DialogProps) {
  const [innerQueue] = useState(createModalQueue);
  return (
    <Modal {...props} {...useModalVisibility(visible)} animationType={animatesItself ? 'none' : 'fade'}>
      {/* VoiceOver's gesture for "back" doesn't reach `Modal`. A collapsed view would lose its handler. */}
      <View collapsable={false} onAccessibilityEscape={props.onRequestClose} style={styles.content}>
        <ModalQueueContext value={innerQueue}>{children}</ModalQueueContext>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
