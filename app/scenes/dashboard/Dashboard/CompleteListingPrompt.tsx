/*
 * Renders a card with a title, a text and, until the listing is in review, a button. The three
 * flags are reduced to one variant, which is the key for both title and body, so a new variant
 * needs an entry in each of them.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { DefaultDropShadowStyle, Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { texts } from '../../../texts/texts';

type ListingState = { listingIsEmpty: boolean; listingIsInReview: boolean; listingHasDates: boolean };

/**
 * The order matters: an empty listing is 'empty' whatever the other flags say, and dates count
 * only during review. A listing with content and dates that isn't in review yet is therefore
 * 'incomplete'.
 */
function variantOf({ listingIsEmpty, listingIsInReview, listingHasDates }: ListingState) {
  if (listingIsEmpty) return 'empty';
  if (!listingIsInReview) return 'incomplete';
  return listingHasDates ? 'inReview' : 'inReviewNoDates';
}

/** Shows an owner what their listing still needs before it is published. */
export function CompleteListingPrompt(props: ListingState & { onCompleteListingPressed: () => void }) {
  const { title, body, button } = texts.scene.dashboard.completeListingPrompt;
  const variant = variantOf(props);
  // The button has just two texts for the four variants, because it is left out during review.
  return (
    <View style={styles.card}>
      <Body bold darkPrimaryColor>
        {title[variant]}
      </Body>
      <Body small grey>
        {body[variant]}
      </Body>
      {!props.listingIsInReview && (
        <View style={styles.buttonRow}>
          <Button
            small
            smallText
            horizontal={Size.Padding.Tiny}
            primaryColor
            centered
            leftIcon
            spaceBetweenChildren={false}
            icon={props.listingIsEmpty ? 'create-listing' : null}
            iconSpace={Size.Padding.Tiny}
            text={props.listingIsEmpty ? button.empty : button.incomplete}
            onPress={props.onCompleteListingPressed}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...DefaultDropShadowStyle,
    gap: Size.Padding.Tiny,
    marginHorizontal: Size.Padding.Big,
    padding: Size.Padding.Big,
    borderRadius: uiConstants.BORDER_RADIUS,
    backgroundColor: Palette.Utility.White.color(),
  },
  buttonRow: { flexDirection: 'row', marginTop: Size.Padding.Small },
});
