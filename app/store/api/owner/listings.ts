import { settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import { getListing, joinPhotos } from '../../../model/normalisers/listings';
import { getPlacesOfInterest, getWelcomeGuide } from '../../../model/normalisers/welcomeGuide';
import type { Assignment } from '../../../model/records/assignments';
import type { Id, Media } from '../../../model/records/common';
import type { OwnerListing } from '../../../model/records/listings';
import type { ServerListing } from '../../../model/records/payloads';
import type { PlaceOfInterest, WelcomeGuide } from '../../../model/records/welcomeGuide';
import { baseInitialState, type ListReply, type Records, withFields, withItem } from '../../helpers';
import { createSlice, whenAny } from '../../slice';

const { owner } = settings;

/** The owner's listings, with data from further requests, such as the welcome guide. */
const initialState: { data: Records<OwnerListing> } = baseInitialState;
type State = typeof initialState;

/**
 * The fields that have their own requests. They are kept when the listing is loaded again, because its reply may lack them, and
 * their own requests may not be repeated for hours.
 */
function separatelyLoadedFields(
  stored: OwnerListing | undefined,
): Pick<OwnerListing, 'openAssignments' | 'welcomeGuide' | 'placesOfInterest'> {
  const { openAssignments, welcomeGuide, placesOfInterest } = stored ?? {};
  return {
    ...(openAssignments && { openAssignments }),
    ...(welcomeGuide && { welcomeGuide }),
    ...(placesOfInterest && { placesOfInterest }),
  };
}

/** Keeps the stored photos of pets, because a listing may contain its pets without photos. These are loaded for each pet. */
function withPetPhotos(listing: ServerListing, stored: OwnerListing | undefined): ServerListing {
  const photos = new Map(stored?.pets?.map((pet) => [pet.id, pet.photos]));
  const pets = listing.pets?.map((pet) => ({ ...pet, photos: pet.photos ?? photos.get(pet.id) }));
  return { ...listing, pets };
}

/**
 * Replaces a sit with its id and start date. The slice `assignments` has the whole sit, and a copy here would store each
 * applicant again.
 */
const toSitReference = (sit: Assignment | string) =>
  typeof sit === 'string' ? sit : { id: sit.id, startDate: sit.startDate };

function toStoredListing(stored: Records<OwnerListing>, listing: ServerListing): OwnerListing {
  const { publishedAssignment, upcomingAssignments, pastAssignments, ...loaded } = getListing(
    withPetPhotos(listing, stored[listing.id]),
  );
  const all: OwnerListing = { ...loaded, ...separatelyLoadedFields(stored[listing.id]) };
  return { ...all, openAssignments: all.openAssignments?.map(toSitReference) };
}

interface Item {
  id: string;
}

/** The reply to creating or changing a listing. */
interface SavedListing extends Item {
  pets?: readonly Item[] | ListReply<Item>;
  photos?: readonly Item[];
  reminders?: readonly Item[];
  guide?: Item | null;
  openAssignments?: readonly (Item | string)[];
}

const idOf = (item: Item | string) => (typeof item === 'string' ? item : item.id);

const getListingPets = ({ pets }: SavedListing) => (pets && 'results' in pets ? pets.results : (pets ?? []));

/**
 * Replaces the records inside a saved listing with their ids, since other slices store them. The next load of the listing
 * brings them back.
 */
const listingHelper = (listing: SavedListing) => ({
  ...listing,
  pets: getListingPets(listing).map(idOf),
  photos: (listing.photos ?? []).map(idOf),
  reminders: (listing.reminders ?? []).map(idOf),
  openAssignments: (listing.openAssignments ?? []).map(idOf),
  guide: listing.guide?.id ?? null,
});

const attach = ({ data }: State, id: Id | undefined, fields: Partial<OwnerListing>): State => ({
  data: withFields(data, id, fields),
});

/** Changes a listing only if it is in the store. */
function change(
  state: State,
  id: Id | undefined,
  fieldsOf: (listing: OwnerListing) => Partial<OwnerListing>,
): State {
  const stored = state.data[id ?? ''];
  return stored ? attach(state, id, fieldsOf(stored)) : state;
}

type PhotoRequest = RequestData & { photoId?: Id };

export const listings = createSlice(initialState, {
  [owner.loadListings.SUCCESS]: (state, { data }: ApiSuccess<readonly ServerListing[]>) =>
    data
      ? {
          data: Object.fromEntries(data.map((listing) => [listing.id, toStoredListing(state.data, listing)])),
        }
      : state,
  [owner.loadListing.SUCCESS]: (state, { data: listing }: ApiSuccess<ServerListing>) =>
    listing ? { data: { ...state.data, [listing.id]: toStoredListing(state.data, listing) } } : state,
  ...whenAny(
    [owner.createListing.SUCCESS, owner.updateListing.SUCCESS],
    (state: State, { data: saved }: ApiSuccess<SavedListing>) => {
      if (!saved) return state;
      const listing: unknown = listingHelper({ ...separatelyLoadedFields(state.data[saved.id]), ...saved });
      return { data: { ...state.data, [saved.id]: listing as OwnerListing } };
    },
  ),
  [owner.publishListing.SUCCESS]: (state, { data, requestData }: ApiSuccess<ServerListing>) => {
    const publishedDate = data?.published || data?.publishedDate;
    return publishedDate ? attach(state, requestData?.id, { publishedDate }) : state;
  },

  [owner.loadListingOpenAssignments.SUCCESS]: (state, { data, requestData }: ApiSuccess<ListReply<Item>>) =>
    attach(state, requestData?.listingId, { openAssignments: (data?.results ?? []).map(idOf) }),
  [owner.createListingOpenAssignment.SUCCESS]: (state, { data: sit, requestData }: ApiSuccess<Item>) =>
    change(state, requestData?.listingId, ({ openAssignments = [] }) => ({
      openAssignments: sit ? withItem(openAssignments, sit.id) : openAssignments,
    })),
  [owner.removeListingOpenAssignment.SUCCESS]: (state, { requestData }: ApiSuccess) =>
    change(state, requestData?.listingId, ({ openAssignments = [] }) => ({
      openAssignments: openAssignments.filter((sit) => idOf(sit) !== requestData?.id),
    })),

  // A reply without a guide is ignored, because guides are never deleted. If the owner saw none, they might write a new one in
  // its place.
  [owner.loadWelcomeGuide.SUCCESS]: (state, { data, requestData }: ApiSuccess<WelcomeGuide>) =>
    data ? attach(state, requestData?.listingId, { welcomeGuide: getWelcomeGuide(data) }) : state,
  [owner.loadWelcomeGuidePhotos.SUCCESS]: (
    state,
    { data: photos = [], requestData }: ApiSuccess<Media[]>,
  ) => {
    const { welcomeGuide } = state.data[requestData?.listingId ?? ''] ?? {};
    return attach(state, requestData?.listingId, { welcomeGuide: { ...welcomeGuide, photos } });
  },
  [owner.loadListingPlacesOfInterest.SUCCESS]: (
    state,
    { data, requestData }: ApiSuccess<readonly PlaceOfInterest[]>,
  ) =>
    data ? attach(state, requestData?.listingId, { placesOfInterest: getPlacesOfInterest(data) }) : state,

  [owner.loadListingPetPhotos.SUCCESS]: (state, { data: photos = [], requestData }: ApiSuccess<Media[]>) => {
    const stored = state.data[requestData?.listingId ?? ''];
    const pets = stored?.pets?.map((pet) => (pet.id === requestData?.id ? { ...pet, photos } : pet)) ?? [];
    return attach(state, requestData?.listingId, { pets, photos: joinPhotos(stored?.photos ?? [], pets) });
  },
  [owner.createListingPhoto.SUCCESS]: (state, { data: photo, requestData }: ApiSuccess<Media>) =>
    photo
      ? change(state, requestData?.listingId, ({ photos = [] }) => ({ photos: withItem(photos, photo) }))
      : state,
  [owner.removeListingPhoto.SUCCESS]: (state, { requestData }: ApiSuccess<unknown, PhotoRequest>) =>
    change(state, requestData?.listingId, ({ photos = [] }) => ({
      photos: photos.filter(({ id }) => id !== requestData?.photoId),
    })),

  [owner.createListingReminder.SUCCESS]: (state, { data }: ApiSuccess<Item & { listingId: Id }>) =>
    change(state, data?.listingId, ({ reminders = [] }) => ({
      reminders: data ? withItem(reminders, data.id) : reminders,
    })),
  [owner.removeListingReminder.SUCCESS]: (state, { requestData }: ApiSuccess) =>
    change(state, requestData?.listingId, ({ reminders = [] }) => ({
      reminders: reminders.filter((id) => id !== requestData?.id),
    })),
  [owner.createListingGuide.SUCCESS]: (state, { data }: ApiSuccess<Item & { listingId: Id }>) =>
    attach(state, data?.listingId, { guide: data?.id }),
});
