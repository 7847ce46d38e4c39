import type { View } from 'react-native';
import type { Point } from './zoom';

export type Wheel = {
  /** In points, as a page would scroll. */
  deltaX: number;
  deltaY: number;
  /** From the middle of the element. */
  focus: Point;
};

/** Each listens until the returned function is called. */
export type BrowserInput = {
  /** Fingers and wheel on the element move nothing else; the wheel is reported. */
  claimGestures(element: View, listener: (wheel: Wheel) => void): () => void;
  /** `step` is 1 for the right arrow, −1 for the left one. */
  listenToArrowKeys(listener: (step: 1 | -1) => void): () => void;
};
