/*
 * Builds the heart and share icons for the headers of profiles and listings. Both are hooks, so a
 * page must call them on every render, before any early return.
 */
import { Palette } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useFavourite } from '../../hooks/useFavourite';
import type { Id, Side } from '../../model/records/common';
import { texts } from '../../texts/texts';
import type { HeaderRightIcon } from '../../widgets/NavigationHeader';
import type { SharedPage, SharedRecord } from './shareLinks';
import { shareActions } from './shareLinks';

/** The heart in the header. Empty for a member who can't save favourites of this side. */
export function useHeartIcon(side: Side, id: Id): HeaderRightIcon[] {
  const { isFavourite, canFavourite, toggleFavourite: action } = useFavourite(side, id);
  if (!canFavourite) return [];
  const { addToFavourites, removeFromFavourites } = texts.scene.conversation.menu;
  return isFavourite
    ? [{ name: 'favourite', label: removeFromFavourites, style: { color: Palette.Accent.color() }, action }]
    : [{ name: 'favourite-outline', label: addToFavourites, action }];
}

/**
 * The share actions are worked out on a press, not while rendering, so they use the record of the
 * latest render. They are dispatched one after another in the order given, without waiting for a
 * result.
 */
export function useShareIcon(page: SharedPage, record: SharedRecord): HeaderRightIcon {
  const dispatch = useAppDispatch();
  function share() {
    for (const action of shareActions(page, record)) dispatch(action);
  }
  return { name: 'share', label: texts.button.share, action: share };
}
