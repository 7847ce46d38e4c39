import { type ContextType, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { ModalQueueContext } from './modalQueue';

/** In ms, longer than a busy phone takes to fade a dialog in or out. */
const FADE_TIMEOUT = 3000;
/** In ms, after a dialog that can't tell when it has gone: iOS has refused it, or it is no longer drawn. */
const DISMISS_WAIT = 1000;

/**
 * While a dialog, or a sheet of the system, is open or moves, iOS refuses any other: it tells nobody, and never shows that
 * one later. Nor does it ever take away what it was told to hide while that still came. So each waits for its turn, is
 * asked for again when it hasn't come, and stays until it stands.
 */
function createQueuedModal(
  queue: ContextType<typeof ModalQueueContext>,
  setVisible: (isVisible: boolean) => void,
) {
  let phase: 'away' | 'waiting' | 'opening' | 'open' | 'closing' = 'away';
  let isWanted = false;
  let timer: ReturnType<typeof setTimeout>;

  const open = () => setVisible(true);

  /** Only now iOS is asked. Drawing alone may take a slow phone long. */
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

  /** It is no longer drawn. */
  function onUnmount() {
    setWanted(false);
    if (phase !== 'away') close(DISMISS_WAIT);
  }

  return { setWanted, onRendered, onShow, onDismiss, onUnmount };
}

/** When a `Modal`, or what else iOS shows over the scenes, may be visible. It must tell when it stands, and has gone. */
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
