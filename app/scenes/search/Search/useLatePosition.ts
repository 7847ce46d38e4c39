import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { positionOf } from '../../../model/search/position';
import { selectors } from '../../../selectors/selectors';

/**
 * A phone may tell where it is only after the first search, which nobody keeps waiting for it. Then that is made once
 * more, unless the member has meanwhile scrolled, or gone to another scene, such as to search for something else.
 */
export function useLatePosition(hasAsked: boolean, searchAgain: () => void) {
  const isLocated = useAppSelector((state) => positionOf(selectors.app.getLocation(state)) !== undefined);
  const isFocused = useIsFocused();
  const isAwaited = useRef(false);

  const onLocated = useEffectEvent(searchAgain);
  useEffect(() => {
    if (!hasAsked) return;
    if (isAwaited.current) onLocated();
    isAwaited.current = !isLocated;
  }, [hasAsked, isLocated]);
  useEffect(() => {
    if (!isFocused) isAwaited.current = false;
  }, [isFocused]);

  return {
    onScrollBeginDrag() {
      isAwaited.current = false;
    },
  };
}
