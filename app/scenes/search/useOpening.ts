import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Runs `load` once, as soon as the scene `isReady`, and tells whether it has. Until then the store holds the results
 * of an earlier visit, which would show for a moment.
 */
export function useOpening(load: () => void, isReady = true) {
  const [hasAsked, setAsked] = useState(false);
  const ask = useEffectEvent(load);
  useEffect(() => {
    if (!isReady || hasAsked) return;
    ask();
    setAsked(true);
  }, [isReady, hasAsked]);
  return hasAsked;
}
