import { useEffect, useEffectEvent, useState } from 'react';
import { Modal } from 'react-native';
import { backButton } from '../../platform/backButton';
import type { DialogProps } from './types';

const isInDialog = (target: unknown) => target instanceof Element && target.closest('[aria-modal]') !== null;

/** Where the keyboard's focus stands outside of all dialogs, or would stand but for them. */
let focusedOutside: Element | null = null;

/** What has the focus inside of a dialog, from which another one may open. */
function focusedInDialog() {
  const focused = document.activeElement;
  if (isInDialog(focused)) return focused;
  focusedOutside = focused;
  return null;
}

/**
 * A dialog holds the focus until it has faded, also against what the member has pressed below it by then, and against a
 * field of the scene to which it has led.
 */
function useFocusOutside(hasOpened: boolean, visible: boolean) {
  useEffect(() => {
    if (!hasOpened) return;
    const recordFocus = ({ target, relatedTarget }: FocusEvent) => {
      // Once it has faded the library gives the focus back to where it stood before: that comes from nowhere.
      if (!visible && !isInDialog(relatedTarget)) return;
      if (target instanceof Element && target.matches('main *')) focusedOutside = target;
    };
    window.addEventListener('focus', recordFocus, true);
    return () => window.removeEventListener('focus', recordFocus, true);
  }, [hasOpened, visible]);
}

/** A layer over the page that holds the keyboard's focus, and gives it back where it was taken. */
export function Layer({ visible, label, animatesItself, ...props }: DialogProps) {
  const [opening, setOpening] = useState({ visible: false, count: 0, from: null as Element | null });
  if (visible !== opening.visible) {
    // Read while drawing, because a field of the dialog may take the focus as soon as it stands on the page.
    setOpening(
      visible ? { visible, count: opening.count + 1, from: focusedInDialog() } : { ...opening, visible },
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
  useFocusOutside(opening.count > 0, visible);

  /** The library's own return fails for what the dialog has refused, and for one that was opened by another. */
  const returnFocus = () => {
    const target = opening.from?.isConnected ? opening.from : focusedOutside;
    (target as HTMLElement | null)?.focus();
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
      animationType={animatesItself ? 'none' : 'fade'}
      aria-label={label}
      onDismiss={returnFocus}
      visible={visible}
    />
  );
}
