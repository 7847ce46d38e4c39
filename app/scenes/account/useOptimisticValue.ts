import { useEffect, useState } from 'react';
import { useProgress } from '../../hooks/useProgress';
import type { TrackedAction } from '../../selectors/app/progress';

/**
 * A setting that shows the member's choice at once, before the server has accepted it. When the request has ended, the
 * stored value is shown again.
 */
export function useOptimisticValue<Value>(stored: Value, saving: TrackedAction) {
  const [chosen, choose] = useState<Value>();
  const { hasEnded } = useProgress(saving);
  useEffect(() => {
    if (hasEnded) choose(undefined);
  }, [hasEnded]);
  return [chosen ?? stored, choose] as const;
}
