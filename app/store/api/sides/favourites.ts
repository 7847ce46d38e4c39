import type { ApiSuccess } from '../../../actions/actionTypes';
import { idsOf } from '../../../model/lists';
import type { Id } from '../../../model/records/common';
import {
  baseInitialResultsListState,
  deletedResultListReducer,
  type ListReply,
  type WithResults,
} from '../../helpers';
import { addRow } from '../../pagedList';
import { createSlice } from '../../slice';
import type { SideRequests } from './sides';

const initialState: WithResults = baseInitialResultsListState;

/**
 * The ids of an owner's favourite sitter profiles, or of a sitter's favourite listings. The list of favourites adds its ids
 * too, in case the load of all ids has failed.
 */
export const createFavouriteIds = ({ api, listedFavourites }: SideRequests) =>
  createSlice(initialState, {
    [listedFavourites.SUCCESS]: (state, { data }: ApiSuccess<ListReply<{ id: Id }>>) =>
      idsOf(data?.results).reduce(addRow, state),
    [api.loadFavourites.SUCCESS]: (_state, { data }: ApiSuccess<readonly Id[]>) => ({ results: data ?? [] }),
    [api.createFavourite.SUCCESS]: (state, { requestData }: ApiSuccess) =>
      requestData?.id === undefined ? state : addRow(state, requestData.id),
    [api.removeFavourite.SUCCESS]: deletedResultListReducer,
  });
