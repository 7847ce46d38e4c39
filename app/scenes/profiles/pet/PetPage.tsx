/*
 * Shows one pet with its photos, facts and sections of text, for owners and sitters alike. The two
 * exported scenes differ in where the pet comes from: an owner's page uses the params as the pet,
 * while a sitter's page prefers a freshly loaded record. Both hand the pet and the side to one
 * shared page, which adds the vet for sitters only. Facts without a value leave no gap.
 */
import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Icon } from '../../../design/Icon';
import { Row } from '../../../design/Row';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import { hasContactDetails } from '../../../model/contacts';
import type { SceneProps } from '../../../model/navigation/params';
import type { Side } from '../../../model/records/common';
import type { Pet } from '../../../model/records/listings';
import { selectors } from '../../../selectors/selectors';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { FeatureLabels } from '../../../widgets/FeatureLabel';
import { petAge } from '../../../widgets/PetAvatarCard/petAge';
import { petPlaceholder } from '../../../widgets/PetAvatarCard/petPlaceholder';
import { PictureHeaderView, petHeader } from '../../../widgets/PictureHeader';
import { SitterWelcomeGuideCategorySectionItem } from '../../guide/shared/SitterWelcomeGuideCategorySectionItem';
import type { PetSection } from './petSections';
import { petSections } from './petSections';

/**
 * The params are the whole pet here, and nothing is loaded, so the page shows what the scene that
 * opened it passed on.
 */
export const OwnerListingPet = ({ params }: SceneProps<'OwnerListingPet'>) => (
  <PetPage side="owner" pet={params} />
);

export function SitterOwnerListingPet({ params }: SceneProps<'SitterOwnerListingPet'>) {
  // Not every way to this page gives a listing. The load hook then receives null instead of being
  // skipped, because hooks must run on every render.
  const { listingId = '' } = params;
  // During a sit, the owner may change what the pet needs.
  useLoad(listingId ? actions.api.sitter.loadSitterOwnerListingPets({ data: { id: listingId } }) : null);
  const pets = useAppSelector(selectors.getSitterOwnerListingPets, listingId);
  // Until the load has arrived, or if the pet isn't in the list, this is undefined and the params
  // are shown. Once found, the loaded record replaces them entirely, except for an empty name:
  // with "" loaded and "cat" in the params, the heading stays "cat".
  const pet = pets?.find(({ id }) => id === params.id);
  // The loaded name may be empty. If the page was opened from a sit, the params then have the pet's kind as its name.
  return <PetPage side="sitter" pet={pet ? { ...pet, name: pet.name || params.name } : params} />;
}

/** One pet with all texts that its owner wrote about it. Sitters also see its vet. */
function PetPage({ side, pet }: { side: Side; pet: Pet }) {
  const testID = useScene(side === 'owner' ? 'OwnerPet' : 'Pet');
  const { name, breedName, yearOfBirth, description } = pet;
  const contact = pet.veterinaryInformation;
  // Holds the contact itself if it may be shown, and otherwise a false or missing value, so it
  // serves below as both the condition and the data. A vet without contact details is left out
  // along with the border above it.
  const vet = side === 'sitter' && contact && hasContactDetails(contact) && contact;
  // The description keeps a distance from the lines above only if there is a breed or a year of
  // birth; otherwise it would begin with a gap. The placeholder goes by the animal's name and, if
  // that is missing or empty, by its slug.
  return (
    <Screen testID={testID()}>
      <PictureHeaderView
        statusBarHidden
        sizes={petHeader}
        heading={name}
        photos={pet.photos ?? []}
        placeholder={petPlaceholder(pet.animal?.name || pet.animalSlug)}
        footerSize={Size.Padding.Base + Size.SafeArea.Bottom}
      >
        <Spacer padding={Size.Padding.Base}>
          <Row middle space>
            <Title flex darkGrey>
              {name}
            </Title>
            <Icon name={pet.animalSlug} color={Palette.Utility.Grey.color()} />
          </Row>
          {breedName ? <Body grey>{breedName}</Body> : null}
          {yearOfBirth ? <Body grey>{petAge(yearOfBirth)}</Body> : null}
          {description ? (
            <Spacer top={breedName || yearOfBirth ? Size.Padding.Small : 0}>
              <Body darkGrey>{description}</Body>
            </Spacer>
          ) : null}
        </Spacer>
        <Spacer horizontal={Size.Padding.Base}>
          {petSections(pet).map((section) => (
            <Section key={section.title} {...section} />
          ))}
          {vet && <Border lightestGrey />}
        </Spacer>
        {vet && (
          <SitterWelcomeGuideCategorySectionItem
            type="contact"
            subtitleRaw={texts.scene.pet.title.vetDetails}
            data={vet}
          />
        )}
      </PictureHeaderView>
    </Screen>
  );
}

/** A trait for which the app has no text is shown as the owner entered it. */
const pill = (key: string) => ({ text: textFor(texts.scene.welcomeGuide.listItems, key) ?? key });

/**
 * Each section begins with its own border, so the vet needs a separate one after the last. Pills
 * and paragraphs are each left out when their list is empty. The paragraphs form a single text
 * with a blank line between two of them, so one paragraph gets none.
 */
function Section({ title, pills, paragraphs }: PetSection) {
  return (
    <>
      <Border lightestGrey />
      <Spacer vertical={Size.Padding.Base} style={styles.apart}>
        <Title grey>{title}</Title>
        {pills.length > 0 && <FeatureLabels labels={pills.map(pill)} />}
        {paragraphs.length > 0 && <Body darkGrey>{paragraphs.join('\n\n')}</Body>}
      </Spacer>
    </>
  );
}

/**
 * Spaces the title, pills and text by a gap, so a part that is left out takes its distance with
 * it.
 */
const styles = StyleSheet.create({ apart: { gap: Size.Padding.Tiny } });
