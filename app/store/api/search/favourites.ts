import { combineReducers } from 'redux';
import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { getProfile } from '../../../model/normalisers/profiles';
import type { Id } from '../../../model/records/common';
import type { ServerListing, ServerProfile } from '../../../model/records/payloads';
import type { Profile } from '../../../model/records/profiles';
import { addRow, noPages, type PagedList, pageOf, removeRows, takePage } from '../../pagedList';
import { createSlice } from '../../slice';
import type { SearchAnswer } from './entries';

const { owner, search, sitter } = settings;

type Favourites = PagedList & { total?: number };

const none: Favourites = noPages;

/** `total` follows what is added and removed here, or the list would be asked for a page that isn't there. */
const countChange = (list: Favourites, changed: Favourites): Favourites =>
  changed === list || list.total === undefined
    ? changed
    : { ...changed, total: list.total + changed.results.length - list.results.length };

const createFavourites = <Item extends { id: Id }>(loaded: string, added: string, removed: string) =>
  createSlice(none, {
    // Each first page may answer another choice of filters.
    [loaded]: (state, answer: SearchAnswer<Item>) => ({
      ...takePage(answer.requestData?.startingAfter ? state : none, pageOf(answer)),
      total: answer.data?.total,
    }),
    [added]: (state, { requestData }: ApiSuccess) =>
      requestData?.id === undefined ? state : countChange(state, addRow(state, requestData.id)),
    [removed]: (state, { requestData }: ApiSuccess) =>
      countChange(
        state,
        removeRows(state, (id) => id === requestData?.id),
      ),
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
