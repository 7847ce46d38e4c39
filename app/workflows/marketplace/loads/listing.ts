/*
 * Gets one of the owner's listings, then the photos of its pets one pet after another. A stored
 * listing is used unless a reload is forced, and without a listing no photos are requested. The
 * outcome of both steps is passed to `endLoad`, which ends the action.
 */
import { select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { isHandledRequest } from '../../../actions/requests/renewal';
import { isSuccess, request } from '../../../actions/requests/request';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { endLoad } from './lock';

const { owner } = actions.api;

function* findListing(id: Id, forceReload: boolean, shadowUpdate?: boolean) {
  const stored = yield* select(selectors.getListing, id);
  if (stored && !forceReload) return stored;
  const done = yield* request(owner.loadListing({ forceReload, shadowUpdate, data: { id } }));
  return isSuccess(done) ? yield* select(selectors.getListing, id) : undefined;
}

/** Loads one of the owner's listings with the photos of its pets. */
export function* loadListing(action: AppAction<{ id: Id }>) {
  const { data, forceReload = false, shadowUpdate } = action;
  const listing = yield* findListing(data.id, forceReload, shadowUpdate);
  let hasLoaded = Boolean(listing);
  for (const pet of listing?.pets ?? []) {
    const load = owner.loadListingPetPhotos({ shadowUpdate, data: { listingId: data.id, id: pet.id } });
    const photos = yield* request(load);
    // The loop goes on after a failure, so the other pets still get their photos. If `request`
    // returns nothing, that doesn't count as a failure.
    if (photos && !isHandledRequest(photos)) hasLoaded = false;
  }
  yield* endLoad(action, hasLoaded);
}
