import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import type { Id, Media } from '../../../model/records/common';
import type { Reminder } from '../../../model/records/listings';
import {
  baseInitialState,
  createdDataReducer,
  deletedDataReducer,
  loadedDataReducer,
  type Records,
  updatedDataReducer,
} from '../../helpers';
import { createSlice, whenAny } from '../../slice';

const { owner } = settings;

/** The listings' photos. */
export const medias = createSlice<{ data: Records<Media> }>(baseInitialState, {
  [owner.loadListingPhotos.SUCCESS]: loadedDataReducer,
  [owner.createListingPhoto.SUCCESS]: createdDataReducer,
  [owner.updateListingPhoto.SUCCESS]: updatedDataReducer,
  [owner.removeListingPhoto.SUCCESS]: deletedDataReducer,
});

export const reminders = createSlice<{ data: Records<Reminder> }>(baseInitialState, {
  [owner.loadListingReminders.SUCCESS]: loadedDataReducer,
  [owner.createListingReminder.SUCCESS]: createdDataReducer,
  [owner.updateListingReminder.SUCCESS]: updatedDataReducer,
  [owner.removeListingReminder.SUCCESS]: deletedDataReducer,
});

interface OfListing {
  listingId?: Id;
}
type Guides = { data: Records<OfListing> };

/** Guides by the id of their listing. */
export const guides = createSlice<Guides>(baseInitialState, {
  [owner.loadListingGuide.SUCCESS]: (state, action: ApiSuccess<{ results: readonly OfListing[] }>) =>
    loadedDataReducer(state, action, 'listingId'),
  ...whenAny(
    [owner.createListingGuide.SUCCESS, owner.updateListingGuide.SUCCESS],
    (state: Guides, action: ApiSuccess<OfListing>) => createdDataReducer(state, action, 'listingId'),
  ),
});

/** The address that was loaded last, for any listing. */
export const address = createSlice<object | null>(
  null,
  whenAny(
    [
      owner.loadListingAddress.SUCCESS,
      owner.createListingAddress.SUCCESS,
      owner.updateListingAddress.SUCCESS,
    ],
    (state, { data }: ApiSuccess<object>) => data ?? state,
  ),
);
