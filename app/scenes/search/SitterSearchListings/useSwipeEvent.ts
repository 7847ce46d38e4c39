import { useRef } from 'react';
import { track } from '../../../actions/everyday';
import type { ScrollEvent } from '../../../design/scrolling/scrollCallbacks';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { useMainSearch } from '../results/useMainSearch';
import { SITTER_HEADER_HEIGHT_NO_SAFEAREA } from './HeaderSitter';

const COLLAPSED_FROM = SITTER_HEADER_HEIGHT_NO_SAFEAREA - Size.Padding.Base;
const EXPANDED_UP_TO = 10;

/**
 * Tracks each return of the member to the top of a search without a place. A filtered list counts as scrolled from the
 * start.
 */
export function useSwipeEvent() {
  const dispatch = useAppDispatch();
  const { placeName, filtersCount } = useMainSearch();
  const isCollapsed = useRef(false);
  return {
    onScroll({ nativeEvent: { contentOffset } }: ScrollEvent) {
      if (contentOffset.y >= COLLAPSED_FROM) isCollapsed.current = true;
      else if (isCollapsed.current && contentOffset.y <= EXPANDED_UP_TO) {
        isCollapsed.current = false;
        if (!placeName) dispatch(track(EVENT_TYPES.SWIPING_UP_ANYWHERE_LISTINGS));
      }
    },
    onViewableItemsChanged() {
      if (filtersCount > 0) isCollapsed.current = true;
    },
    /** Call this when the app itself scrolls to the top, so that no swipe is tracked. */
    reset() {
      isCollapsed.current = false;
    },
  };
}
