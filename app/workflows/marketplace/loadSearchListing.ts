import { put } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { Id } from '../../model/records/common';

/** Asks for a listing as a sitter sees it, without waiting: its scene shows the progress. */
export function* loadSearchListing(id: Id) {
  yield* put(actions.api.search.loadListing({ forceReload: true, data: { id } }));
}
