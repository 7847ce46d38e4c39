/*
 * Keeps media records by id together with the order of their ids, and updates both when a media
 * request succeeds. Loading and creating append ids, while updating replaces just the record.
 */
import { settings } from '../actions/actions';
import type { ApiSuccess } from '../actions/actionTypes';
import type { Media } from '../model/records/common';
import {
  basePaginatedInitialState,
  createdResultReducer,
  deletedResultReducer,
  loadedResultsReducer,
  type ResourceSlice,
  updatedResultReducer,
} from './helpers';
import { createSlice } from './slice';

const { load, create, update, remove } = settings.medias;

/** The member's uploaded media. */
export const initialState: ResourceSlice<Media> = basePaginatedInitialState;

export const medias = createSlice(initialState, {
  [load.SUCCESS]: (state, action: ApiSuccess<{ results: Media[] }>) => loadedResultsReducer(state, action),
  [create.SUCCESS]: (state, action: ApiSuccess<Media>) => createdResultReducer(state, action),
  [update.SUCCESS]: (state, action: ApiSuccess<Media>) => updatedResultReducer(state, action),
  // The id comes from the request, not from the reply, so the request must carry it as `mediaId`.
  [remove.SUCCESS]: (state, action: ApiSuccess) => deletedResultReducer(state, action, 'mediaId'),
});
