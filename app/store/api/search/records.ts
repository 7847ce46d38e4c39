import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { getListing } from '../../../model/normalisers/listings';
import { mergePayload } from '../../../model/normalisers/normaliser';
import { getProfile, updateProfileFromPartialResponse } from '../../../model/normalisers/profiles';
import type { Listing } from '../../../model/records/listings';
import type { ServerListing, ServerProfile } from '../../../model/records/payloads';
import type { Profile } from '../../../model/records/profiles';
import type { Records } from '../../helpers';
import { reuseEqual } from '../../reuseEqualRecords';
import { createSlice } from '../../slice';
import type { SearchSuccess } from './entries';

type Item<Payload> = Payload & { id: string };

/** Merges each item into the stored record, so that the short form in a list removes nothing from a full record. */
function store<Entity extends object, Payload>(
  stored: Records<Entity>,
  items: readonly Item<Payload>[],
  normalise: (payload: Payload, known: Entity | undefined) => Entity,
): Records<Entity> {
  const records = { ...stored };
  for (const item of items) {
    const known = records[item.id] as Entity | undefined;
    records[item.id] = normalise(mergePayload(known, item), known);
  }
  return records;
}

const { search } = settings;

/** Lists may lack the past sits with their reviews and feedback. The stored ones stay. */
function withPastSits<Entity extends Listing | Profile>(listed: Entity, stored: Entity | undefined): Entity {
  const { pastAssignments } = listed.pastAssignments?.length ? listed : (stored ?? listed);
  return { ...listed, pastAssignments };
}

/**
 * Lists lack details of the pets that the request for a single listing returns, and may lack the number of applicants. The stored
 * ones stay.
 */
function getListed(found: ServerListing, stored: Listing | undefined): Listing {
  const knownPets = new Map(stored?.pets?.map((pet) => [pet.id, pet]));
  const pets = found.pets?.map((pet) => ({ ...knownPets.get(pet.id), ...pet }));
  const counts = new Map(stored?.openAssignments?.map((sit) => [sit.id, sit.applicationsCount]));
  const assignments = found.assignments?.map((sit) =>
    mergePayload({ applicationsCount: counts.get(sit.id) }, sit),
  );
  return withPastSits(getListing({ ...found, pets, assignments }), stored);
}

/** All listings that were loaded by a search, as favourites or on their own. */
export const listing = createSlice<Records<Listing>>(
  {},
  {
    [search.loadListings.SUCCESS]: (state, { data, requestData }: SearchSuccess<Item<ServerListing>>) =>
      requestData?.facetsOnly || !data ? state : store(state, data.results, getListed),
    [search.loadListingsFavourites.SUCCESS]: (state, { data }: SearchSuccess<Item<ServerListing>>) =>
      data ? store(state, data.results, getListed) : state,
    [search.loadListing.SUCCESS]: (state, { data }: ApiSuccess<Item<ServerListing>>) =>
      data ? reuseEqual(state, store(state, [data], getListing)) : state,
  },
);

/**
 * Search results contain only some fields of a profile. These are merged into the stored profile. If an id is repeated, the
 * first result counts.
 */
function storeResults(stored: Records<Profile>, items: readonly Item<ServerProfile>[]): Records<Profile> {
  const records: Record<string, Profile> = {};
  for (const item of items) {
    if (item.id in records) continue;
    const known = stored[item.id];
    records[item.id] = known ? updateProfileFromPartialResponse(known, item) : getProfile(item);
  }
  return { ...stored, ...records };
}

const getFavourite = (found: ServerProfile, stored: Profile | undefined) =>
  withPastSits(getProfile(found), stored);

/** All sitters' profiles that were loaded by a search, as favourites or on their own. */
export const profile = createSlice<Records<Profile>>(
  {},
  {
    [search.loadProfiles.SUCCESS]: (state, { data, requestData }: SearchSuccess<Item<ServerProfile>>) =>
      requestData?.facetsOnly || !data ? state : storeResults(state, data.results),
    [search.loadProfilesFavourites.SUCCESS]: (state, { data }: SearchSuccess<Item<ServerProfile>>) =>
      data ? store(state, data.results, getFavourite) : state,
    // The member may make one of these sitters a favourite. The list of favourites then needs the record.
    [search.loadProfilesFavouritedYou.SUCCESS]: (state, { data }: SearchSuccess<Item<ServerProfile>>) =>
      data ? storeResults(state, data.results) : state,
    [search.loadProfile.SUCCESS]: (state, { data }: ApiSuccess<Item<ServerProfile>>) =>
      data ? reuseEqual(state, store(state, [data], getProfile)) : state,
  },
);
