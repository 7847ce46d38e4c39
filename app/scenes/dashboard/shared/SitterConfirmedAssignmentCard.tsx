/*
 * Draws one card for a sitter's sit, with the home's photo above its place and dates. One press
 * handler serves the frame and the photo alike, and gives its parent the ids of the sit and its
 * listing, so the card itself doesn't know which page follows. A message button for the owner
 * appears beside the place as long as that owner is active.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Body } from '../../../design/Body';
import { Row } from '../../../design/Row';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { withDates } from '../../../model/dates';
import { locationName } from '../../../model/places';
import type { Assignment } from '../../../model/records/assignments';
import { images } from '../../../texts/assets';
import { DateRange } from '../../../widgets/DateRange';
import { FastImage } from '../../../widgets/FastImage';
import { imageTransformations } from '../../../widgets/FastImage/imageService';
import { CardFrame } from '../CardFrame';
import { MessageButton } from '../MessageButton';
import { CARD_WIDTH, IMAGE_HEIGHT, SITTER_CARD_HEIGHT } from './cardGeometry';
import { type SitCardProps, sitParamsOf } from './sitCard';

/**
 * Empty parts are dropped before joining, so a town without a country gives "York" rather than
 * "York, ". A sit without a location gives no stray comma either.
 */
const placeOf = ({ listingLocation }: Assignment) =>
  [locationName(listingLocation), listingLocation?.countryName].filter(Boolean).join(', ');

/** A sitter's confirmed sit: the home, its place and the dates. It is `CARD_WIDTH` wide. */
export function SitterConfirmedAssignmentCard({ sit, onItemPress, testID }: SitCardProps) {
  // The frame and the photo inside it share this one handler, so both lead to the same page under
  // the same guard.
  const open = useGuardedPress(() => onItemPress(sitParamsOf(sit)));
  const place = placeOf(sit);
  // If the owner is redacted, the photo's source is null even when the sit has a main photo. That
  // photo must not reach the image, which has its placeholder instead.
  return (
    <CardFrame onPress={open} style={styles.card} testID={testID}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={withDates(place, sit)}
        activeOpacity={uiConstants.OPACITY_TINY}
        onPress={open}
      >
        <FastImage
          source={sit.ownerIsRedacted ? null : sit.listingMainPhoto}
          placeholder={images.placeholderListing}
          transformation={imageTransformations.GOLDEN_BIG}
          hasTopShadow={false}
          style={styles.photo}
          uuid={`${sit.id}-sitterConfirmedAssignmentCard`}
        />
      </TouchableOpacity>
      <Spacer vertical={Size.Padding.Base} horizontal={Size.Padding.Small}>
        <Row top style={styles.place}>
          <Body bold darkGrey flex lines={2} ellipsize="tail">
            {place}
          </Body>
          {sit.ownerIsActive && <MessageButton sit={sit} contactType="owner" />}
        </Row>
        <DateRange big from={sit.startDate} to={sit.endDate} />
      </Spacer>
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  card: { height: SITTER_CARD_HEIGHT },
  photo: { width: CARD_WIDTH, height: IMAGE_HEIGHT },
  place: { minHeight: 2 * Size.Padding.Big, gap: Size.Padding.Small },
});
