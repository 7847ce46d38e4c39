import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DragAreaProps } from './dragAreaProps';

/** Uses touch events, because browsers cancel pointer events as soon as an element scrolls. A pressed mouse drags too. */
export function DragArea({ onDrag, onEnd, children }: DragAreaProps) {
  const area = useRef<View>(null);
  const reports = useRef({ onDrag, onEnd });
  reports.current = { onDrag, onEnd };

  useEffect(() => {
    const node = area.current as unknown as HTMLElement;
    let start: number | null = null;
    const getY = (event: TouchEvent | MouseEvent) =>
      'changedTouches' in event ? event.changedTouches[0].clientY : event.clientY;
    const begin = (event: TouchEvent | MouseEvent) => {
      start = getY(event);
    };
    const move = (event: TouchEvent | MouseEvent) => {
      if (start !== null) reports.current.onDrag(getY(event) - start);
    };
    const end = (event: TouchEvent | MouseEvent) => {
      if (start !== null) reports.current.onEnd(getY(event) - start);
      start = null;
    };
    const listening = new AbortController();
    const { signal } = listening;
    node.addEventListener('touchstart', begin, { signal, passive: true });
    node.addEventListener('touchmove', move, { signal, passive: true });
    node.addEventListener('touchend', end, { signal });
    node.addEventListener('touchcancel', end, { signal });
    node.addEventListener('mousedown', begin, { signal });
    // The mouse may leave the area before it is released.
    window.addEventListener('mousemove', move, { signal });
    window.addEventListener('mouseup', end, { signal });
    return () => listening.abort();
  }, []);

  return (
    <View ref={area} style={styles.area}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
