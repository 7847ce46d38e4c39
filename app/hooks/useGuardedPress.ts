import { useRef, useState } from 'react';
import { transitioning } from '../design/base/transitioning';

/** A press handler that ignores the second tap of a double tap, even if the first one has re-rendered the component. */
export function useGuardedPress<Args extends unknown[] = []>(onPress?: (...args: Args) => void) {
  const latest = useRef(onPress);
  latest.current = onPress;
  const [press] = useState(() => transitioning((...args: Args) => latest.current?.(...args)));
  return press;
}
