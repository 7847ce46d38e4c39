import { useEffect, useEffectEvent, useState } from 'react';
import { Modal } from 'react-native';
import { backButton } from '../../platform/backButton';
import type { DialogProps } from './types';

const isInDialog = (target: unknown) => target instanceof Element && target.closest('[aria-modal]') !== null;

/** The element outside all dialogs that has the keyboard focus, or would have it if no dialog were open. */
let focusedOutside: Element | null = null;

/**
 * Returns the focused element if it is inside a dialog, since one dialog can open another. Otherwise records the element as
 * `focusedOutside`, and returns null.
 */
function captureFocus() {
  const focused = document.activeElement;
  if (isInDialog(focused)) return focused;
  focusedOutside = focused;
  return null;
}

/**
 * The library's focus trap pulls the focus back into the dialog until it has faded out. Meanwhile this records the
 * element below that the member has clicked or the next scene has focused. It gets the focus afterwards.
 */
function useFocusOutside(hasOpened: boolean, visible: boolean) {
  useEffect(() => {
    if (!hasOpened) return;
    const recordFocus = ({ target, relatedTarget }: FocusEvent) => {
      // After the fade the library focuses an earlier element. Such an event isn't recorded. It is recognised by the element
      // that loses the focus, which isn't inside a dialog.
      if (!visible && !isInDialog(relatedTarget)) return;
      if (target instanceof Element && target.matches('main *')) focusedOutside = target;
    };
    window.addEventListener('focus', recordFocus, true);
    return () => window.removeEventListener('focus', recordFocus, true);
  }, [hasOpened, visible]);
}

/** A layer over the page that traps the keyboard focus, and returns it afterwards to the element that had it. */
export function Layer({ visible, label, animatesItself, ...props }: DialogProps) {
  const [opening, setOpening] = useState({ visible: false, count: 0, from: null as Element | null });
  if (visible !== opening.visible) {
    // Read the focus during the render, because a field of the dialog may take it as soon as it is mounted.
    setOpening(
      visible ? { visible, count: opening.count + 1, from: captureFocus() } : { ...opening, visible },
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

  /**
   * Needed because the library doesn't return the focus to an element from which its trap has pulled it back, nor to one
   * inside another dialog.
   */
  const returnFocus = () => {
    const target = opening.from?.isConnected ? opening.from : focusedOutside;
    (target as HTMLElement | null)?.focus();
    // Nothing has the focus now, because the dialog has opened another scene: focus that scene.
    if (document.activeElement === document.body) {
      document.querySelector<HTMLElement>('main:not([inert])')?.focus({ preventScroll: true });
    }
  };
  return (
    <Modal
      {...props}
      // A new key mounts the layer again at the end of the page, and so above dialogs that are already open.
      key={opening.count}
      animationType={animatesItself ? 'none' : 'fade'}
      aria-label={label}
      onDismiss={returnFocus}
      visible={visible}
    />
  );
}
