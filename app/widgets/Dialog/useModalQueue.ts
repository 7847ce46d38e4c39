import { type ContextType, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { ModalQueueContext } from './modalQueue';

/** In ms, longer than a busy phone takes to fade a dialog in or out. */
const FADE_TIMEOUT = 3000;
/** In ms, the wait after closing a dialog that won't report its end, because iOS never showed it or it was unmounted. */
const DISMISS_WAIT = 1000;

/**
 * iOS shows one modal or system sheet at a time. While another is open or animating, iOS silently drops a new one for
 * good, and a modal that is hidden during its opening animation never goes away. So each modal waits in a queue, is
 * requested again if iOS doesn't report it as shown, and is hidden only once it is fully open.
 */
function createQueuedModal(
  queue: ContextType<typeof ModalQueueContext>,
  setVisible: (isVisible: boolean) => void,
) {
  let phase: 'away' | 'waiting' | 'opening' | 'open' | 'closing' = 'away';
  let isWanted = false;
  let timer: ReturnType<typeof setTimeout>;

  const open = () => setVisible(true);

  /** Starts the timeout only now that the modal is rendered, because rendering alone can take long on a slow phone. */
  function onRendered() {
    phase = 'opening';
    timer = setTimeout(close, FADE_TIMEOUT, DISMISS_WAIT);
  }

  function onShow() {
    if (phase !== 'opening') return;
    clearTimeout(timer);
    phase = 'open';
    setWanted(isWanted);
  }

  function close(time: number) {
    clearTimeout(timer);
    phase = 'closing';
    setVisible(false);
    timer = setTimeout(onDismiss, time);
  }

  function onDismiss() {
    if (phase !== 'closing') return;
    clearTimeout(timer);
    phase = 'away';
    queue.remove(open);
    setWanted(isWanted);
  }

  function setWanted(isWantedNow: boolean) {
    isWanted = isWantedNow;
    if (isWanted && phase === 'away') {
      phase = 'waiting';
      queue.enqueue(open);
    } else if (!isWanted && phase === 'waiting') {
      phase = 'away';
      setVisible(false);
      queue.remove(open);
    } else if (!isWanted && phase === 'open') close(FADE_TIMEOUT);
  }

  function onUnmount() {
    setWanted(false);
    if (phase !== 'away') close(DISMISS_WAIT);
  }

  return { setWanted, onRendered, onShow, onDismiss, onUnmount };
}

/**
 * Decides when a `Modal` or a system sheet may be `visible`. Call `onShow` once it is fully open, and `onDismiss` once
 * it is gone.
 */
export function useModalQueue(isWanted: boolean) {
  const queue = useContext(ModalQueueContext);
  const [visible, setVisible] = useState(false);
  const [{ setWanted, onRendered, onShow, onDismiss, onUnmount }] = useState(() =>
    createQueuedModal(queue, setVisible),
  );
  useEffect(() => setWanted(isWanted), [setWanted, isWanted]);
  useLayoutEffect(() => {
    if (visible) onRendered();
  }, [visible, onRendered]);
  useEffect(() => onUnmount, [onUnmount]);
  return { visible, onShow, onDismiss };
}
