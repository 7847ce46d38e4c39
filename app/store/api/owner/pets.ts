import { settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import type { Id, Media } from '../../../model/records/common';
import type { Pet } from '../../../model/records/listings';
import type { Records } from '../../helpers';
import { createSlice } from '../../slice';

const { medias, owner } = settings;

/** Everything the owner tells of a pet; the listing holds the short form. */
interface PetDetails extends Pet {
  /** What the phone called it before the server gave it an id. */
  tmpId?: Id;
}

type Pets = readonly PetDetails[];

/** By listing. */
const initialState: Records<Pets> = {};

interface PetRequest extends RequestData {
  petId?: Id;
  photoId?: Id;
  tmpId?: Id;
}
type Answer<Reply = unknown> = ApiSuccess<Reply, PetRequest>;

function change(
  state: Records<Pets>,
  { requestData }: Answer,
  changePets: (pets: Pets, request: PetRequest) => Pets,
) {
  const { listingId } = requestData ?? {};
  if (!requestData || listingId === undefined) return state;
  return { ...state, [listingId]: changePets(state[listingId] ?? [], requestData) };
}

const holds = (state: Records<Pets>, { requestData }: Answer) =>
  state[requestData?.listingId ?? '']?.some(({ id }) => id === requestData?.petId);

const changePhotos = (pet: PetDetails, changeList: (photos: readonly Media[]) => Media[]) => ({
  ...pet,
  photos: changeList(pet.photos ?? []),
});

export const pets = createSlice(initialState, {
  [owner.loadListingPets.SUCCESS]: (state, answer: Answer<Pets>) =>
    change(state, answer, () => answer.data ?? []),
  [owner.createListingPet.SUCCESS]: (state, answer: Answer<PetDetails>) =>
    change(state, answer, (held, { tmpId }) => {
      const { data: created } = answer;
      // A load may have brought it already.
      return created ? [...held.filter(({ id }) => id !== created.id), { ...created, tmpId }] : held;
    }),
  [owner.updateListingPet.SUCCESS]: (state, answer: Answer<PetDetails>) =>
    holds(state, answer)
      ? change(state, answer, (held, { petId }) =>
          held.map((pet) => (pet.id === petId ? { ...pet, ...answer.data } : pet)),
        )
      : state,
  [owner.removeListingPet.SUCCESS]: (state, answer: Answer) =>
    holds(state, answer)
      ? change(state, answer, (held, { petId }) => held.filter(({ id }) => id !== petId))
      : state,

  [owner.loadListingPetPhotos.SUCCESS]: (state, answer: Answer<readonly Media[]>) =>
    change(state, answer, (held, { id }) =>
      held.map((pet) => (pet.id === id ? { ...pet, photos: answer.data ?? [] } : pet)),
    ),
  [owner.createListingPetPhoto.SUCCESS]: (state, answer: Answer<Media>) =>
    change(state, answer, (held, { petId }) =>
      held.map((pet) =>
        pet.id === petId && answer.data
          ? changePhotos(pet, (photos) => [...photos, answer.data as Media])
          : pet,
      ),
    ),
  [owner.removeListingPetPhoto.SUCCESS]: (state, answer: Answer) =>
    change(state, answer, (held, { photoId }) =>
      held.map((pet) => changePhotos(pet, (photos) => photos.filter(({ id }) => id !== photoId))),
    ),

  // A photo's description changes wherever the photo stands.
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
    const changed = Object.entries(state).map(([listingId, held]) => [
      listingId,
      held.map((pet) => changePhotos(pet, (photos) => photos.map(describe))),
    ]);
    return Object.fromEntries(changed);
  },
});
