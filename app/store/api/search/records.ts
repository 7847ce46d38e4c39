import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { getListing } from '../../../model/normalisers/listings';
import { mergePayload } from '../../../model/normalisers/normaliser';
import { getProfile, updateProfileFromPartialResponse } from '../../../model/normalisers/profiles';
import type { Listing } from '../../../model/records/listings';
import type { ServerListing, ServerProfile } from '../../../model/records/payloads';
import type { Profile } from '../../../model/records/profiles';
import type { Records } from '../../helpers';
import { createSlice } from '../../slice';
import type { SearchSuccess } from './entries';

type Item<Payload> = Payload & { id: string };

/** Each item over the record held under its id, so that a short form takes nothing from a full one. */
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

/**
 * A list tells less of a home than its page: neither its past sits, with what was said of them, nor what its pets are like.
 * What is held of them stays.
 */
function getListed(found: ServerListing, stored: Listing | undefined): Listing {
  const known = new Map(stored?.pets?.map((pet) => [pet.id, pet]));
  const pets = found.pets?.map((pet) => ({ ...known.get(pet.id), ...pet }));
  const listing = getListing({ ...found, pets });
  const { pastAssignments } = listing.pastAssignments?.length ? listing : (stored ?? listing);
  return { ...listing, pastAssignments };
}

/** Every sit's home that a search, a favourites list or a detail page has brought. */
export const listing = createSlice<Records<Listing>>(
  {},
  {
    [search.loadListings.SUCCESS]: (state, { data, requestData }: SearchSuccess<Item<ServerListing>>) =>
      requestData?.facetsOnly || !data ? state : store(state, data.results, getListed),
    [search.loadListingsFavourites.SUCCESS]: (state, { data }: SearchSuccess<Item<ServerListing>>) =>
      data ? store(state, data.results, getListed) : state,
    [search.loadListing.SUCCESS]: (state, { data }: ApiSuccess<Item<ServerListing>>) =>
      data ? store(state, [data], getListing) : state,
  },
);

/** Search results carry few of a profile's fields and only those are taken over; the first of a repeated id counts. */
function storeResults(stored: Records<Profile>, items: readonly Item<ServerProfile>[]): Records<Profile> {
  const records: Record<string, Profile> = {};
  for (const item of items) {
    if (item.id in records) continue;
    const known = stored[item.id];
    records[item.id] = known ? updateProfileFromPartialResponse(known, item) : getProfile(item);
  }
  return { ...stored, ...records };
}

/** Every sitter whom a search, a favourites list or a detail page has brought. */
export const profile = createSlice<Records<Profile>>(
  {},
  {
    [search.loadProfiles.SUCCESS]: (state, { data, requestData }: SearchSuccess<Item<ServerProfile>>) =>
      requestData?.facetsOnly || !data ? state : storeResults(state, data.results),
    [search.loadProfilesFavourites.SUCCESS]: (state, { data }: SearchSuccess<Item<ServerProfile>>) =>
      data ? store(state, data.results, getProfile) : state,
    // One of them who is made a favourite must have a record to show among the others.
    [search.loadProfilesFavouritedYou.SUCCESS]: (state, { data }: SearchSuccess<Item<ServerProfile>>) =>
      data ? storeResults(state, data.results) : state,
    [search.loadProfile.SUCCESS]: (state, { data }: ApiSuccess<Item<ServerProfile>>) =>
      data ? store(state, [data], getProfile) : state,
  },
);
