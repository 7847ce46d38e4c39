import { actions } from '../actions/actions';
import type { Id, Side } from '../model/records/common';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';
import { useMembership } from './useMembership';
import { useSendInTurn } from './useSend';

/**
 * The heart of a sitter's profile, which an `'owner'` keeps, or of a listing, which a `'sitter'` keeps:
 * `useFavourite('sitter', listingId)`. `isFavourite` changes when the server has agreed.
 */
export function useFavourite(side: Side, id: Id) {
  const { isOwner, isSitter } = useMembership();
  const isKept =
    side === 'owner' ? selectors.isOwnerSitterProfileFavourite : selectors.isSitterOwnerListingFavourite;
  const isFavourite = useAppSelector(isKept, id);

  const { createFavourite, removeFavourite } = actions.api[side];
  const send = useSendInTurn();
  const toggleFavourite = () => send((isFavourite ? removeFavourite : createFavourite)({ data: { id } }));

  return { isFavourite, canFavourite: side === 'owner' ? isOwner : isSitter, toggleFavourite };
}
