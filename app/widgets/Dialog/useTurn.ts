import { useEffect, useLayoutEffect, useState } from 'react';

/** How long iOS may take to fade a dialog out, in ms. */
const CLOSING_TIME = 450;
let closedUntil = 0;

/** iOS never shows a dialog that is asked for while another one is still closing, so it waits for its turn. */
export function useTurn(visible: boolean): boolean {
  const [hasTurn, setHasTurn] = useState(false);
  // Before all other effects, in which the next dialog may ask for its turn.
  useLayoutEffect(() => {
    if (!visible) {
      return;
    }
    return () => {
      closedUntil = Date.now() + CLOSING_TIME;
    };
  }, [visible]);
  useEffect(() => {
    const wait = closedUntil - Date.now();
    if (!visible || wait <= 0) {
      setHasTurn(visible);
      return;
    }
    const timer = setTimeout(() => setHasTurn(true), wait);
    return () => clearTimeout(timer);
  }, [visible]);
  return visible && hasTurn;
}
