/*
 * Stores the sitter's own profile with its free periods, photos and verifications. Each slice
 * handles its own requests and needs nothing from the others. A profile reply without data still
 * creates an empty `data`, so a finished load can be told from none. Outside these slices,
 * `storeSit` compares the profile's id with that of a loaded sit to see whether the sit is now
 * another sitter's, and skips that comparison while the id is unknown.
 */
import { settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import { getProfile } from '../../../model/normalisers/profiles';
import type { Id, Media } from '../../../model/records/common';
import type { ServerProfile } from '../../../model/records/payloads';
import type { AvailabilityPeriod, Profile, Verifications } from '../../../model/records/profiles';
import {
  createdReducer,
  type ListReply,
  type Records,
  withFields,
  withItem,
  withoutRecord,
} from '../../helpers';
import { createSlice, whenAny } from '../../slice';

const { sitter } = settings;

/** The sitter's own profile; without `data` until it was loaded. */
export const profile = createSlice<{ data?: Partial<Profile> }>(
  {},
  whenAny(
    [sitter.loadProfile.SUCCESS, sitter.createProfile.SUCCESS, sitter.updateProfile.SUCCESS],
    (state, { data }: ApiSuccess<ServerProfile>) =>
      data ? { data: getProfile(data) } : { data: {}, ...state },
  ),
);

/** When the sitter is free. */
export const availabilities = createSlice<readonly AvailabilityPeriod[]>([], {
  // A reply replaces the whole list, even with an empty one. Only a reply without data keeps the
  // old periods.
  [sitter.loadAvailabilities.SUCCESS]: (state, { data }: ApiSuccess<readonly AvailabilityPeriod[]>) =>
    data ?? state,
  [sitter.createAvailability.SUCCESS]: (state, { data }: ApiSuccess<AvailabilityPeriod>) =>
    data ? withItem(state, data) : state,
  // The period from the reply replaces the stored one completely, in the same position. If its id
  // isn't in the list, no period is added.
  [sitter.updateAvailability.SUCCESS]: (state, { data }: ApiSuccess<AvailabilityPeriod>) =>
    state.map((period) => (data && period.id === data.id ? data : period)),
  // The id comes from the request, as the reply isn't read at all. If it is missing, no period
  // matches and all of them stay.
  [sitter.removeAvailability.SUCCESS]: (
    state,
    { requestData }: ApiSuccess<unknown, RequestData & { availabilityId?: Id }>,
  ) => state.filter(({ id }) => id !== requestData?.availabilityId),
});

type Photo = Media & { id: Id };

/** The photos of the sitter's profile by id. */
export const photos = createSlice<Records<Photo>>(
  {},
  {
    // This starts a new map, so photos that the reply lacks are dropped. A reply without data
    // empties it.
    [sitter.loadProfilePhotos.SUCCESS]: (_state, { data }: ApiSuccess<ListReply<Photo>>) =>
      Object.fromEntries((data?.results ?? []).map((photo) => [photo.id, photo])),
    ...whenAny(
      [sitter.createProfilePhoto.SUCCESS, sitter.updateProfilePhoto.SUCCESS],
      (state, { data }: ApiSuccess<Photo>) => withFields(state, data?.id, data ?? {}),
    ),
    [sitter.removeProfilePhoto.SUCCESS]: (
      state,
      { requestData }: ApiSuccess<unknown, RequestData & { mediaId?: Id }>,
    ) => withoutRecord(state, requestData?.mediaId),
  },
);

export const verifications = createSlice<Verifications>(
  {},
  { [sitter.loadProfileVerifications.SUCCESS]: createdReducer },
);
