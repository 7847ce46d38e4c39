import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '../../hooks/useIsFocused';

function takeFocus(scene: HTMLElement) {
  const focused = document.activeElement;
  if (!scene.contains(focused) && !focused?.closest('[aria-modal]')) scene.focus({ preventScroll: true });
}

/**
 * The scene on top is the page's main landmark and takes the keyboard's focus, unless a field of its own or a dialog
 * has it. Keys and screen readers don't reach the other scenes.
 */
export function SceneLandmark({ children }: { children: ReactNode }) {
  const isOnTop = useIsFocused();
  const view = useRef<View>(null);

  useEffect(() => {
    if (!isOnTop) return;
    const scene = view.current as unknown as HTMLElement;
    // A scene that is uncovered is displayed only some frames later, and can't take the focus before.
    let frame = requestAnimationFrame(function onceDisplayed() {
      if (scene.closest('[style*="display: none"]')) frame = requestAnimationFrame(onceDisplayed);
      else takeFocus(scene);
    });
    return () => cancelAnimationFrame(frame);
  }, [isOnTop]);

  return (
    <View ref={view} role="main" style={styles.scene} tabIndex={-1} {...{ inert: !isOnTop }}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 } });
