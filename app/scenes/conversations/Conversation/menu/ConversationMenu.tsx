import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { actions } from '../../../../actions/actions';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useFavourite } from '../../../../hooks/useFavourite';
import { useLoad } from '../../../../hooks/useLoad';
import { useLoadState } from '../../../../hooks/useProgress';
import type { SceneTarget } from '../../../../model/navigation/params';
import { locationName } from '../../../../model/places';
import type { Id, Side } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import type { RootState } from '../../../../store/types';
import { texts } from '../../../../texts/texts';
import { type ConversationIds, contactPage, isOwnerIn } from '../conversationIds';
import { type MenuItem, NavigationHeaderMenu } from './NavigationHeaderMenu';

type Props = {
  conversation: ConversationIds;
  onClose: () => void;
  /** Called if an owner wants to invite the sitter but has no listing. */
  onNoListing: () => void;
};

const { api, app } = actions;
const { menu } = texts.scene.conversation;

/** The menu of the conversation: open the contact's page, add it to the favourites or, for an owner, invite the sitter. */
export const ConversationMenu = (props: Props) =>
  isOwnerIn(props.conversation) ? <OwnersMenu {...props} /> : <SittersMenu {...props} />;

function OwnersMenu({ conversation, onClose, onNoListing }: Props) {
  const { profileId, ownerId, sitterId } = conversation;
  const open = useOpenScene(onClose);
  const favourite = useFavouriteItem('owner', profileId, onClose);
  const listings = useAppSelector(selectors.getOwnerListings);
  const loadState = useLoadState(api.owner.loadListings(), listings);
  useLoad(api.owner.loadOwnerSitterPastAssignments({ data: { id: profileId } }));

  function invite() {
    const listingId = listings[0]?.id;
    const sitter = { profileId, ownerId, sitterId };
    const nextScene = 'InvitationAssignmentsSelect';
    if (loadState === 'empty') {
      onClose();
      onNoListing();
    } else if (listings.length === 1) {
      open({ scene: nextScene, params: { listingId, ...sitter } });
    } else {
      // The listings may not have loaded yet. `OwnerListingSelect` loads them itself.
      open({ scene: 'OwnerListingSelect', params: { listingId, nextScene, nextSceneParams: sitter } });
    }
  }

  const items = [
    { id: 'viewProfile', label: menu.viewProfile, onPress: () => open(contactPage(conversation)) },
    favourite,
    { id: 'invite', label: menu.invite, onPress: invite },
  ];
  return <NavigationHeaderMenu items={items} onClose={onClose} />;
}

function SittersMenu({ conversation, onClose }: Props) {
  const { ownerId, listingId } = conversation;
  const open = useOpenScene(onClose);
  const favourite = useFavouriteItem('sitter', listingId, onClose);
  // The owner's listings are found through the applications between the two members.
  const listingIds = useAppSelector(selectors.app.getSitterOwnerListingsIds, ownerId);
  const loadState = useLoadState(
    api.sitter.loadSitterOwnerApplications({ data: { id: ownerId } }),
    listingIds,
  );
  const listings = useAppSelector(selectors.app.getSitterOwnerListings, ownerId);
  useLoadMissingListings(listingIds);

  const items: MenuItem[] =
    listingIds.length > 1
      ? listingIds.map((id, position) => {
          const place = locationName(listings[position].location, true);
          return {
            id: String(id),
            label: place ? texts.format(menu.viewListingWithName, place) : menu.viewListing,
            onPress: () => open(contactPage({ ...conversation, listingId: id })),
          };
        })
      : [
          { id: 'viewListing', label: menu.viewListing, onPress: () => open(contactPage(conversation)) },
          favourite,
        ];
  return <NavigationHeaderMenu items={loadState === 'loading' ? null : items} onClose={onClose} />;
}

function useOpenScene(onClose: () => void) {
  const dispatch = useAppDispatch();
  return (target: SceneTarget) => {
    dispatch(app.navigation.modalNavigate(target));
    onClose();
  };
}

const FAVOURITE_LABELS = {
  owner: { add: menu.addToFavourites, remove: menu.removeFromFavourites },
  sitter: { add: menu.addListingToFavourites, remove: menu.removeListingFromFavourites },
};

/** Removing a favourite shows no toast. The menu stays open instead, so that the member sees the label change. */
function useFavouriteItem(side: Side, id: Id, onClose: () => void): MenuItem {
  const { isFavourite, toggleFavourite } = useFavourite(side, id);
  return {
    id: 'favourite',
    label: FAVOURITE_LABELS[side][isFavourite ? 'remove' : 'add'],
    onPress() {
      toggleFavourite();
      if (!isFavourite) onClose();
    },
  };
}

/** Loads the listings that haven't been loaded yet, or whose load has failed. */
function useLoadMissingListings(ids: readonly Id[]) {
  const store = useStore<RootState>();
  useEffect(() => {
    for (const id of ids) {
      const load = api.search.loadListing({ data: { id } });
      if (selectors.app.isWorthRetrying(store.getState(), load)) store.dispatch(load);
    }
  }, [store, ids]);
}
