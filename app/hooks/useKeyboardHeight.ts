import { useEffect, useState } from 'react';
import { keyboard } from '../platform/keyboard';

/**
 * How much of the screen the keyboard covers, from its bottom edge; 0 while it is hidden. No phone makes room for it
 * by itself. To make room is all that most scenes need, and `KeyboardSpacer` does so without drawing them again.
 */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(keyboard.getHeight);
  useEffect(() => keyboard.listen(setHeight), []);
  return height;
}
