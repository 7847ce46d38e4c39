import type { View } from 'react-native';
import type { Point } from './zoom';

export type Wheel = {
  /** How far the event would scroll a page, in points. */
  deltaX: number;
  deltaY: number;
  /** From the middle of the element. */
  focus: Point;
};

/** Each function starts to listen, and returns a function that stops it. */
export type BrowserInput = {
  /** Keeps touches and the wheel on the element from scrolling or zooming the page, and reports the wheel. */
  claimGestures(element: View, listener: (wheel: Wheel) => void): () => void;
  /** `step` is 1 for the right arrow, −1 for the left one. */
  listenToArrowKeys(listener: (step: 1 | -1) => void): () => void;
};
