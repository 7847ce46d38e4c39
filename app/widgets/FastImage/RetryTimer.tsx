import { useContext, useEffect } from 'react';
import { useAppSelector } from '../../hooks/useAppSelector';
import { isOnTop } from '../../hooks/useIsFocused';
import { RouteContext } from '../../hooks/useRoute';
import { selectors } from '../../selectors/selectors';

/** Calls `onRetry` after a pause in ms, which starts anew when the phone comes back online or the scene is uncovered. */
export function RetryTimer({ pause, onRetry }: { pause: number; onRetry: () => void }) {
  const route = useContext(RouteContext);
  const isRunning = useAppSelector(
    (state) => selectors.app.isConnected(state) && (!route || isOnTop(state, route.key)),
  );
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(onRetry, pause);
    return () => clearTimeout(timer);
  }, [isRunning, pause, onRetry]);
  return null;
}
