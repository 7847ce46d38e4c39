import type { ApiSuccess } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import { baseInitialResultsListState, deletedResultListReducer, type WithResults } from '../../helpers';
import { addRow } from '../../pagedList';
import { createSlice } from '../../slice';
import type { SideRequests } from './sides';

const initialState: WithResults = baseInitialResultsListState;

/** Ids of an owner's favourite sitter profiles, or of a sitter's favourite listings. */
export const createFavourites = ({ api }: SideRequests) =>
  createSlice(initialState, {
    [api.loadFavourites.SUCCESS]: (_state, { data }: ApiSuccess<readonly Id[]>) => ({ results: data ?? [] }),
    [api.createFavourite.SUCCESS]: (state, { requestData }: ApiSuccess) =>
      requestData?.id === undefined ? state : addRow(state, requestData.id),
    [api.removeFavourite.SUCCESS]: deletedResultListReducer,
  });
