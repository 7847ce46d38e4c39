import { combineReducers } from 'redux';
import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { getProfile } from '../../../model/normalisers/profiles';
import type { Id } from '../../../model/records/common';
import type { ServerListing, ServerProfile } from '../../../model/records/payloads';
import type { Profile } from '../../../model/records/profiles';
import { createdResultListReducer, deletedResultListReducer } from '../../helpers';
import { createSlice } from '../../slice';
import { loadResults, type ResultList, type SearchAnswer } from './entries';

const { owner, search, sitter } = settings;

const none: ResultList = { results: [] };

/** `total` counts what the server listed last; a change made here doesn't move it. */
const createFavourites = <Item extends { id?: Id }>(loaded: string, added: string, removed: string) =>
  createSlice(none, {
    [loaded]: (state, action: SearchAnswer<Item>) => loadResults(state, action),
    [added]: (state, { requestData }: ApiSuccess) => createdResultListReducer(state, { data: requestData }),
    [removed]: deletedResultListReducer,
  });

/** A sitter's favourite listings and an owner's favourite sitters. */
export const favourites = combineReducers({
  listings: createFavourites<ServerListing>(
    search.loadListingsFavourites.SUCCESS,
    sitter.createFavourite.SUCCESS,
    sitter.removeFavourite.SUCCESS,
  ),
  profiles: createFavourites<ServerProfile>(
    search.loadProfilesFavourites.SUCCESS,
    owner.createFavourite.SUCCESS,
    owner.removeFavourite.SUCCESS,
  ),
});

/** The sitters who keep the owner's listing among their favourites: whole records, as no search lists them. */
export const favouritedYou = createSlice<{ results: readonly Profile[]; total?: number }>(
  { results: [] },
  {
    [search.loadProfilesFavouritedYou.SUCCESS]: (
      state,
      { data, requestData }: SearchAnswer<ServerProfile>,
    ) => {
      const held = (requestData?.page ?? 1) > 1 ? state.results : [];
      const ids = new Set(held.map(({ id }) => id));
      const added = (data?.results ?? [])
        .map((profile) => getProfile(profile))
        .filter(({ id }) => !ids.has(id));
      return { results: [...held, ...added], total: data?.total };
    },
  },
);
