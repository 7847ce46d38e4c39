import { useMemo, useRef } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { DragAreaProps } from './dragAreaProps';

/**
 * Reports how far a finger drags while it scrolls the list inside. This takes a gesture handler, because Android stops
 * sending touch events as soon as the list scrolls.
 */
export function DragArea({ onDrag, onEnd, children }: DragAreaProps) {
  const reports = useRef({ onDrag, onEnd });
  reports.current = { onDrag, onEnd };
  const gesture = useMemo(() => {
    // `absoluteY`, because the gesture's own translation is mirrored with the list on one platform, but not on the other.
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
