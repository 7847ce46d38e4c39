/*
 * Picks the photos by side, splits them into rows with `mosaicRows` and draws each row. Without
 * photos there are no rows, and nothing is shown.
 */
import { actions } from '../../../actions/actions';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { PhotoMosaicRow } from '../../../widgets/PhotoMosaic';
import { mosaicRows } from './mosaicRows';

const PHOTOS = {
  owner: selectors.getOwnerListingPhotos,
  // The listing can be absent from the store, for instance before it is loaded, which gives
  // undefined and below an empty list.
  sitter: (state: RootState, listingId: Id) => selectors.getSearchListing(state, listingId)?.photos,
};

/** The photos of a home and its pets as a mosaic. A press on one opens the image viewer. */
export function ListingGallery({ side, listingId }: { side: Side; listingId: Id }) {
  const dispatch = useAppDispatch();
  // Hooks must run on every render, so the owner's side passes null instead of skipping the call.
  useLoad(side === 'sitter' ? actions.api.search.loadListing({ data: { id: listingId } }) : null);
  const photos = useAppSelector(PHOTOS[side], listingId) ?? [];

  const open = (index: number) =>
    dispatch(actions.app.navigation.modal({ scene: 'ImageGallery', params: { index, media: photos } }));

  // Each row starts at a later photo than the one before, which makes `start` a unique key.
  return mosaicRows(photos.length).map((row) => (
    <Spacer key={row.start} horizontal={Size.Padding.Small} bottom={Size.Padding.Small}>
      <PhotoMosaicRow {...row} photos={photos} onItemPress={open} />
    </Spacer>
  ));
}
