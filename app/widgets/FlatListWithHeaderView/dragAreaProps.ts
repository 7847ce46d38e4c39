import type { ReactElement } from 'react';

export type DragAreaProps = {
  /** Both receive how far the finger has moved down the screen since it touched it. */
  onDrag: (distance: number) => void;
  onEnd: (distance: number) => void;
  /** The scrolling element. */
  children: ReactElement;
};
