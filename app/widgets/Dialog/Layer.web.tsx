import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Modal } from 'react-native';
import { backButton } from '../../platform/backButton';
import type { DialogProps } from './types';

/** Where the keyboard's focus stood outside of all dialogs. */
let outside: Element | null = null;

function focusedElement() {
  const focused = document.activeElement;
  if (!focused?.closest('[aria-modal]')) {
    outside = focused;
  }
  return focused;
}

/** A dialog holds the focus until it has faded, also against a field of the scene to which it has led. */
function useRefusedField(opening: number) {
  const field = useRef<HTMLElement>(null);
  useEffect(() => {
    if (!opening) return;
    field.current = null;
    const note = ({ target }: FocusEvent) => {
      if (target instanceof HTMLElement && target.matches('main :is(input, textarea)'))
        field.current = target;
    };
    window.addEventListener('focus', note, true);
    return () => window.removeEventListener('focus', note, true);
  }, [opening]);
  return field;
}

/** A layer over the page that holds the keyboard's focus, and gives it back where it was taken. */
export function Layer({ visible, label, movesByItself, ...props }: DialogProps) {
  const [opening, setOpening] = useState({ visible: false, count: 0, from: null as Element | null });
  if (visible !== opening.visible) {
    // Read while drawing, because a field of the dialog may take the focus as soon as it stands on the page.
    setOpening(
      visible ? { visible, count: opening.count + 1, from: focusedElement() } : { ...opening, visible },
    );
  }
  const close = useEffectEvent(() => props.onRequestClose());
  useEffect(() => {
    if (!visible) return;
    return backButton.listen(() => {
      close();
      return true;
    });
  }, [visible]);
  const refusedField = useRefusedField(opening.count);

  /** The library's own return fails for such a field, and for a dialog that was opened by another one. */
  const returnFocus = () => {
    refusedField.current?.focus();
    if (document.activeElement === document.body) {
      const target = opening.from?.isConnected ? opening.from : outside;
      (target as HTMLElement | null)?.focus();
    }
    // The dialog has led to another scene.
    if (document.activeElement === document.body) {
      document.querySelector<HTMLElement>('main:not([inert])')?.focus({ preventScroll: true });
    }
  };
  return (
    <Modal
      {...props}
      // Layers lie in the order in which they were built: a new one lies above those that are open.
      key={opening.count}
      animationType={movesByItself ? 'none' : 'fade'}
      aria-label={label}
      onDismiss={returnFocus}
      visible={visible}
    />
  );
}
