import { useState } from 'react';
import type { ApiAction } from '../../actions/actionTypes';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useProgress } from '../../hooks/useProgress';

/**
 * For a page that its request's success closes. That may take a while, since the thread is loaded first: until then the
 * page stays busy and sends nothing more. After a failure it may send again. A request like `alike` that another page
 * has sent counts as its own, for the member may go back in the middle of it.
 */
export function useSending(alike: ApiAction) {
  const dispatch = useAppDispatch();
  const [sent, setSent] = useState<ApiAction | null>(null);
  const { isRunning } = useProgress(alike);
  if (isRunning && !sent) setSent(alike);
  const own = useProgress(sent);
  const isSending = own.isRunning || own.hasSucceeded;

  function send(action: ApiAction) {
    if (isSending) return;
    setSent(action);
    dispatch(action);
  }

  return { isSending, send };
}
