import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Calls `load` once, as soon as the scene `isReady`, and returns whether it has. Until then the store holds the results
 * of an earlier visit, which must not flash up.
 */
export function useFirstLoad(load: () => void, isReady = true) {
  const [hasRequested, setRequested] = useState(false);
  const sendFirstLoad = useEffectEvent(load);
  useEffect(() => {
    if (!isReady || hasRequested) return;
    sendFirstLoad();
    setRequested(true);
  }, [isReady, hasRequested]);
  return hasRequested;
}
