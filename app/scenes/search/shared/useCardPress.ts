import { useCallback } from 'react';
import { actions } from '../../../actions/actions';
import { track } from '../../../actions/everyday';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import type { EventType } from '../../../model/analytics/events';
import type { CardPress } from './CardPressArea';

/** Returns an `onCardPress` that opens the page of the listing or sitter, and tracks `event`. */
export function useCardPress(
  scene: 'SitterOwnerListing' | 'OwnerSitterProfile',
  event?: EventType,
): CardPress {
  const dispatch = useAppDispatch();
  return useCallback(
    ({ id }) => {
      if (event) dispatch(track(event));
      dispatch(actions.app.navigation.modalNavigate({ scene, params: { id } }));
    },
    [dispatch, scene, event],
  );
}
