import { actions } from '../actions/actions';
import type { Id, Side } from '../model/records/common';
import { selectors } from '../selectors/selectors';
import { useLoad } from './useLoad';
import { useMembership } from './useMembership';
import { useOptimisticToggle } from './useOptimisticToggle';

/**
 * The heart on a sitter's profile (`side` is 'owner') or on a listing (`side` is 'sitter'). A press changes the heart at once;
 * an error reply changes it back. Also loads the member's favourites, because not every start does.
 *
 *     const { isFavourite, toggleFavourite } = useFavourite('sitter', listingId);
 */
export function useFavourite(side: Side, id: Id) {
  const { isOwner, isSitter } = useMembership();
  const canFavourite = side === 'owner' ? isOwner : isSitter;
  const favourites = actions.api[side].loadFavourites();
  useLoad(canFavourite ? favourites : null);
  const isStoredFavourite =
    side === 'owner' ? selectors.isOwnerSitterProfileFavourite : selectors.isSitterOwnerListingFavourite;

  const { createFavourite, removeFavourite } = actions.api[side];
  const data = { id };
  const heart = useOptimisticToggle(
    (state) => isStoredFavourite(state, id),
    createFavourite({ data }),
    removeFavourite({ data }),
  );

  return { isFavourite: heart.isOn, canFavourite, toggleFavourite: heart.toggle };
}
