import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import type { SitParams } from '../../model/navigation/params/common';
import { getPlacesOfInterest } from '../../model/normalisers/welcomeGuide';
import type { Id } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';
import type { CategoryName } from './tables';

/** An owner's guide belongs to a listing, a sitter's to a sit. */
export type GuideSource =
  { side: 'owner'; listingId: Id; assignmentId?: Id } | ({ side: 'sitter' } & SitParams);

const { owner, sitter } = actions.api;

/** The payload of the owner's requests about a guide. */
export const listingPayload = (listingId: Id) => ({ data: { listingId } });

/** The load of what a tab shows in addition to the guide. Null if there is nothing else. */
export function getCategoryLoad(category: CategoryName, { side, listingId }: GuideSource) {
  // Without progress, an empty tab that is opened again would say "nothing here" until the reply arrives.
  const shadowUpdate = false;
  const ofOwner = { ...listingPayload(listingId), shadowUpdate };
  const ofSitter = { data: { id: listingId }, shadowUpdate };
  if (category === 'pets') {
    return side === 'owner' ? owner.loadListingPets(ofOwner) : sitter.loadSitterOwnerListingPets(ofSitter);
  }
  if (category !== 'neighbourhood') return null;
  return side === 'owner'
    ? owner.loadListingPlacesOfInterest(ofOwner)
    : sitter.loadSitterOwnerListingPlacesOfInterest(ofSitter);
}

const NO_PLACES = getPlacesOfInterest([]);

/** The parts of a guide that have loaded. Places that could not be loaded count as none, so that the rest can be read. */
export function useGuide(source: GuideSource) {
  const guide = useAppSelector((state) =>
    source.side === 'owner'
      ? selectors.getOwnerWelcomeGuide(state, source.listingId)
      : selectors.getSitterOwnerWelcomeGuide(state, source.assignmentId),
  );
  const places = useAppSelector(
    source.side === 'owner'
      ? selectors.getOwnerListingPlacesOfInterest
      : selectors.getSitterOwnerListingPlacesOfInterest,
    source.listingId,
  );
  return { guide, places: places ?? NO_PLACES };
}
