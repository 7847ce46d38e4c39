import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useProgress } from '../../hooks/useProgress';
import type { SitParams } from '../../model/navigation/params/common';
import { getPlacesOfInterest } from '../../model/normalisers/welcomeGuide';
import type { Id } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';

/** An owner has the guide with a listing, a sitter with a sit. */
export type GuideSource =
  { side: 'owner'; listingId: Id; assignmentId?: Id } | ({ side: 'sitter' } & SitParams);

const { owner, sitter } = actions.api;

/** What the owner's requests about a guide are sent with. */
export const aboutListing = (listingId: Id) => ({ id: listingId, data: { listingId } });

const loadPlaces = ({ side, listingId }: GuideSource) =>
  side === 'owner'
    ? owner.loadListingPlacesOfInterest(aboutListing(listingId))
    : sitter.loadSitterOwnerListingPlacesOfInterest({ data: { id: listingId } });

const NO_PLACES = getPlacesOfInterest([]);

/** What has arrived of a guide. Places that could not be loaded count as none, so that the rest can be read. */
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
  const { hasEnded } = useProgress(loadPlaces(source));
  return { guide, places: places ?? (hasEnded ? NO_PLACES : undefined) };
}
