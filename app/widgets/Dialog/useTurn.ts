import { type ContextType, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { LineContext } from './line';

/** In ms, longer than a busy phone takes to fade a dialog in or out. */
const FADING_TIME = 3000;
/** In ms, after a dialog that can't tell when it has gone: iOS has refused it, or it is no longer drawn. */
const PAUSE = 1000;

/**
 * While a dialog, or a sheet of the system, is open or moves, iOS refuses any other: it tells nobody, and never shows that
 * one later. Nor does it ever take away what it was told to hide while that still came. So each waits for its turn, is
 * asked for again when it hasn't come, and stays until it stands.
 */
function createTurn(line: ContextType<typeof LineContext>, setVisible: (isVisible: boolean) => void) {
  let step: 'away' | 'waiting' | 'opening' | 'open' | 'closing' = 'away';
  let isWanted = false;
  let timer: ReturnType<typeof setTimeout>;

  const open = () => setVisible(true);

  /** Only now iOS is asked. Drawing alone may take a slow phone long. */
  function onDrawn() {
    step = 'opening';
    timer = setTimeout(close, FADING_TIME, PAUSE);
  }

  function onShow() {
    if (step !== 'opening') return;
    clearTimeout(timer);
    step = 'open';
    want(isWanted);
  }

  function close(time: number) {
    clearTimeout(timer);
    step = 'closing';
    setVisible(false);
    timer = setTimeout(onDismiss, time);
  }

  function onDismiss() {
    if (step !== 'closing') return;
    clearTimeout(timer);
    step = 'away';
    line.leave(open);
    want(isWanted);
  }

  function want(isWantedNow: boolean) {
    isWanted = isWantedNow;
    if (isWanted && step === 'away') {
      step = 'waiting';
      line.join(open);
    } else if (!isWanted && step === 'waiting') {
      step = 'away';
      setVisible(false);
      line.leave(open);
    } else if (!isWanted && step === 'open') close(FADING_TIME);
  }

  /** It is no longer drawn. */
  function end() {
    want(false);
    if (step !== 'away') close(PAUSE);
  }

  return { want, onDrawn, onShow, onDismiss, end };
}

/** When a `Modal`, or what else iOS shows over the scenes, may be visible. It must tell when it stands, and has gone. */
export function useTurn(isWanted: boolean) {
  const line = useContext(LineContext);
  const [visible, setVisible] = useState(false);
  const [{ want, onDrawn, onShow, onDismiss, end }] = useState(() => createTurn(line, setVisible));
  useEffect(() => want(isWanted), [want, isWanted]);
  useLayoutEffect(() => {
    if (visible) onDrawn();
  }, [visible, onDrawn]);
  useEffect(() => end, [end]);
  return { visible, onShow, onDismiss };
}
