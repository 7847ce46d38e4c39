import { put } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { Id } from '../../model/records/common';

/** Requests a listing as sitters see it. Doesn't wait for the reply, because the listing's scene shows the progress. */
export function* loadSearchListing(id: Id) {
  yield* put(actions.api.search.loadListing({ forceReload: true, data: { id } }));
}
