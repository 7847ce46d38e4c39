/*
 * Connects the shared `Category` to the sitter's side. It selects the pets of the owner's listing,
 * supplies a page with the vet above a wrapping grid of pet cards, and sends a pressed row to the
 * reminders web page or to the sitter's details scene.
 */
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { Border } from '../../../design/Border';
import { Row } from '../../../design/Row';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { SitParams } from '../../../model/navigation/params/common';
import type { Pet } from '../../../model/records/listings';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { CARD_WIDTH } from '../../../widgets/AvatarCard';
import { PetAvatarCard } from '../../../widgets/PetAvatarCard';
import { Blocks } from '../blocks/Blocks';
import { vetBlocks } from '../blocks/categoryBlocks';
import { SitterWelcomeGuideCategorySectionItem } from '../shared/SitterWelcomeGuideCategorySectionItem';
import type { CategoryName, GuideRow } from '../tables';
import { Category, type PetsPageProps } from './Category';

const { modalNavigate } = actions.app.navigation;

/** Smaller on a narrow phone, so that two cards still fit side by side. */
const CARDS_INSET = Math.min(1.5 * Size.Padding.Base, Math.floor(AppConfig.window.width / 2 - CARD_WIDTH));

/**
 * The vet comes first here, the reverse of the owner's page, and the subtitle for the pets is left
 * out if there are none. As an example of the inset, a window of 360 with cards of 160 leaves at
 * most 20 on each side, since two cards and two insets then fill the 360 exactly.
 */
function Pets({ pets, vet, listingId }: PetsPageProps) {
  const dispatch = useAppDispatch();
  // The listing's id is added because the scene takes it together with the pet's fields. It is
  // spread last, so it replaces any field of that name on the pet.
  const open = (pet: Pet) =>
    dispatch(modalNavigate({ scene: 'SitterOwnerListingPet', params: { ...pet, listingId } }));
  return (
    <>
      <Blocks side="sitter" blocks={vetBlocks(vet)} />
      {pets.length > 0 && vet && (
        <Spacer top={Size.Padding.Big} horizontal={Size.Padding.Base}>
          <Border lightestGrey />
        </Spacer>
      )}
      {pets.length > 0 && (
        <>
          <SitterWelcomeGuideCategorySectionItem subtitle="pets" />
          <Spacer horizontal={CARDS_INSET}>
            <Row space wrap>
              {pets.map((pet) => (
                <PetAvatarCard key={pet.id} pet={pet} onCardPress={() => open(pet)} />
              ))}
            </Row>
          </Spacer>
        </>
      )}
    </>
  );
}

/**
 * The remaining parameters of the sit are passed on whole, to the source as well as to the details
 * scene.
 */
export function SitterWelcomeGuideCategory({ category, ...sit }: SitParams & { category: CategoryName }) {
  const { listingId, assignmentId } = sit;
  const dispatch = useAppDispatch();
  // May be undefined, hence the optional chaining below, which falls back to the listed pets both
  // then and when the list is empty.
  const detailedPets = useAppSelector(selectors.getSitterOwnerListingPets, listingId);
  const listedPets = useAppSelector(selectors.getSearchListingPets, listingId);

  // Unlike the owner's version, this passes no `by` and leaves the way of opening to
  // `openWebPage`. The result takes effect only once `open` dispatches it.
  const openCalendar = () =>
    openWebPage(webPages.getWelcomeGuideReminders(listingId, assignmentId), {
      title: texts.title.onSitReminders,
    });

  // Must tell the calendar apart before navigating, since it leads to a web page while the other
  // rows share one scene.
  const open = (type: GuideRow) =>
    dispatch(
      type === 'calendar'
        ? openCalendar()
        : modalNavigate({ scene: 'SitterWelcomeGuideDetails', params: { type, ...sit } }),
    );

  return (
    <Category
      category={category}
      source={{ side: 'sitter', ...sit }}
      pets={detailedPets?.length ? detailedPets : listedPets}
      PetsPage={Pets}
      onRowPress={open}
    />
  );
}
