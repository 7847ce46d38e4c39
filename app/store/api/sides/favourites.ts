import type { ApiSuccess } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import {
  baseInitialResultsListState,
  createdResultListReducer,
  deletedResultListReducer,
  type WithResults,
} from '../../helpers';
import { createSlice } from '../../slice';
import type { SideRequests } from './sides';

const initialState: WithResults = baseInitialResultsListState;

/** Ids of an owner's favourite sitter profiles, or of a sitter's favourite listings. */
export const createFavourites = ({ api }: SideRequests) =>
  createSlice(initialState, {
    [api.loadFavourites.SUCCESS]: (_state, { data }: ApiSuccess<readonly Id[]>) => ({ results: data ?? [] }),
    [api.createFavourite.SUCCESS]: (state, { requestData }: ApiSuccess) =>
      createdResultListReducer(state, { data: requestData }),
    [api.removeFavourite.SUCCESS]: deletedResultListReducer,
  });
