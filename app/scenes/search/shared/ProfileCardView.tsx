/*
 * Shows one sitter as a card of fixed width with photo, names, place and stars. The card selects
 * the profile from the store by id, `scoreOf` reduces its reviews and references to one rating,
 * and the heart lies outside the press area as a sibling. Presses and favourite changes are
 * reported through the two callbacks.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { useTestID } from '../../../design/base/useTestID';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { locationName } from '../../../model/places';
import type { Id } from '../../../model/records/common';
import type { Profile } from '../../../model/records/profiles';
import { selectors } from '../../../selectors/selectors';
import { AvatarWithVerification } from '../../../widgets/AvatarWithVerification';
import { StarRating } from '../../../widgets/StarRating';
import { type CardPress, CardPressArea } from './CardPressArea';
import { CARD_WIDTH } from './cardSizes';
import { type FavouriteToggle, Heart } from './Heart';

/**
 * Both are props of a memoised card, so `onToggleFavourite` should stay the same function between
 * renders too. It is handed unchanged to the heart.
 */
export type ProfileCardCallbacks = { onCardPress: CardPress; onToggleFavourite?: FavouriteToggle };

/** The average score of the owners' reviews. Without reviews, that of the references. */
function scoreOf(profile: Partial<Profile>) {
  // A count or an average that is missing or 0 rules its source out. With no reviews and two
  // references averaging 4.5, the result is a rating of 4.5 with the glyph `reference`. The glyph
  // must have a matching `-outline` icon, because the card builds the name of the unfilled star
  // from it.
  const { reviewsCount, reviewsAverageScore, referencesCount, referencesAverageScore } = profile;
  if (reviewsCount && reviewsAverageScore) return { rating: reviewsAverageScore, glyph: 'review' };
  if (referencesCount && referencesAverageScore)
    return { rating: referencesAverageScore, glyph: 'reference' };
  // No rating at all, so the card leaves the stars out instead of showing empty ones.
  return null;
}

/**
 * A sitter among search results, read from the store by the profile's id. `ProfileRow` shows two side by side. If the
 * sitter's membership has expired, the card is dimmed, doesn't open and has no heart.
 */
export const ProfileCardView = memo(function ProfileCardView(
  props: ProfileCardCallbacks & { id: Id; testID?: string },
) {
  const { id, onCardPress, onToggleFavourite } = props;
  const testID = useTestID('ProfileCard', props.testID);
  const profile = useAppSelector(selectors.getSearchProfile, id);
  // Placed after the hooks, which must run on every render. A profile without an id draws nothing.
  if (!profile.id) return null;

  const { sitterName, partner, location, sitterIsActive } = profile;
  const score = scoreOf(profile);
  // The names are filtered before joining, so a missing one leaves no stray "&": "Ann" with
  // partner "Bo" gives "Ann & Bo", and without a partner just "Ann". An unset `sitterIsActive` is
  // treated as expired.
  return (
    <View style={[styles.card, !sitterIsActive && styles.dimmed]} testID={testID()}>
      <CardPressArea
        id={id}
        isEnabled={Boolean(sitterIsActive)}
        onCardPress={onCardPress}
        testID={testID('CardPressArea', 'TouchableOpacity')}
      >
        <AvatarWithVerification
          noFlex
          photo={profile.sitterAvatarPhoto}
          verificationLevel={profile.verificationLevel}
        />
        <Body bold center darkGrey lines={1}>
          {[sitterName, partner?.firstName].filter(Boolean).join(' & ')}
        </Body>
        {location && (
          <Body small center grey lines={2}>
            {locationName(location, true, '\n')}
          </Body>
        )}
        {score && (
          <StarRating
            interItemSpacing={2}
            rating={score.rating}
            selectIcon={score.glyph}
            starSize={Size.Icon.Small}
            style={styles.stars}
            unSelectIcon={`${score.glyph}-outline`}
          />
        )}
      </CardPressArea>
      {sitterIsActive && (
        <Heart
          id={id}
          onToggle={onToggleFavourite}
          outlineColor={Palette.Utility.Grey.color()}
          side="owner"
          style={styles.heart}
          testID={testID('Favourite')}
        />
      )}
    </View>
  );
});

/**
 * The negative `top` lifts the heart 14 points above the card's upper edge, so whatever holds the
 * card needs room there.
 */
const styles = StyleSheet.create({
  card: { width: CARD_WIDTH },
  dimmed: { opacity: uiConstants.OPACITY_MID },
  stars: { marginTop: Size.Padding.Tiny, marginBottom: Size.Padding.Small },
  heart: { position: 'absolute', top: -14, right: Size.Padding.Tiny },
});
