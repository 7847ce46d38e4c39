import { useMemo, useRef } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { DragAreaProps } from './dragAreaProps';

/** Watches a finger that scrolls the list in it; Android tells plain touch events only until the list scrolls. */
export function DragArea({ onDrag, onEnd, children }: DragAreaProps) {
  const reports = useRef({ onDrag, onEnd });
  reports.current = { onDrag, onEnd };
  const gesture = useMemo(() => {
    // The gesture's own translation is that of a mirrored list on one platform and of the screen on the other.
    let start = 0;
    const drag = Gesture.Pan()
      .onBegin(({ absoluteY }) => {
        start = absoluteY;
      })
      .onUpdate(({ absoluteY }) => reports.current.onDrag(absoluteY - start))
      .onEnd(({ absoluteY }) => reports.current.onEnd(absoluteY - start));
    return Gesture.Simultaneous(Gesture.Native(), drag);
  }, []);
  return <GestureDetector gesture={gesture}>{children}</GestureDetector>;
}
