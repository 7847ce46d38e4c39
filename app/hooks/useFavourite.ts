import { actions } from '../actions/actions';
import type { Id, Side } from '../model/records/common';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';
import { useMembership } from './useMembership';
import { useLoad, useProgress } from './useProgress';
import { useSendInTurn } from './useSend';

/**
 * The heart of a sitter's profile, which an `'owner'` keeps, or of a listing, which a `'sitter'` keeps:
 * `useFavourite('sitter', listingId)`. `isFavourite` changes when the server has agreed. Whoever draws hearts has the
 * member's favourites loaded by it: not every start brings them.
 */
export function useFavourite(side: Side, id: Id) {
  const { isOwner, isSitter } = useMembership();
  const canFavourite = side === 'owner' ? isOwner : isSitter;
  const favourites = actions.api[side].loadFavourites();
  const { hasSucceeded } = useProgress(favourites);
  useLoad(canFavourite && !hasSucceeded ? favourites : null);
  const isKept =
    side === 'owner' ? selectors.isOwnerSitterProfileFavourite : selectors.isSitterOwnerListingFavourite;
  const isFavourite = useAppSelector(isKept, id);

  const { createFavourite, removeFavourite } = actions.api[side];
  const send = useSendInTurn();
  const toggleFavourite = () => send((isFavourite ? removeFavourite : createFavourite)({ data: { id } }));

  return { isFavourite, canFavourite, toggleFavourite };
}
