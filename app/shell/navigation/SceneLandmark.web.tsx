import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '../../hooks/useIsFocused';

function takeFocus(scene: HTMLElement) {
  const focused = document.activeElement;
  if (!scene.contains(focused) && !focused?.closest('[aria-modal]')) scene.focus({ preventScroll: true });
}

/**
 * Makes the scene on top the page's `main` landmark, and focuses it, unless one of its fields or a dialog has the focus. The
 * other scenes are inert, so keyboard and screen readers can't reach them.
 */
export function SceneLandmark({ children }: { children: ReactNode }) {
  const isOnTop = useIsFocused();
  const view = useRef<View>(null);

  useEffect(() => {
    if (!isOnTop) return;
    const scene = view.current as unknown as HTMLElement;
    // An uncovered scene is displayed only some frames later, and can't be focused before.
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
