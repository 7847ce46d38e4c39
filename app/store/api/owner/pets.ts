import { settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import type { Id, Media } from '../../../model/records/common';
import type { Pet } from '../../../model/records/listings';
import type { Records } from '../../helpers';
import { createSlice } from '../../slice';

const { medias, owner } = settings;

/** All details of a pet. Its listing has only a short form. */
interface PetDetails extends Pet {
  /** The temporary id that the pet had on this phone until the server assigned one. */
  tmpId?: Id;
}

type Pets = readonly PetDetails[];

/** Pets by the id of their listing. */
const initialState: Records<Pets> = {};

interface PetRequest extends RequestData {
  petId?: Id;
  photoId?: Id;
  tmpId?: Id;
}
type PetSuccess<Reply = unknown> = ApiSuccess<Reply, PetRequest>;

function change(
  state: Records<Pets>,
  { requestData }: PetSuccess,
  changePets: (pets: Pets, request: PetRequest) => Pets,
) {
  const { listingId } = requestData ?? {};
  if (!requestData || listingId === undefined) return state;
  return { ...state, [listingId]: changePets(state[listingId] ?? [], requestData) };
}

const hasPet = (state: Records<Pets>, { requestData }: PetSuccess) =>
  state[requestData?.listingId ?? '']?.some(({ id }) => id === requestData?.petId);

const changePhotos = (pet: PetDetails, changeList: (photos: readonly Media[]) => Media[]) => ({
  ...pet,
  photos: changeList(pet.photos ?? []),
});

export const pets = createSlice(initialState, {
  [owner.loadListingPets.SUCCESS]: (state, action: PetSuccess<Pets>) =>
    change(state, action, () => action.data ?? []),
  [owner.createListingPet.SUCCESS]: (state, action: PetSuccess<PetDetails>) =>
    change(state, action, (storedPets, { tmpId }) => {
      const { data: created } = action;
      // A load may have brought the new pet already.
      return created
        ? [...storedPets.filter(({ id }) => id !== created.id), { ...created, tmpId }]
        : storedPets;
    }),
  [owner.updateListingPet.SUCCESS]: (state, action: PetSuccess<PetDetails>) =>
    hasPet(state, action)
      ? change(state, action, (storedPets, { petId }) =>
          storedPets.map((pet) => (pet.id === petId ? { ...pet, ...action.data } : pet)),
        )
      : state,
  [owner.removeListingPet.SUCCESS]: (state, action: PetSuccess) =>
    hasPet(state, action)
      ? change(state, action, (storedPets, { petId }) => storedPets.filter(({ id }) => id !== petId))
      : state,

  [owner.loadListingPetPhotos.SUCCESS]: (state, action: PetSuccess<readonly Media[]>) =>
    change(state, action, (storedPets, { id }) =>
      storedPets.map((pet) => (pet.id === id ? { ...pet, photos: action.data ?? [] } : pet)),
    ),
  [owner.createListingPetPhoto.SUCCESS]: (state, action: PetSuccess<Media>) =>
    change(state, action, (storedPets, { petId }) =>
      storedPets.map((pet) =>
        pet.id === petId && action.data
          ? changePhotos(pet, (photos) => [...photos, action.data as Media])
          : pet,
      ),
    ),
  [owner.removeListingPetPhoto.SUCCESS]: (state, action: PetSuccess) =>
    change(state, action, (storedPets, { photoId }) =>
      storedPets.map((pet) => changePhotos(pet, (photos) => photos.filter(({ id }) => id !== photoId))),
    ),

  // Changes a photo's description for every pet that has the photo.
  [medias.update.SUCCESS]: (
    state,
    { requestData }: ApiSuccess<unknown, { media?: readonly { id: Id; name: string }[] }>,
  ) => {
    const { media } = requestData ?? {};
    if (!media) return state;
    const describe = (photo: Media) => {
      const described = media.find(({ id }) => id === photo.id);
      return described ? { ...photo, description: described.name } : photo;
    };
    const changed = Object.entries(state).map(([listingId, storedPets]) => [
      listingId,
      storedPets.map((pet) => changePhotos(pet, (photos) => photos.map(describe))),
    ]);
    return Object.fromEntries(changed);
  },
});
