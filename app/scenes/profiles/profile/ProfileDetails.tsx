/*
 * Lays out the written part of a sitter's profile as titled sections. Most sections appear only if
 * the profile has content for them, while travelling and availability are always there. Whether
 * the sitter is part of a couple is worked out once and then steers titles and labels. The
 * calendar itself lives elsewhere: pressing the availability line just calls back to the parent.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Icon } from '../../../design/Icon';
import { Link } from '../../../design/Link';
import { Spacer } from '../../../design/Spacer';
import { hitSlopFor, Touchable } from '../../../design/Touchable';
import { Font, Palette, Size } from '../../../design/tokens';
import { getAnimalType } from '../../../model/animalType';
import { PlanTiers } from '../../../model/enums';
import { temporarilyFixCountryNameCase } from '../../../model/places';
import { getProfileAgeText, isCouple } from '../../../model/profiles';
import type { AnimalGroup } from '../../../model/records/common';
import type { FavouriteCountry, Profile } from '../../../model/records/profiles';
import { animalIcon } from '../../../model/search/options';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { BodyWithReadMore } from '../../../widgets/BodyWithReadMore';
import { FeatureLabels } from '../../../widgets/FeatureLabel';
import { InventoryMembershipBlock } from '../../../widgets/InventoryMembershipBlock';
import { TitledSection } from '../../../widgets/TitledSection';
import { occupationText } from './profileFacts';

/**
 * The profile is partial, so a field may be absent and has to be checked before its section is
 * rendered.
 */
type Props = { profile: Partial<Profile>; onViewAvailabilityPress: () => void };

const COUNTRIES_AT_FIRST = 12;

/**
 * An animal type without a text of its own falls back to its slug, so the label is not left blank.
 */
const animalLabel = ({ slug }: AnimalGroup) => ({
  text: textFor(texts.animals, getAnimalType(slug)) ?? slug,
  icon: animalIcon(slug),
});

/** The details of a sitter's profile, section by section. */
export function ProfileDetails({ profile, onViewAvailabilityPress }: Props) {
  const { title, label } = texts;
  const couple = isCouple(profile);
  // Passed to `texts.format` so that a title can be worded for one person or for two.
  const people = couple ? 2 : 1;
  const age = getProfileAgeText(profile);
  const occupation = occupationText(profile);
  // Lists are tested with a ternary because `length && …` would yield the number 0 for an empty
  // list, and React Native cannot render a bare number outside a text element. The membership
  // check yields a boolean, so `&&` is fine there.
  return (
    <Spacer horizontal={Size.Padding.Base} top={Size.Padding.Big}>
      <Story title={couple ? title.aboutUs : title.aboutMe} text={profile.introduction} />
      <Story title={texts.format(title.whyWeWantToHouseSit, people)} text={profile.motivation} />
      <Story title={texts.format(title.experience, people)} text={profile.relevantExperience} />
      {profile.animals?.length ? (
        <TitledSection title={title.petExperience}>
          <FeatureLabels labels={profile.animals.map(animalLabel)} />
        </TitledSection>
      ) : null}
      {age ? <TitledSection title={title.age} text={age} /> : null}
      {occupation ? <TitledSection title={title.occupation} text={occupation} /> : null}
      <TitledSection title={title.travelling} text={couple ? label.asACouple : label.single} />
      <TitledSection title={title.availability}>
        <Touchable
          accessibilityRole="button"
          hitSlop={LINE_SLOP}
          onPress={onViewAvailabilityPress}
          style={styles.view}
        >
          <Body darkPrimaryColor>{texts.text.view}</Body>
          <Icon name="arrowRight" size={Size.Icon.Tiny} color={Palette.Primary.color()} />
        </Touchable>
      </TitledSection>
      {profile.favouriteCountries?.length ? <Countries countries={profile.favouriteCountries} /> : null}
      {profile.sitterMembershipTier === PlanTiers.PREMIUM && (
        <>
          <Border lightestGrey />
          <Spacer vertical={Size.Padding.Big}>
            <InventoryMembershipBlock
              title={title.membership}
              membershipTier={profile.sitterMembershipTier}
            />
          </Spacer>
        </>
      )}
    </Spacer>
  );
}

/**
 * Renders nothing for an absent or empty text, which lets the caller list its stories without
 * checking each of them.
 */
const Story = ({ title, text }: { title: string; text?: string }) =>
  text ? (
    <TitledSection title={title}>
      <BodyWithReadMore darkGrey>{text}</BodyWithReadMore>
    </TitledSection>
  ) : null;

function Countries({ countries }: { countries: readonly FavouriteCountry[] }) {
  const [isExpanded, setExpanded] = useState(false);
  // Of 13 countries, 12 are shown at first and 13 after pressing the link. Exactly 12 fit from the
  // start.
  const shown = isExpanded ? countries : countries.slice(0, COUNTRIES_AT_FIRST);
  // The link depends on the full number of countries, not on `shown`, so it stays after expanding
  // and can fold the list again. A country without a name is passed on as an empty string, since
  // the case correction is given a string in any case.
  return (
    <TitledSection title={texts.title.preferredCountries}>
      <FeatureLabels
        labels={shown.map(({ countryName }) => ({ text: temporarilyFixCountryNameCase(countryName ?? '') }))}
      />
      {countries.length > COUNTRIES_AT_FIRST && (
        <Link right primaryColor linkStyle={styles.more} onPress={() => setExpanded(!isExpanded)}>
          {isExpanded ? texts.button.showLess : texts.button.more}
        </Link>
      )}
    </TitledSection>
  );
}

/**
 * Extends the touch area of the availability link, which is just one line of body text high. It
 * may stand below `ProfileDetails` because it is read during rendering, when the module has been
 * evaluated.
 */
const LINE_SLOP = hitSlopFor({ height: Font.Body.lineHeight(300) });

const styles = StyleSheet.create({
  view: { flexDirection: 'row', alignItems: 'center', gap: Size.Padding.Tiny },
  more: { marginTop: Size.Padding.Small },
});
