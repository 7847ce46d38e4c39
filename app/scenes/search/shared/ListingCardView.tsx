/*
 * Shows one listing as a card with picture, labels, owner's photo, title, dates, place and pets.
 * The card takes an id and the searched dates, selects the listing from the store and picks the
 * one assignment whose dates it prints. Everything that opens the listing sits inside the press
 * area, and the heart is laid over it as a sibling. The narrow and the wide form share this code
 * and differ in sizes, line limits and whether the owner's photo appears.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Body } from '../../../design/Body';
import { useTestID } from '../../../design/base/useTestID';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { getFormattedDateRange } from '../../../model/dates';
import { hasLastMinuteDates, isNewListing } from '../../../model/listingNews';
import { locationName } from '../../../model/places';
import type { Id } from '../../../model/records/common';
import type { Listing } from '../../../model/records/listings';
import { selectors } from '../../../selectors/selectors';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';
import { AnimalRow } from '../../../widgets/AnimalRow';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';
import { FastImage } from '../../../widgets/FastImage';
import { imageTransformations } from '../../../widgets/FastImage/imageService';
import { Label } from '../../../widgets/Label';
import { type CardPress, CardPressArea } from './CardPressArea';
import { AVATAR_OVERLAP, cardWidth, imageHeight } from './cardSizes';
import { findAppropriateAssignmentIfAny, type SearchedDates } from './findAppropriateAssignmentIfAny';
import { Heart } from './Heart';

/**
 * The searched dates arrive as props of the card itself, next to its own, and are used only to
 * choose which assignment to show.
 */
type Props = SearchedDates & {
  id: Id;
  onCardPress: CardPress;
  /** The narrow form, for the map. */
  small?: boolean;
  showLocation?: boolean;
  /**
   * Applied last, so it overrides the card's own width and opacity. Pass a constant style: `memo`
   * compares props by identity, and an object made during the parent's render would draw the card
   * again each time.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * A listing among search results, read from the store by its id. If the owner's membership has expired, the card is
 * dimmed and doesn't open, but keeps its heart.
 *
 *     <ListingCardView id={id} onCardPress={useCardPress('SitterOwnerListing')} />
 */
export const ListingCardView = memo(function ListingCardView(props: Props) {
  const { id, onCardPress, small, showLocation = true, style } = props;
  const testID = useTestID('ListingCard', props.testID);
  // The selector has to return an object even when it has no listing, because `id` is read from it
  // without a null check. The early return stays below the hooks, since React needs the same hooks
  // to run on every render.
  const listing = useAppSelector(selectors.getSearchListing, id);
  if (!listing.id) return null;

  const { title, location, animals, ownerIsActive } = listing;
  const sits = listing.publishedAssignment ?? [];
  // The whole of `props` is handed over because it includes the searched dates.
  const sit = findAppropriateAssignmentIfAny(sits, props);
  // Without a fitting assignment `dates` is falsy and the line is left out, even if the listing
  // has assignments. With one, a " +" follows the range when the listing has more than one
  // assignment in total: three assignments give the range and " +", a single one the range alone.
  const dates = sit && getFormattedDateRange(sit.startDate, sit.endDate);
  // The narrow card never has the owner's photo. This one value also decides the title's top
  // margin, so the space for the photo is kept only when there is a photo.
  const avatar = small ? undefined : listing.ownerAvatarPhoto;
  // A missing `ownerIsActive` counts as expired. The pets are tested with a ternary because a
  // length of 0 joined by `&&` would be drawn as a bare number, which React Native rejects outside
  // a text element.
  return (
    <View style={[small && styles.small, !ownerIsActive && styles.dimmed, style]} testID={testID()}>
      <CardPressArea
        id={id}
        isEnabled={Boolean(ownerIsActive)}
        onCardPress={onCardPress}
        testID={testID('CardPressArea', 'TouchableOpacity')}
      >
        <Picture form={small ? 'small' : 'big'} listing={listing} />
        {avatar && (
          <View style={styles.avatar}>
            <AvatarPhoto smaller border photo={avatar} />
          </View>
        )}
        <Body bold darkGrey lines={1} ellipsize="tail" style={avatar ? styles.belowAvatar : styles.title}>
          {title}
        </Body>
        {dates && <Body small darkGrey>{`${dates}${sits.length > 1 ? ' +' : ''}`}</Body>}
        {showLocation && (
          <Body small grey lines={small ? 1 : 2}>
            {locationName(location, true)}
          </Body>
        )}
        {animals?.length ? <AnimalRow animals={animals} maxKinds={small ? 2 : 5} /> : null}
      </CardPressArea>
      <Heart
        id={id}
        outlineColor={Palette.Utility.White.color()}
        side="sitter"
        style={styles.heart}
        testID={testID('Favourite')}
      />
    </View>
  );
});

/**
 * The last-minute label looks at all of the listing's assignments, not just the one whose dates
 * are printed, so it can appear on a card without a date line. Both labels can show at once,
 * stacked in the lower left corner.
 */
const Picture = ({ listing, form }: { listing: Partial<Listing>; form: 'big' | 'small' }) => (
  <View>
    <FastImage
      height={imageHeight[form]}
      placeholder={images.placeholderListing}
      source={listing.mainPhoto}
      style={pictureStyles[form]}
      transformation={imageTransformations.GOLDEN_BIG}
      width={cardWidth[form]}
    />
    <View style={styles.labels}>
      {isNewListing(listing.publishedDate) && <Pill color={Palette.Accent.color()} text={texts.label.new} />}
      {hasLastMinuteDates(listing.publishedAssignment ?? []) && (
        <Pill color={Palette.Tertiary.color()} text={texts.label.lastMinute} />
      )}
    </View>
  </View>
);

const Pill = ({ text, color }: { text: string; color: string }) => (
  <Label bold background={color} backgroundStyle={styles.pill}>
    {text.toUpperCase()}
  </Label>
);

const { Tiny, Small, Base } = Size.Padding;

const pictureStyles = StyleSheet.create({
  big: { width: cardWidth.big, height: imageHeight.big, borderRadius: uiConstants.BORDER_RADIUS },
  small: { width: cardWidth.small, height: imageHeight.small, borderRadius: uiConstants.BORDER_RADIUS },
});

/**
 * The owner's photo starts `AVATAR_OVERLAP` above the lower edge of the picture. Its `top` can
 * rely on the big picture's height because the narrow card shows no photo.
 */
const styles = StyleSheet.create({
  small: { width: cardWidth.small },
  dimmed: { opacity: uiConstants.OPACITY_MID },
  labels: { position: 'absolute', left: Small, bottom: Small, alignItems: 'flex-start', gap: Tiny },
  pill: { width: 'auto', borderRadius: uiConstants.BORDER_RADIUS_SMALL },
  avatar: { position: 'absolute', top: imageHeight.big - AVATAR_OVERLAP, right: Small },
  title: { marginTop: Base },
  belowAvatar: { marginTop: AVATAR_OVERLAP },
  heart: { position: 'absolute', top: 0, right: 0 },
});
