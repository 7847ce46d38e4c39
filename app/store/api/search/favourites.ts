/*
 * Keeps the ids of favourite listings and sitters, and of the sitters who favourited the owner.
 * Loaded pages go through `mergeResults`, and a change of filters marks a list as outdated. Adding
 * or removing a favourite changes the list at once, without a reload, and `countChange` then
 * corrects its counts.
 */
import { combineReducers } from 'redux';
import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import { addRow, removeRows } from '../../pagedList';
import { createSlice } from '../../slice';
import { markAsOutdated, mergeResults, noResults, type ResultList, type SearchSuccess } from './entries';

const { owner, search, sitter } = settings;
const { updateFavouriteListingFilters, updateFavouriteProfilesFilters } = actionsSettings.app.search;

/** Updates `total` and `received` after a favourite was added or removed on this phone. */
function countChange(list: ResultList, changed: ResultList): ResultList {
  // The same object means that no row was added or removed. Without a total there is no count to
  // correct.
  if (changed === list || list.total === undefined) return changed;
  const total = list.total + changed.results.length - list.results.length;
  // `mergeResults` compares `received` with `total` to see whether more pages follow, so a removal
  // has to lower both. With 10 of 12 received, removing a loaded row gives 9 of 11, and 2 are
  // still to come.
  const removedFromPages = (list.pages?.length ?? 0) - (changed.pages?.length ?? 0);
  return { ...changed, total, received: (list.received ?? 0) - removedFromPages };
}

const createFavourites = (loaded: string, filtersChanged: string, added: string, removed: string) =>
  createSlice(noResults, {
    [loaded]: (state, action: SearchSuccess<{ id: Id }>) => mergeResults(state, action),
    [filtersChanged]: markAsOutdated,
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
  listings: createFavourites(
    search.loadListingsFavourites.SUCCESS,
    updateFavouriteListingFilters.REQUEST,
    sitter.createFavourite.SUCCESS,
    sitter.removeFavourite.SUCCESS,
  ),
  profiles: createFavourites(
    search.loadProfilesFavourites.SUCCESS,
    updateFavouriteProfilesFilters.REQUEST,
    owner.createFavourite.SUCCESS,
    owner.removeFavourite.SUCCESS,
  ),
});

/** The sitters who keep the owner's listing among their favourites. */
export const favouritedYou = createSlice(noResults, {
  [search.loadProfilesFavouritedYou.SUCCESS]: (state, action: SearchSuccess<{ id: Id }>) =>
    mergeResults(state, action),
});
