import { actions } from '../../../actions/actions';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { PetStrip } from '../../../widgets/PetStrip';

export function Pets({ listingId }: { listingId: Id }) {
  const dispatch = useAppDispatch();
  const pets = useAppSelector(selectors.getSearchListingPets, listingId);
  if (pets.length === 0) return null;

  return (
    <>
      <Spacer horizontal={Size.Padding.Base} top={Size.Padding.Big} bottom={Size.Padding.Small}>
        <Title grey>{texts.title.meetThePets}</Title>
      </Spacer>
      <PetStrip
        pets={pets}
        onPetPress={(pet) => {
          const params = { ...pet, listingId };
          dispatch(actions.app.navigation.modalNavigate({ scene: 'SitterOwnerListingPet', params }));
        }}
      />
    </>
  );
}
