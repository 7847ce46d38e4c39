/*
 * Connects the shared `Category` to the owner's side. It selects the owner's pets, supplies a page
 * that shows them in a strip above the vet, and turns a pressed row into either the reminders web
 * page or the details scene.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { Border } from '../../../design/Border';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import type { Pet } from '../../../model/records/listings';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { PetAvatarCard } from '../../../widgets/PetAvatarCard';
import { Blocks, OwnerWelcomeGuideCategorySectionItem } from '../blocks/Blocks';
import { vetBlocks } from '../blocks/categoryBlocks';
import type { CategoryName, GuideRow } from '../tables';
import { Category, type PetsPageProps } from './Category';

const { modalNavigate } = actions.app.navigation;

/**
 * The line is drawn only between two filled parts, so it needs both a pet and a vet. Without a
 * vet, `vetBlocks` gives an empty list.
 */
function Pets({ pets, vet }: PetsPageProps) {
  const dispatch = useAppDispatch();
  // The pet itself serves as the parameters of the scene, without the listing's id that the
  // sitter's counterpart adds.
  const open = (pet: Pet) => dispatch(modalNavigate({ scene: 'OwnerListingPet', params: pet }));
  return (
    <>
      <OwnerWelcomeGuideCategorySectionItem subtitle="pets" />
      {pets.length > 0 && (
        <ScrollView
          horizontal
          nestedScrollEnabled
          contentContainerStyle={styles.strip}
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
        >
          {pets.map((pet) => (
            <PetAvatarCard key={pet.id} pet={pet} onCardPress={() => open(pet)} />
          ))}
        </ScrollView>
      )}
      {pets.length > 0 && vet && (
        <Spacer horizontal={Size.Padding.Base}>
          <Border lightestGrey />
        </Spacer>
      )}
      <Blocks side="owner" blocks={vetBlocks(vet)} />
    </>
  );
}

type Props = { category: CategoryName; listingId: Id; assignmentId?: Id };

/**
 * Everything but the category is kept together, so that the source and the details scene receive
 * the same ids.
 */
export function OwnerWelcomeGuideCategory({ category, ...ids }: Props) {
  const { listingId, assignmentId } = ids;
  const dispatch = useAppDispatch();
  const detailedPets = useAppSelector(selectors.getOwnerListingPetsDetails, listingId);
  // Stands in while there are no detailed pets. The choice below tests the length, because an
  // empty list is truthy and `||` would never reach this one.
  const listedPets = useAppSelector(selectors.getOwnerListingPets, listingId);

  // Only creates what is to be dispatched; `open` does the dispatching.
  const openCalendar = () =>
    openWebPage(webPages.getEditListingReminders(listingId, assignmentId), {
      by: 'modal',
      title: texts.title.onSitReminders,
    });

  // The calendar is the one row without a details page in the app. All other rows, photos
  // included, open the same scene, which learns from `type` what to show.
  const open = (type: GuideRow) =>
    dispatch(
      type === 'calendar'
        ? openCalendar()
        : modalNavigate({ scene: 'OwnerWelcomeGuideDetails', params: { type, ...ids } }),
    );

  return (
    <Category
      category={category}
      source={{ side: 'owner', ...ids }}
      pets={detailedPets.length > 0 ? detailedPets : listedPets}
      PetsPage={Pets}
      onRowPress={open}
    />
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: Size.Padding.Base, gap: Size.Padding.Small },
});
