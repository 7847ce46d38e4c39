import { useRef, useState } from 'react';
import { transitioning } from '../design/base/transitioning';

/** A press handler that drops the second half of a double press, also when the first redraws the caller. */
export function useGuardedPress(onPress: () => void) {
  const latest = useRef(onPress);
  latest.current = onPress;
  const [press] = useState(() => transitioning(() => latest.current()));
  return press;
}
