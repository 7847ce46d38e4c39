import { useContext, useEffect, useState } from 'react';
import { LineContext } from './line';

/** iOS never shows a dialog that is asked for while another is open or closing, so it waits for its turn. */
export function useTurn(visible: boolean): boolean {
  const line = useContext(LineContext);
  const [hasTurn, setHasTurn] = useState(false);
  useEffect(() => {
    if (!visible) return;
    const leave = line.join(() => setHasTurn(true));
    return () => {
      setHasTurn(false);
      leave();
    };
  }, [visible, line]);
  return visible && hasTurn;
}
