/*
 * Turns a type of membership into an ordered list of sections, each with a title, a text and a
 * picture. The list holds only keys, from which the names of the texts and images are built.
 */
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Size } from '../../../design/tokens';
import type { MembershipType } from '../../../model/enums';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';
import { FastImage } from '../../../widgets/FastImage';

/**
 * A key such as `homeowner1` stands for the texts `homeowner1Title` and `homeowner1Body` and the
 * image `homeowner1Details`, so a new key needs all three. Keys must not repeat within a list,
 * because React uses them too. `combined` borrows five sections and adds one.
 */
const SECTIONS = {
  housesitter: ['housesitter1', 'housesitter2', 'housesitter3'],
  homeowner: ['homeowner1', 'homeowner2', 'homeowner3'],
  combined: ['homeowner1', 'homeowner2', 'combined1', 'housesitter2', 'housesitter3', 'homeowner3'],
} as const;

const SECTION_IMAGE_WIDTH = AppConfig.window.width - 2 * Size.Padding.Base;
/**
 * The width leaves one base padding on either side. A width of 343 gives 343 / 1.63 = 210.4, cut
 * to a height of 210.
 */
const SECTION_IMAGE_HEIGHT = Math.trunc(SECTION_IMAGE_WIDTH / 1.63);

const words = texts.scene.account.membershipPlanDetails;

/** The advantages of a type of membership, each with its picture. */
export const Benefits = ({ membershipType }: { membershipType: MembershipType }) => (
  <>
    <Body grey>{words.whatYouWillLove}</Body>
    {SECTIONS[membershipType].map((key) => (
      <View key={key} style={styles.section}>
        <Body bold darkGrey>
          {words[`${key}Title`]}
        </Body>
        <Body darkGrey>{words[`${key}Body`]}</Body>
        <FastImage
          source={images[`${key}Details`]}
          placeholder={images.placeholderListing}
          hasTopShadow={false}
          style={styles.picture}
        />
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  section: { gap: Size.Padding.Small, paddingTop: Size.Padding.Big },
  picture: { width: SECTION_IMAGE_WIDTH, height: SECTION_IMAGE_HEIGHT },
});
