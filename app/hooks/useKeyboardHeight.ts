import { useEffect, useState } from 'react';
import { keyboard } from '../platform/keyboard';

/**
 * The height of the visible keyboard, or 0. Phones don't resize the app for it. If a scene only has to make room for the
 * keyboard, use `KeyboardSpacer`, which doesn't re-render the scene.
 */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(keyboard.getHeight);
  useEffect(() => keyboard.listen(setHeight), []);
  return height;
}
