import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { positionOf } from '../../../model/search/position';
import { selectors } from '../../../selectors/selectors';

/**
 * The first search waits only some seconds for the phone's position. If the phone reports it later, the search is repeated,
 * unless the member has meanwhile scrolled or opened another scene, for example to search for something else.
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
