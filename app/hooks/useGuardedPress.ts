import { useRef, useState } from 'react';
import { transitioning } from '../design/base/transitioning';

/** A press handler that drops the second half of a double press, also when the first redraws the caller. */
export function useGuardedPress<Args extends unknown[] = []>(onPress?: (...args: Args) => void) {
  const latest = useRef(onPress);
  latest.current = onPress;
  const [press] = useState(() => transitioning((...args: Args) => latest.current?.(...args)));
  return press;
}
