import { Modal } from 'react-native';
import type { DialogProps } from './types';

export default function Dialog({ label, ...props }: DialogProps) {
  return <Modal {...props} animationType="fade" aria-label={label} />;
}
