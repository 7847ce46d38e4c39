import { useCallback, useContext, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { ApiAction, AppAction, Change } from '../actions/actionTypes';
import { useProgress } from './useProgress';
import { RouteContext } from './useRoute';

export type Sendable = (ApiAction | AppAction<object>) & Change;

interface Options {
  /** Also shows progress while this change is in flight, even if another page has sent it. */
  busyWhile?: Sendable | null;
  /** For local state that must stay until the change has succeeded, such as a typed text. */
  onSuccess?: () => void;
}

/** For controls that stay usable while a change is in flight, such as hearts and switches. Their changes are queued. */
export function useQueuedSend() {
  const dispatch = useDispatch();
  const route = useContext(RouteContext);
  const callerScene = route?.params.callerScene ?? route?.key;
  return useCallback(
    (change: Sendable) => void dispatch({ callerScene, ...change }),
    [dispatch, callerScene],
  );
}

/**
 * Sends a change from a component. Takes the change, or a function that makes it from the arguments of `onPress`. The result
 * fits a `Button`, which then shows progress and ignores presses while the change is in flight:
 *
 *     <Button text="Remove" {...useSend(change)} />
 */
export function useSend<Args extends unknown[] = []>(
  change: Sendable | null | ((...args: Args) => Sendable | null),
  { busyWhile = typeof change === 'function' ? null : change, onSuccess }: Options = {},
) {
  const send = useQueuedSend();
  const [sent, setSent] = useState<Sendable | null>(null);
  const progress = useProgress(sent);
  const isChangeRunning = useProgress(busyWhile).isRunning;

  const handleSuccess = useEffectEvent(() => onSuccess?.());
  // A layout effect, because a press before `onSuccess` would send the same text again.
  useLayoutEffect(() => {
    if (progress.hasSucceeded) handleSuccess();
  }, [progress.hasSucceeded]);

  function onPress(...args: Args) {
    const action = typeof change === 'function' ? change(...args) : change;
    if (!action) return;
    setSent(action);
    send(action);
  }

  return { onPress, isLoading: isChangeRunning || progress.isRunning };
}
