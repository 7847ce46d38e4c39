import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { positionOf } from '../../../model/search/position';
import { selectors } from '../../../selectors/selectors';

/**
 * A phone may tell where it is only after the first search, which nobody keeps waiting for it. Then that is made once
 * more, unless the member has meanwhile scrolled, or gone to another scene, such as to search for something else.
 */
export function useSearchWhenLocated(hasRequested: boolean, searchAgain: () => void) {
  const isLocated = useAppSelector((state) => positionOf(selectors.app.getLocation(state)) !== undefined);
  const isFocused = useIsFocused();
  const isWaitingForPosition = useRef(false);

  const onLocated = useEffectEvent(searchAgain);
  useEffect(() => {
    if (!hasRequested) return;
    if (isWaitingForPosition.current) onLocated();
    isWaitingForPosition.current = !isLocated;
  }, [hasRequested, isLocated]);
  useEffect(() => {
    if (!isFocused) isWaitingForPosition.current = false;
  }, [isFocused]);

  return {
    onScrollBeginDrag() {
      isWaitingForPosition.current = false;
    },
  };
}
