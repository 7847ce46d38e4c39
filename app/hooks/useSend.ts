import { useCallback, useContext, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { ApiAction, AppAction, Change } from '../actions/actionTypes';
import { useProgress } from './useProgress';
import { RouteContext } from './useRoute';

export type Sendable = (ApiAction | AppAction<object>) & Change;

interface Options {
  /** Shows that it is busy too while this is under way, which another page may have sent. */
  busyWhile?: Sendable | null;
  /** For what the caller has kept until then, such as a typed text. */
  onSuccess?: () => void;
}

/** For what stays usable while it sends, such as a heart, a switch or a choice: its changes wait their turn. */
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
 * The way in which whatever draws changes something at the server: the change, or what makes it of a press. The result
 * fits a `Button`, which then shows that it is under way and takes no press: `<Button {...useSend(change)} />`.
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
  // Before another press can come: it would find what has just been sent.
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
