import { Modal, Platform } from 'react-native';
import type { DialogProps } from './types';
import { useTurn } from './useTurn';

const useShown = Platform.OS === 'ios' ? useTurn : (visible: boolean) => visible;

/** A window of its own over the scene, that fades in and out. */
export function Dialog({ visible, label, ...props }: DialogProps) {
  return <Modal {...props} animationType="fade" visible={useShown(visible)} />;
}
