import { actions } from '../actions/actions';
import type { Id, Side } from '../model/records/common';
import { selectors } from '../selectors/selectors';
import { useLoad } from './useLoad';
import { useMembership } from './useMembership';
import { useOptimisticToggle } from './useOptimisticToggle';
import { useProgress } from './useProgress';

/**
 * The heart of a sitter's profile, which an `'owner'` keeps, or of a listing, which a `'sitter'` keeps:
 * `useFavourite('sitter', listingId)`. A press turns it at once, and a refusal turns it back. Whoever draws hearts
 * has the member's favourites loaded by it: not every start brings them.
 */
export function useFavourite(side: Side, id: Id) {
  const { isOwner, isSitter } = useMembership();
  const canFavourite = side === 'owner' ? isOwner : isSitter;
  const favourites = actions.api[side].loadFavourites();
  const { hasSucceeded } = useProgress(favourites);
  useLoad(canFavourite && !hasSucceeded ? favourites : null);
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
