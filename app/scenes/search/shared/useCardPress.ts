import { useCallback } from 'react';
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import type { CardPress } from './CardPressArea';

/** An `onCardPress` that opens the page of the listing, or of the sitter. */
export function useCardPress(scene: 'SitterOwnerListing' | 'OwnerSitterProfile'): CardPress {
  const dispatch = useAppDispatch();
  return useCallback(
    ({ id }) => dispatch(actions.app.navigation.modalNavigate({ scene, params: { id } })),
    [dispatch, scene],
  );
}
