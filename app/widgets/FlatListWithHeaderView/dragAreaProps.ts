import type { ReactElement } from 'react';

export type DragAreaProps = {
  /** `onDrag` and `onEnd` receive how far the finger has moved down the screen since it touched it. */
  onDrag: (distance: number) => void;
  onEnd: (distance: number) => void;
  /** The scrolling element. */
  children: ReactElement;
};
